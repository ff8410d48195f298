import { requestGet, requestPost, type PageQuery, type PageResult } from '@/utils/request'
import type { EntryRecord } from '../member/entry'
import type { BodyMeasureRecord, CoachMeasureQuery, MemberMeasureQuery } from '../training/body-measure'

export interface HardwareDevice {
  id: number
  deviceName: string
  /** Code in the dictionary "iot_device_type"; 1: the face terminal at a door. */
  deviceTypeId: number
  deviceTypeName?: string
  deviceSn?: string
  deviceModelId?: number
  createTime: string
  storeName?: string
}

/** A light switch. */
export interface SwitchDevice {
  switchId: number
  name: string
  /** "1" on, "0" off. */
  value: string
}

export interface DeviceQuery extends PageQuery {
  storeId?: number | string
  deviceTypeId?: number
  supplierCode?: string
  deviceName?: string
  createStartTime?: string
  createEndTime?: string
}

export interface EntryQuery extends PageQuery {
  /** 1 in, 0 out. */
  inOutType: number
  /** The member. */
  personId?: number | string
  spuId?: number | string
  storeId?: number | string
  entryMethod?: string
  startTime?: string
  endTime?: string
}

/** An entry written down by hand. */
export interface EntryForm {
  personId: number | string
  cardId: number | string
  /** Milliseconds since 1970. */
  inTime: number
  spuId: number | string
  skuId: string
  cardType: number | ''
}

type OfMemberInStore = { userId: number | string; storeId: number | string }

/** The screen tells itself how it went. */
const quietly = { showLoading: false, showError: false }

/** Doors, lights and scales, and what they record. The back end speaks to the devices. */
export const iotApi = {
  authorizeUserFace: (data: { userId: number | string }) => requestPost({ url: '/iot/authorizeUserFace', data }),
  /** VerifyFace is the object key of the photo. */
  createOrgPerson: (data: OfMemberInStore & { verifyFace: string }) =>
    requestPost({ url: '/iot/createOrgPerson', data }),
  unbindOrgPerson: (data: OfMemberInStore) => requestPost({ url: '/iot/unbindOrgPerson', data }),
  brandConfigByTenant: () => requestGet<number | null>({ url: '/iot/brandConfigByTenant' }),

  getMemberInOutRecord: (data: EntryQuery) =>
    requestGet<PageResult<EntryRecord>>({ url: '/cardMember/inOutRecord/search/page', data }),
  addUserRecord: (data: EntryForm) => requestPost({ url: '/cardMember/inOutRecord/edit/singIn', data }),
  /** RecordId is the entry's requestNo. */
  cancelUserRecord: (data: { recordId: string }) => requestPost({ url: '/cardMember/inOutRecord/edit/cancel', data }),

  getCoachBodyMeasurePage: (data: CoachMeasureQuery) =>
    requestGet<PageResult<BodyMeasureRecord>>({ url: '/coachBodyMeasure/search', data }),
  getPtMemberBodyMeasurePage: (data: MemberMeasureQuery) =>
    requestGet<PageResult<BodyMeasureRecord>>({ url: '/ptMemberBodyMeasure/search', data }),
  /** For screens about one member, whose user may lack the permission for all measurements. */
  commonGetPtMemberBodyMeasurePage: (data: MemberMeasureQuery) =>
    requestGet<PageResult<BodyMeasureRecord>>({ url: '/ptMemberBodyMeasure/common/search', data }),

  getDevicePage: (data: DeviceQuery) =>
    requestGet<PageResult<HardwareDevice>>({ url: '/iot/hardware/search', data }),
  getSupplierList: () =>
    requestGet<{ supplierName: string; supplierCode: string }[]>({ url: '/iot/supplier/list' }),
  getDevicePasswordBySn: (data: { deviceSn: string; timeStamp: number }) =>
    requestGet<string | null>({ url: '/iot/modianDevice/getDevicePasswordBySn', data }),
  updateDevice: (data: { id: number | string; deviceName: string; deviceModelId: number | string; deviceSn: string }) =>
    requestPost({ url: '/iot/hardware/edit', data }),
  /** Answered with 300001, the door stays shut: it was asked too often. */
  openDoor: (data: { storeId: number | string; staffId: number | string; deviceSn: string }) =>
    requestPost<number | null>({ url: '/iot/hardware/control/moredian/remoteOpenDoor', data, ...quietly }),
  getSwitchDevicePage: (data: PageQuery & { storeId: number | string }) =>
    requestGet<PageResult<SwitchDevice>>({ url: '/iot/hardware/control/switch/page', data }),
  controlSwitchDevice: (data: { switchId: number | string; value: SwitchDevice['value'] }) =>
    requestPost({ url: '/iot/hardware/control/switch', data, ...quietly }),
  updateSwitchDeviceName: (data: { switchId: number | string; name: string }) =>
    requestPost({ url: '/iot/hardware/edit/switch', data }),
}
