import type { Body } from '../../engine';

/** A short wooden bar: buttons. */
export const wood: Body = {
  modes: [
    [1, 1, 0.045],
    [2.7, 0.3, 0.02],
  ],
  touch: { hertz: 1400, sharpness: 0.8, loudness: 0.5, seconds: 0.006 },
};

/** A hollow block that carries through the room: the last seconds. */
export const woodblock: Body = {
  modes: [
    [1, 1, 0.11],
    [1.52, 0.45, 0.06],
    [2.9, 0.15, 0.03],
  ],
  touch: { hertz: 2200, sharpness: 0.8, loudness: 0.4, seconds: 0.008 },
};

/** A tile that is put on the table: a hard click over its own deeper knock. */
export const ivory: Body = {
  modes: [
    [1, 0.55, 0.055],
    [2, 1, 0.045],
    [3.4, 0.2, 0.015],
  ],
  touch: { hertz: 3000, sharpness: 0.7, loudness: 0.5, seconds: 0.005 },
};

/** A small cup struck with a stick. */
export const porcelain: Body = {
  modes: [
    [1, 1, 0.42],
    [2.32, 0.28, 0.2],
    [4.25, 0.1, 0.08],
  ],
};

/** A plucked string: the higher, the sooner gone. */
export const string: Body = {
  modes: [
    [1, 1, 1.5],
    [2.001, 0.55, 1],
    [3.003, 0.32, 0.65],
    [4.007, 0.16, 0.4],
    [5.012, 0.1, 0.25],
    [6.02, 0.06, 0.16],
  ],
  touch: { hertz: 1800, sharpness: 0.6, loudness: 0.12, seconds: 0.012 },
};

/** Its upper tones are what the loudspeaker of a phone gives of it. */
export const drum: Body = {
  modes: [
    [1, 1, 0.42],
    [1.59, 0.6, 0.28],
    [2.14, 0.45, 0.2],
    [3.16, 0.25, 0.12],
  ],
  touch: { hertz: 420, sharpness: 0.6, loudness: 0.9, seconds: 0.03 },
  strain: 1.35,
};

/** Something flat that is moved through the air or over paper. */
export const brush = (hertz: number, rise: number, seconds: number): Body => ({
  touch: { hertz, sharpness: 0.9, loudness: 1, rise, seconds },
});

export const card = brush(2600, 0.012, 0.068);
