/** Optional fields that may follow a record: each has its size, its id and its bytes. */
export { CRecvPacketHelper, taggedFields } from './wire/CRecvPacketHelper';
export { CSendPacketHelper } from './wire/CSendPacketHelper';
export { tagDataDescribe } from './wire/tagDataDescribe';
export * from './wire/tagIds';
