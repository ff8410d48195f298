import { joinRequests } from '../endpoint'
import { hardwareRequests } from './hardware'
import { iotRequests } from './iot'

export const deviceRequests = joinRequests(hardwareRequests, iotRequests)
