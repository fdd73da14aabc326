/** A thing that sounds when it is struck, plucked or rubbed. */
export interface Body {
  /** What rings: multiple of the pitch, loudness, and seconds until it has died away. */
  modes?: readonly (readonly [ratio: number, loudness: number, seconds: number])[];
  /** The touch itself: noise around a pitch. */
  touch?: { hertz: number; sharpness: number; loudness: number; seconds: number };
}

export interface Strike {
  body: Body;
  hertz: number;
  /** Seconds after the beginning. */
  at?: number;
  loudness?: number;
}

export interface Sound {
  strikes: readonly Strike[];
  /** Where a loop begins again; what still rings by then goes on over the new beginning. */
  loopAfter?: number;
}
