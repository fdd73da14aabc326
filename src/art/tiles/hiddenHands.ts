import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { downward, fill, innerLine, inside, roundBox, type Shadow } from '../shapes';
import { ivory } from './colours';

const shadow: Shadow = { colour: 'rgba(4,26,24,.45)', blur: 3, down: 1.8 };

/** A tile in the hand of the player opposite: its back, and its top edge from above. */
export function drawNorthHandTile(c: Brush, w: number, h: number) {
  const r = w * 0.14;
  const edge = h * 0.2;
  const back = edge * 0.62;
  roundBox(c, 0, 0, w, h, r);
  fill(c, ivory.edge, shadow);
  roundBox(c, 0, 0, w, edge, [r, r, 0, 0]);
  fill(c, ivory.light);
  roundBox(c, 0, back, w, h - back, r);
  fill(c, downward(c, 0, h, [0, colour.jade300], [0.22, colour.jade400], [1, colour.jade600]));
  innerLine(c, [0, back, w, h - back, r], alpha(colour.jade100, 0.45), 1, 0.8);
}

/**
 * A tile in the hand of a player at the side: the narrow side, half jade and half
 * ivory, with its top in the light. The backs are turned to the middle of the table.
 */
export function drawSideHandTile(c: Brush, seat: 'east' | 'west', w: number, h: number) {
  const r = w * 0.2;
  const top = h * 0.62;
  const jade = seat === 'east' ? 0 : w / 2;
  roundBox(c, 0, 0, w, h, r);
  fill(c, ivory.foot, shadow);
  inside(c, () => {
    c.fillStyle = downward(c, top, h, ivory.edge, ivory.foot);
    c.fillRect(0, top, w, h - top);
    c.fillStyle = downward(c, top, h, colour.jade600, colour.jade700);
    c.fillRect(jade, top, w / 2, h - top);
    roundBox(c, 0, 0, w, top, r);
    c.clip();
    c.fillStyle = downward(c, 0, top, ivory.light, '#EFE2C2');
    c.fillRect(0, 0, w, top);
    c.fillStyle = downward(c, 0, top, colour.jade300, colour.jade500);
    c.fillRect(jade, 0, w / 2, top);
  });
  innerLine(c, [0, 0, w, h, r], 'rgba(8,40,36,.55)', 1);
}
