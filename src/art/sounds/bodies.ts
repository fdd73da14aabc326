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

/** A plucked string, damped after so many seconds: the higher the tone, the sooner it is gone. */
export const string = (seconds: number): Body => ({
  modes: [
    [1, 1, seconds],
    [2.001, 0.55, seconds * 0.67],
    [3.003, 0.32, seconds * 0.43],
    [4.007, 0.16, seconds * 0.27],
    [5.012, 0.1, seconds * 0.17],
    [6.02, 0.06, seconds * 0.11],
  ],
  touch: { hertz: 1800, sharpness: 0.6, loudness: 0.12, seconds: 0.012 },
});

/** A phone's loudspeaker gives little but its upper tones and the slap, so they are strong. */
export const drum: Body = {
  modes: [
    [1, 1, 0.4],
    [1.59, 0.6, 0.28],
    [2.14, 0.6, 0.22],
    [2.65, 0.5, 0.18],
    [3.5, 0.4, 0.14],
  ],
  touch: { hertz: 520, sharpness: 0.7, loudness: 2.2, seconds: 0.045 },
  strain: 1.25,
};

/** Something flat that is moved through the air or over paper. */
export const brush = (hertz: number, rise: number, seconds: number): Body => ({
  touch: { hertz, sharpness: 0.9, loudness: 1, rise, seconds },
});

export const card = brush(2600, 0.012, 0.068);
