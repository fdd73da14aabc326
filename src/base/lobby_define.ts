/** Names that nearly every module of the client uses. */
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
export * from './facts/lobbyEnums';
export * from './globalData/lobbyRecords';
export { changeStr, format } from './tools/formatText';
export { inet_addr } from './tools/inet_addr';
export { ReportData } from './tools/ReportData';
export { rand, random_shuffle } from './tools/random';
export { gethourtime, getlocaltime, getmonthtime, gettimestamp, isQuickClicked, sleep } from './tools/time';
