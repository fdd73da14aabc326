import { drawSuit } from '../../art/cards/suits';
import { colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { downward, fill, inside, roundBox } from '../../art/shapes';

/** Marks trumps: a golden upper edge, which runs on from card to card. */
export const trumpEdge = () =>
  painted(
    'trump edge',
    [112, 152],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.075);
      inside(c, () => {
        c.fillStyle = downward(c, 0, 8, colour.gold300, colour.gold500);
        c.fillRect(0, 0, w, w < 100 ? 5 : 7);
      });
    },
    { stretches: true },
  );

/** A dark band on the foot of a player's picture, for a number that belongs to the hand. */
export const pictureBand = () =>
  painted('picture band', [76, 28], (c, w, h) => {
    roundBox(c, 0, 0, w, h, [0, 0, 16, 16]);
    fill(c, 'rgba(8,30,44,.78)');
  });

/** A suit by itself, on the button that makes it trump. */
export const suitMark = (suit: number) =>
  painted(`suit mark ${suit}`, [38, 38], (c) => drawSuit(c, suit, 19, 19, 36));

/** Covers the hand while the server plays for the user. */
export const handVeil = () =>
  painted(
    'hand veil',
    [640, 236],
    (c, w, h) => {
      c.fillStyle = downward(c, 0, h, 'rgba(8,30,44,.2)', 'rgba(8,30,44,.72)');
      c.fillRect(0, 0, w, h);
    },
    { stretches: true },
  );
