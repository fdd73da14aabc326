/** Names that the data module of every mahjong game offers. */
export { ComboMahFlag, IS_VALID_COMBOFLAG } from './melds';
export * from './tableRecords';
export { INVALID_MAH, LIE_MAH_BACK, STAND_MAH_BLANK } from './tiles';
export { IS_VALID_DIRECTION, ViewDirection } from './views';
