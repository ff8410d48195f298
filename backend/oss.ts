import { endpoint, type Requests } from './endpoint'
import { list, text, whole } from './fields'
import { uploadFolder, uploadSignature } from './storage'

const fileEndpoint = (host: string) => `${host}/`

export const ossRequests = {
  'GET /oss/getSignature': endpoint({ refreshTag: whole }, (_, { world }) => ({
    ossSignature: uploadSignature,
    content: uploadFolder,
    fileEndpoint: fileEndpoint(world.files.host),
  })),

  'GET /oss/getSignedUrls': endpoint({ objectNames: list(text) }, ({ objectNames }, { world }) => {
    const known = objectNames.filter((key) => world.files.get(key))
    return Object.fromEntries(known.map((key) => [key, world.files.urlOf(key)]))
  }),

  'GET /oss/getPlayInfo': endpoint(
    { videoId: text },
    ({ videoId }, { world }) => world.videos.find(({ id }) => id === videoId)?.playUrl ?? '',
  ),

  'GET /oss/getVideoInfo': endpoint({ videoIds: list(text) }, ({ videoIds }, { world }) => {
    const known = world.videos.filter(({ id }) => videoIds.includes(id))
    return Object.fromEntries(known.map(({ id, coverURL, duration, title }) => [id, { coverURL, duration, title }]))
  }),

  // There is no video service to upload to.
  'GET /oss/getVodStsToken': endpoint({ refreshTag: whole }, (_, { world }) => ({
    ossToken: {
      accessKeyId: 'development-id',
      accessKeySecret: 'development-secret',
      securityToken: 'development-token',
    },
    regionId: 'cn-shanghai',
    endPoint: world.files.host,
    bucket: 'development',
    content: uploadFolder,
    fileEndpoint: fileEndpoint(world.files.host),
  })),
} satisfies Requests
