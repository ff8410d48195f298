import { joinRequests } from '../endpoint'
import { departmentRequests } from './departments'
import { externalStaffRequests } from './external-staff'
import { roleRequests } from './role'
import { staffRequests } from './staff'

export const staffAreaRequests = joinRequests(departmentRequests, externalStaffRequests, roleRequests, staffRequests)
