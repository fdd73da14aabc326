/*
 * Paints a sample bill on a scroll: the paper first, then a row for each entry of `bill`, and last
 * the rods over its upper and lower edges. The origin moves to the middle of the paper and stays
 * there, so the caller has to restore the brush.
 */
import type { Brush } from '../../engine/picture';
import { colour, points } from '../colours';
import { playerFrame, playerPicture } from '../playerPictures';
import { downward, fill, roundBox, withShadow } from '../shapes';
import { drawText } from '../type';

const width = 170;
const height = 210;
const bill = [
  [2, '+128', points.paper.gain],
  [1, '-46', points.paper.loss],
  [3, '-82', points.paper.loss],
] as const;

/** A hanging scroll with what three players have won and lost. */
export function drawBillScroll(c: Brush, w: number, h: number) {
  c.translate(w / 2, h * 0.58);
  c.fillStyle = downward(c, -height / 2, height / 2, '#FFFBEE', '#F3E2B8');
  withShadow(c, { colour: 'rgba(30,16,4,.35)', blur: 12, down: 5 }, () =>
    c.fillRect(-width / 2, -height / 2, width, height),
  );
  for (const [i, [player, result, ink]] of bill.entries()) {
    // Rows lie at -54, -6 and 42.
    const y = -54 + i * 48;
    drawPlayer(c, player, -68, y - 16, 32);
    drawText(c, result, 66, y, { size: 28, colour: ink, align: 'right' });
    if (i === 0) continue;
    c.fillStyle = 'rgba(140,100,40,.3)';
    // Halfway between two rows 48 apart; the first row has none above it.
    c.fillRect(-70, y - 25, 140, 1.5);
  }
  drawRod(c, -height / 2);
  drawRod(c, height / 2);
}

function drawPlayer(c: Brush, player: number, x: number, y: number, size: number) {
  c.save();
  c.translate(x, y);
  playerFrame().paint(c, size, size);
  // An inset of 0.05 on both sides centres a picture of 0.9: at 32 that is 1.6 around 28.8.
  c.translate(size * 0.05, size * 0.05);
  playerPicture(player).paint(c, size * 0.9, size * 0.9);
  c.restore();
}

function drawRod(c: Brush, y: number) {
  // The gold bar is 214 wide and the red roll over it 186, so 14 of gold shows at either end.
  roundBox(c, -width / 2 - 22, y - 8, width + 44, 16, 8);
  fill(c, colour.gold600);
  roundBox(c, -width / 2 - 8, y - 14, width + 16, 28, 10);
  fill(c, downward(c, y - 14, y + 14, colour.red400, colour.red700));
}
