import { numeric } from '../../../art/colours';
import { type ButtonKind, buttonLooks, buttonText, button as face } from '../../../art/parts/button';
import { claimPlate, glow } from '../../../art/parts/plates';
import { type NodeData, type Receivers, use } from '../../../engine';
import { Breath } from './Breath';

const height = 88;
/** Height of further choices of one kind. With it, three of them end below the clock. */
const furtherHeight = 72;
const gap = 8;
export const claimTileSize = [30, 44] as const;
const pitch = 31;

interface ClaimButton {
  name: string;
  word: string;
  /** The small tiles behind the word: the kind in their names, and their number. */
  tiles?: readonly [kind: string, count: number];
  kind?: ButtonKind;
  click: Receivers;
  /** The place in its column, from below. */
  level?: number;
  width?: number;
}

/** The button of a claim, with the tiles that it would lay on the table. */
export function claimButton({
  name,
  word,
  tiles: [tiles, count] = ['', 0],
  kind = 'gold',
  click,
  level = 0,
  width,
}: ClaimButton): NodeData {
  const wide = width ?? (count ? 83 + pitch * count : 132);
  const high = level ? furtherHeight : height;
  const below = level ? height + gap + (level - 1) * (furtherHeight + gap) : 0;
  const left = -wide / 2;
  const plate = count * pitch + 8;
  return {
    name,
    active: false,
    size: [wide, high],
    align: { bottom: 132 + below },
    sprite: { picture: face(kind) },
    button: { click, looks: buttonLooks(kind) },
    children: [
      ...(kind === 'red'
        ? [
            {
              name: 'light',
              size: [wide, high],
              sprite: { picture: glow('claim') },
              components: [use(Breath)],
            } satisfies NodeData,
          ]
        : []),
      {
        name: 'word',
        pos: [count ? left + 41 : 0, 3],
        label: {
          text: word,
          fontSize: count ? 44 : kind === 'paper' ? 42 : 52,
          serif: true,
          bold: true,
          color: numeric(buttonText(kind)),
          // An outline makes the letters heavier, because the player has only a moment to read them.
          outline: { color: numeric(buttonText(kind)), width: 1.2 },
        },
      },
      ...(count
        ? [
            {
              name: 'plate',
              pos: [left + 70 + plate / 2, 3],
              size: [plate, 54],
              sprite: { picture: claimPlate() },
            } satisfies NodeData,
          ]
        : []),
      ...Array.from(
        { length: count },
        (_, i): NodeData => ({
          name: `Image${tiles}_${i}`,
          pos: [left + 89 + pitch * i, 3],
          size: claimTileSize,
          sprite: {},
        }),
      ),
    ],
  };
}
