import type { Brush } from '../../engine/picture';
import { alpha, blend, colour } from '../colours';
import { drawHills } from '../hills';
import { painted } from '../painted';
import { downward, fill, innerLine, inside, radial, roundBox, stroke } from '../shapes';

/** What stands on a lobby tile: its colour in the light and in the dark, and the art above the name. */
export interface TileDesign {
  light: string;
  dark: string;
  /** Draws into the field above the front hill; tall tiles have room for more. */
  art(c: Brush, w: number, h: number, tall: boolean): void;
}

const frame = 3.5;
/** How much of the foot the name takes; a door has a second line below it. */
const nameHeights = { small: 58, tall: 78, door: 124 } as const;

/** A golden frame around hills and art. The front hill is left free for the name, which is a label. */
export function lobbyTile(name: string, size: readonly [number, number], design: TileDesign) {
  return painted(
    `tile ${name}`,
    size,
    (c, w, h) => drawTile(c, w, h, design, h > 1.4 * w ? 'tall' : 'small'),
    {
      stretches: true,
      margin: 20,
    },
  );
}

/** A wide tall tile with room for two lines: a door of the friends' plaza. */
export function lobbyDoor(name: string, size: readonly [number, number], design: TileDesign) {
  return painted(`door ${name}`, size, (c, w, h) => drawTile(c, w, h, design, 'door'), {
    stretches: true,
    margin: 20,
  });
}

function drawTile(c: Brush, w: number, h: number, design: TileDesign, kind: keyof typeof nameHeights) {
  const radius = kind === 'door' ? 26 : 22;
  const inner = [frame, frame, w - 2 * frame, h - 2 * frame, radius - frame] as const;
  const ground = h - nameHeights[kind];
  roundBox(c, 0, 0, w, h, radius);
  fill(c, downward(c, 0, h, colour.gold200, colour.gold500), {
    colour: 'rgba(40,24,8,.42)',
    blur: 14,
    down: 6,
  });
  roundBox(c, ...inner);
  inside(c, () => {
    drawSky(c, w, h, design, ground);
    c.save();
    design.art(c, w, ground, kind !== 'small');
    c.restore();
    drawFrontHill(c, w, h, design, ground);
  });
  innerLine(c, inner, 'rgba(255,255,255,.3)', 1.5, 1);
}

function drawSky(c: Brush, w: number, h: number, { light, dark }: TileDesign, ground: number) {
  c.fillStyle = downward(c, 0, h, blend(light, '#FFFFFF', 0.18), light, blend(light, dark, 0.46));
  c.fillRect(0, 0, w, h);
  c.fillStyle = radial(c, w / 2, h * 0.4, 0, w * 0.62, 'rgba(255,246,214,.55)', 'rgba(255,246,214,0)');
  c.fillRect(0, 0, w, h);
  const height = ground > 250 ? 150 : 92;
  drawHills(
    c,
    ground + 30,
    [
      [w * 0.02, w * 0.74, height, 0.2],
      [w, w * 0.78, height * 1.16, -0.2],
      [w * 0.52, w * 0.7, height * 0.66],
    ],
    {
      top: blend(light, dark, 0.25),
      middle: blend(light, dark, 0.45),
      foot: blend(light, dark, 0.6),
      line: '#FFE2A0',
      lineWidth: 1.2,
      innerLines: 0.3,
      outline: 0.6,
    },
  );
}

function drawFrontHill(c: Brush, w: number, h: number, { light, dark }: TileDesign, ground: number) {
  c.beginPath();
  c.moveTo(0, h);
  c.lineTo(0, ground + 12);
  c.bezierCurveTo(w * 0.18, ground - 10, w * 0.34, ground - 8, w * 0.52, ground + 4);
  c.bezierCurveTo(w * 0.68, ground + 14, w * 0.84, ground - 2, w, ground + 2);
  c.lineTo(w, h);
  c.closePath();
  fill(c, downward(c, ground - 8, h, blend(light, dark, 0.72), dark), {
    colour: alpha(dark, 0.6),
    blur: 10,
    down: -3,
  });
  stroke(c, alpha(colour.gold200, 0.85), 1.6);
}
