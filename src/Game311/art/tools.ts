import { alpha, colour, textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { drawIcon } from '../../art/icons';
import { painted } from '../../art/painted';
import { circle, downward, fill, roundBox, stroke } from '../../art/shapes';

/** The mark on the fish that the cannon aims at. */
export function aimMark() {
  return painted(
    'aim mark',
    [150, 150],
    (c) => {
      c.lineCap = 'round';
      const draw = (paint: string, width: number) => {
        circle(c, 75, 75, 56);
        c.setLineDash([50, 38]);
        c.lineDashOffset = -19;
        stroke(c, paint, width);
        c.setLineDash([]);
        c.beginPath();
        for (let i = 0; i < 4; i++) {
          const [dx, dy] = [Math.cos((i * Math.PI) / 2), Math.sin((i * Math.PI) / 2)];
          c.moveTo(75 + dx * 44, 75 + dy * 44);
          c.lineTo(75 + dx * 70, 75 + dy * 70);
        }
        stroke(c, paint, width);
      };
      draw('rgba(60,12,10,.5)', 14);
      draw('#FFF8E6', 11);
      draw(colour.red500, 6);
    },
    { margin: 8 },
  );
}

/** The tab at the screen's edge that opens and closes the tools. */
export function drawerTab(isOpen = false) {
  return painted(
    `drawer tab ${isOpen}`,
    [44, 92],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, [0, 20, 20, 0]);
      fill(c, downward(c, 0, h, '#1C6557', '#0E4039'), { colour: 'rgba(4,24,36,.4)', blur: 8, down: 3 });
      stroke(c, alpha(colour.gold300, 0.75), 2);
      const side = isOpen ? -1 : 1;
      c.beginPath();
      c.moveTo(w / 2 - 6 * side, h / 2 - 11);
      c.lineTo(w / 2 + 5 * side, h / 2);
      c.lineTo(w / 2 - 6 * side, h / 2 + 11);
      c.lineCap = 'round';
      c.lineJoin = 'round';
      stroke(c, '#FFF3D3', 5);
    },
    { margin: 10 },
  );
}

export function drawerBack() {
  return painted(
    'drawer back',
    [99, 300],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, [0, 24, 24, 0]);
      fill(c, 'rgba(8,44,48,.86)', { colour: 'rgba(4,24,36,.4)', blur: 10, down: 3 });
      stroke(c, alpha(colour.gold300, 0.75), 2);
    },
    { margin: 12 },
  );
}

/** A tool that is switched on. */
export function goldTool(name: IconName, size: number) {
  return painted(
    `gold tool ${name} ${size}`,
    [size, size],
    (c) => {
      const r = size / 2;
      circle(c, r, r, r);
      fill(c, downward(c, 0, size, colour.gold200, colour.gold400), { colour: '#FFC46B', blur: 16, down: 0 });
      circle(c, r, r, r - 2.5);
      stroke(c, 'rgba(255,255,255,.75)', 2.5);
      drawIcon(c, name, r, r, size * 0.54, textOn.gold);
    },
    { margin: 20 },
  );
}

/** The arrow that shows the user which cannon is theirs. */
export function hereArrow() {
  return painted(
    'here arrow',
    [64, 60],
    (c) => {
      c.lineJoin = 'round';
      c.beginPath();
      for (const [x, y] of [
        [32, 56],
        [6, 28],
        [21, 28],
        [21, 6],
        [43, 6],
        [43, 28],
        [58, 28],
      ] as const)
        c.lineTo(x, y);
      c.closePath();
      stroke(c, '#FFFBEE', 8);
      fill(c, downward(c, 6, 56, colour.gold200, colour.gold400), {
        colour: 'rgba(30,20,8,.4)',
        blur: 8,
        down: 3,
      });
    },
    { margin: 12 },
  );
}
