import { endpoint, type Requests } from './endpoint'
import { text } from './fields'

export const areaRequests: Requests = {
  'GET /area/tree': endpoint({}, (_, { world }) => world.regions),

  'GET /position/parseAddress': endpoint({ address: text }, ({ address }, { world }) => {
    const place = world.stores.find((store) => store.address && address.endsWith(store.address))
    return { result: place ? { location: { lat: place.latitude, lng: place.longitude } } : {} }
  }),
}
