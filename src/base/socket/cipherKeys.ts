/** Constants of the cipher, which client and servers share. The keys in packets are calculated from them. */

export const PACKET_KEY = 0x4b1d9e37;
/** Key of both directions until the client's first packet brings the initial one. */
export const START_KEY = 0x2f9a6c51;
/** Seed of the initial key. */
export const KEY_SEED = 0x7a3d;

export const SEED_MULTIPLIER = 1664525;
export const SEED_ADDEND = 1013904223;

/** A permutation of all byte values, because the multiplier is odd. */
export const SEND_BYTE_MAP = Uint8Array.from({ length: 256 }, (_, byte) => (byte ^ 0x5c) * 0xa7 + 0x1d);
