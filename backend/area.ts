import { endpoint, type Requests } from './endpoint'
import { text } from './fields'

export const areaRequests = {
  'GET /area/tree': endpoint({}, (_, { world }) => world.regions),

  'GET /position/parseAddress': endpoint({ address: text }, ({ address }, { world }) => {
    const places = [world.brandProfile, ...world.stores]
    const place = places.find((known) => known.address && address.endsWith(known.address))
    return { result: place ? { location: { lat: place.latitude, lng: place.longitude } } : {} }
  }),
} satisfies Requests
