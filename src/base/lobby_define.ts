/** What nearly every module of the client shares, under one name. */
export { isAndroid, isH5, isIOS, isWeChatGame } from '../platform/profile';
export { structCallback } from '../platform/structCallback';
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
export * from './containers';
export { changeStr, format } from './formatText';
export { inet_addr } from './inet_addr';
export * from './lobbyEnums';
export * from './lobbyRecords';
export { ReportData } from './ReportData';
export { rand, random_shuffle } from './random';
export { gethourtime, getlocaltime, getmonthtime, gettimestamp, isQuickClicked, sleep } from './time';
