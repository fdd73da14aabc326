import { colour } from '../colours';

/** What the faces are engraved in. */
export const tileColours = {
  green: colour.jade500,
  blue: colour.blue600,
  red: colour.red500,
  character: colour.blue700,
} as const;

/** The light lines inside dots and sticks. */
export const cream = '#FFFBEF';

export const ivory = { light: '#FFFEF8', dark: '#F6ECD3', edge: '#DCCBA0', foot: '#C4AF7E' } as const;
