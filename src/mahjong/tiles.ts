/**
 * One mahjong tile is one byte: type in the high four bits, value in the low four.
 * Two bytes are no tiles: 0 is a tile that lies face down, 255 an empty place.
 */
export enum enumMahType {
  MT_TONG = 1,
  MT_WAN,
  MT_SUO,
  MT_ZI,
  MT_HUA,
  MT_COUNT,
}

export const MAH_TYPE_MASK = 0xf0;
export const MAH_VALUE_MASK = 0x0f;
/** Length of a table that counts tiles by their byte; the largest tile is 0x58. */
export const MAH_INDEX_COUNT = 90;

export const INVALID_MAH = 255;
export const LIE_MAH_BACK = 0;
export const STAND_MAH_BLANK = 0;

export const MAKE_MAH = (type: number, value: number) =>
  ((type << 4) & MAH_TYPE_MASK) | (value & MAH_VALUE_MASK);
export const GET_MAH_TYPE = (tile: number) => (tile & MAH_TYPE_MASK) >> 4;
export const GET_MAH_VALUE = (tile: number) => tile & MAH_VALUE_MASK;

/** The tiles of a suit, in their order. */
export const tilesOf = (type: enumMahType) =>
  [1, 2, 3, 4, 5, 6, 7, 8, 9].map((value) => MAKE_MAH(type, value));

/** The highest value of each type; type 0 has no tiles. */
const HIGHEST = [0, 9, 9, 9, 7, 8];

export function IS_VALID_MAH(tile: number) {
  const value = GET_MAH_VALUE(tile);
  return value > 0 && value <= (HIGHEST[GET_MAH_TYPE(tile)] ?? 0);
}

/** Every face besides the flowers. */
export const faces = Array.from({ length: 0x50 }, (_, tile) => tile).filter(IS_VALID_MAH);

export const IS_FENGMAH = (tile: number) => tile >= 0x41 && tile <= 0x44;
export const IS_JIANMAH = (tile: number) => tile >= 0x45 && tile <= 0x47;
export const IS_ZIMAH = (tile: number) => IS_FENGMAH(tile) || IS_JIANMAH(tile);

/**
 * Whether the tile has a suit. It reads the type only, so it is also true for a face-down tile
 * and an empty place.
 */
export function IS_NUMMAH(tile: number) {
  const type = GET_MAH_TYPE(tile);
  return type !== enumMahType.MT_ZI && type !== enumMahType.MT_HUA;
}

/** Compares the value only, so the south wind counts as a two. */
export const isTwoFiveEight = (tile: number) => [2, 5, 8].includes(GET_MAH_VALUE(tile));
export const isTerminalOrHonour = (tile: number) => IS_ZIMAH(tile) || [1, 9].includes(GET_MAH_VALUE(tile));

/** Picture of a tile that lies face up: "mingmah_13" is the three of dots, "mingmah_00" the back. */
export const lyingTilePicture = (tile: number) => `mingmah_${GET_MAH_TYPE(tile)}${GET_MAH_VALUE(tile)}`;
/** Picture of a tile that stands in the player's own hand. */
export const handTilePicture = (tile: number) => `handmah_${GET_MAH_TYPE(tile)}${GET_MAH_VALUE(tile)}`;
