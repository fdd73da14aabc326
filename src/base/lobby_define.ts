/** What nearly every module of the client shares, under one name. */
export { assign } from './codec/assign';
export { BYTE, Convert, DWORD, memcpy, memmove, memset, WORD } from './codec/bytes';
export { readBuffer, sizeof, TGet, TSet, writeBuffer } from './codec/codec';
export {
  ConvertByteArrayToString,
  ConvertStringToByteArray,
  ConvertStringToSplitType,
  Uint8ArrayToString,
  UnicodeToUtf8,
} from './codec/text';
