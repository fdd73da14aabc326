import type { PictureSource } from '../engine/picture';
import { colour, points, textOn } from './colours';
import { painted } from './painted';
import { drawText, type TextStyle } from './type';

type DigitStyle = Pick<TextStyle, 'size' | 'colour' | 'stroke'>;

const outlined = (size: number, ink: string, edge: string, width: number): DigitStyle => ({
  size,
  colour: ink,
  stroke: { colour: edge, width },
});

/** Digit sets for numbers that change often, or that fly over the table. */
const styles = {
  gain: outlined(48, points.felt.gain, '#5A3406', 9),
  loss: outlined(48, points.felt.loss, colour.blue800, 9),
  paperGain: { size: 46, colour: points.paper.gain },
  turnClock: { size: 38, colour: '#FFF3CF' },
  turnClockUrgent: { size: 38, colour: '#FF9A7E' },
  alarmClock: { size: 32, colour: colour.ink900 },
  alarmClockUrgent: { size: 32, colour: colour.red500 },
  cardsLeft: outlined(34, '#FFFFFF', '#0B2334', 7),
  cardsLeftUrgent: outlined(34, colour.red300, '#0B2334', 7),
  multiple: { size: 34, colour: colour.gold300 },
  money: { size: 24, colour: '#FFF1C9' },
  purse: { size: 22, colour: textOn.darkNumber },
  tally: { size: 20, colour: textOn.dark },
} as const satisfies Record<string, DigitStyle>;

export type DigitSet = keyof typeof styles;

/** Every character that a number label may hold, and its width in ems; digits are all equally wide. */
const widths = new Map([
  ...[...'0123456789+'].map((character) => [character, 0.6] as const),
  ...[...'-x×'].map((character) => [character, 0.5] as const),
  ...[...'.,:/'].map((character) => [character, 0.34] as const),
  ...[...'万亿张分倍'].map((character) => [character, 1.02] as const),
]);

export const digitSets = Object.keys(styles) as DigitSet[];
export const digitCharacters = [...widths.keys()];

/** The digits of a set, each a picture under its own character. */
export function digits(set: DigitSet): PictureSource {
  const style: DigitStyle = styles[set];
  return (character) => {
    const ems = widths.get(character);
    if (ems === undefined) return undefined;
    return painted(
      `digit ${set} ${character}`,
      [Math.round(ems * style.size), Math.round(style.size * 1.2)],
      (c, w, h) => drawText(c, character, w / 2, h / 2, { ...style, align: 'center', maxWidth: w }),
      { margin: Math.ceil((style.stroke?.width ?? 0) / 2) + 2 },
    );
  };
}
