import { joinRequests } from '../endpoint'
import { roleRequests } from './role'
import { staffRequests } from './staff'

export const staffAreaRequests = joinRequests(roleRequests, staffRequests)
