/*
 * Turns a design into a creature with three limbs: body, head and paws. Nothing is painted until a
 * limb's paint is called with a pen, so a caller can paint the limbs apart and in its own order.
 * The snake and the rooster, told by their names, have no belly or paws; their chest is painted
 * with the head.
 */
import type { Creature } from '../../../art/arcade/creature';
import { knots } from '../../../art/arcade/curve';
import { colour } from '../../../art/colours';
import { horseToPig } from './horseToPig';
import { belly, type Mood, middle, whole } from './pieces';
import { ratToSnake } from './ratToSnake';

/** In the order of the twelve years. */
const designs = [...ratToSnake, ...horseToPig];
/** An animal of the zodiac as it stands in a hole. Only what is above its chest is painted. */
export function zodiac(id: number, mood: Mood = 'awake'): Creature {
  // The id is the position in the joined list; one outside it throws here.
  const { name, skin, chest, behind, head, markings, face } = designs[id];
  return {
    name: `${name} ${mood}`,
    length: 140,
    field: [180, 206],
    limbs: [
      {
        name: 'body',
        paint(pen) {
          if (name !== '蛇' && name !== '鸡') belly(pen, pen.shade(120, 200, ...skin), chest);
        },
      },
      {
        name: 'head',
        joint: [90, 132],
        paint(pen) {
          behind?.(pen, mood);
          // After what is behind and before the head, so the neck comes out from under the chin.
          if (name === '鸡') pen.flat(whole(knots('90,130 112,144 116,206 90,210')), chest!);
          if (name === '蛇') pen.flat(whole(knots('90,110 108,126 106,206 90,210')), chest!);
          pen.cell(whole(head), pen.shade(36, 140, ...skin), () => markings?.(pen));
          face(pen, mood);
        },
      },
      {
        name: 'paws',
        paint(pen) {
          if (name === '蛇' || name === '鸡') return;
          for (const side of [-1, 1]) {
            // The paws are centred at 40 and 140.
            const x = middle + side * 50;
            pen.cell(
              [
                [x - 17, 168],
                [x - 10, 154],
                [x + 10, 154],
                [x + 17, 168],
                [x + 10, 180],
                [x - 10, 180],
              ],
              pen.shade(152, 182, ...skin),
            );
            // Two short lines divide each paw into three toes.
            for (const dx of [-5, 5])
              pen.wire(
                [
                  [x + dx, 170],
                  [x + dx, 179],
                ],
                0.9,
                1.5,
                colour.ink700,
              );
          }
        },
      },
    ],
  };
}
