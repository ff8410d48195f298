export type * from './business-classes'
export type * from './business-holdings'
export type * from './business-products'
export type * from './business-records'
