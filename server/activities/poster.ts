/**
 * Draws the posters of the activities as SVG text, without any image files. `poster` picks the
 * colours by the activity's number and puts the parts together from back to front. The helpers
 * return pieces of markup, which refer to the gradients by their ids. All positions are in pixels
 * of the fixed width and height.
 */
const width = 973;
const height = 562;

/** Colours of each picture: the sky from top to bottom, and the hills from far to near. */
const moods = [
  ['#0e3047,#7fb0be', '#2f7f8c,#16594f,#0d3f38'],
  ['#7f2418,#f0a066', '#b8573f,#7a2f26,#43170f'],
  ['#14564a,#a9d8b8', '#3f9a83,#1b6f5e,#0c3f38'],
  ['#40244d,#d9a7c7', '#8a5a86,#5e3450,#331a33'],
  ['#11374f,#5bb4ce', '#3f83a3,#1e5577,#102f44'],
] as const;

interface Words {
  title: string;
  line: string;
}

/** The picture of an activity: its words in front of a full moon, hills and lanterns. */
export function poster({ title, line }: Words, number: number) {
  // Numbers start at 1, and the colours repeat after the last row: with five rows, number 6 gets
  // the first again. Zero would give index -1 and fail.
  const [sky, hills] = moods[(number - 1) % moods.length];
  const [far, middle, near] = hills.split(',') as [string, string, string];
  // The order is that of painting: what comes later covers what comes before. The words come last,
  // so no hill or lantern hides them.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
  ${gradient('linear', 'sky', ...sky.split(','))}
  ${gradient('radial', 'moon', '#fffaec', '#fff1c4', '#f4e2bd')}
  ${gradient('radial', 'glow', '#fff1c499', '#fff1c400')}
  ${gradient('radial', 'lamp', '#ffcb55', '#e0634a', '#a63323')}
  <rect width="${width}" height="${height}" fill="url(#sky)"/>
  ${stars}
  <circle cx="700" cy="236" r="240" fill="url(#glow)"/>
  <circle cx="700" cy="236" r="150" fill="url(#moon)"/>
  ${hill(540, 330, 190, far)}${hill(900, 380, 260, far)}${hill(60, 420, 170, far)}
  ${hill(760, 420, 170, middle)}${hill(250, 520, 150, middle)}
  ${hill(950, 460, 190, near)}${hill(520, 560, 90, near)}${hill(40, 460, 130, near)}
  ${lantern(64, 76, 32)}${lantern(166, 44, 22)}${lantern(836, 84, 34)}${lantern(926, 48, 24)}
  <g stroke-linejoin="round" paint-order="stroke" font-weight="bold">
    <text x="66" y="262" font-size="80" font-family="Noto Serif CJK SC, Songti SC, serif" letter-spacing="4"
      fill="#c9442f" stroke="#fffaec" stroke-width="14">${title}</text>
    <text x="70" y="328" font-size="34" font-family="Noto Sans CJK SC, PingFang SC, sans-serif"
      fill="#ffe08a" stroke="${near}" stroke-width="7">${line}</text>
  </g>
</svg>`;
}

/**
 * Spreads the colours evenly: three of them stand at 0, 0.5 and 1. It needs at least two, as a
 * single one would divide by zero.
 */
function gradient(kind: 'linear' | 'radial', id: string, ...colours: string[]) {
  const stops = colours.map(
    (colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`,
  );
  // Without this a linear gradient runs from left to right.
  const downward = kind === 'linear' ? ' x2="0" y2="1"' : '';
  return `<${kind}Gradient id="${id}"${downward}>${stops.join('')}</${kind}Gradient>`;
}

/**
 * The radius goes round through 1.6, 2.2 and 2.8, so that neighbours in the list differ in size.
 */
const stars = [
  [290, 60],
  [372, 132],
  [470, 48],
  [548, 104],
  [226, 150],
  [640, 40],
]
  .map(([x, y], i) => `<circle cx="${x}" cy="${y}" r="${1.6 + (i % 3) * 0.6}" fill="#fff1c4"/>`)
  .join('');

/** A hill with thin golden lines. */
function hill(x: number, wide: number, high: number, colour: string) {
  // The outline shrunk to a share of its size, with the same middle and foot. For `hill(760, 420,
  // 170, …)` the full one reaches from x 550 to 970 and peaks at y 392. `S` mirrors the control
  // point before it, which keeps the top smooth.
  const outline = (share: number) => {
    const [w, h] = [(wide * share) / 2, high * share];
    return `M${x - w} ${height}C${x - 0.68 * w} ${height - 0.08 * h} ${x - 0.4 * w} ${height - h} ${x} ${height - h}
      S${x + 0.68 * w} ${height - 0.08 * h} ${x + w} ${height}`;
  };
  const lines = [0.82, 0.64, 0.46].map(outline).join('');
  return `<path d="${outline(1)}" fill="${colour}" stroke="#ffdf94" stroke-width="1.5"/>
  <path d="${lines}" fill="none" stroke="#ffdf94" opacity=".35"/>`;
}

/** A lantern on a string from the top of the picture. */
function lantern(x: number, top: number, size: number) {
  // Narrower ellipses of the same height, which look like ribs on a round body. At size 32 the
  // body is 40 wide to each side, the ribs 18 and 36.
  const ribs = [0.45, 0.9].map(
    (share) =>
      `<ellipse cx="${x}" cy="${top + size}" rx="${size * 1.25 * share}" ry="${size}" fill="none" stroke="#ffcb55" opacity=".5"/>`,
  );
  // `top` is the upper edge of the body, not its middle. With `lantern(64, 76, 32)` the string
  // ends at 76, the body at 140 and the tassel at 172.
  return `<circle cx="${x}" cy="${top + size}" r="${size * 2.4}" fill="url(#glow)" opacity=".6"/>
  <path d="M${x} 0V${top}" stroke="#f4ae2e" stroke-width="2"/>
  <ellipse cx="${x}" cy="${top + size}" rx="${size * 1.25}" ry="${size}" fill="url(#lamp)"/>${ribs.join('')}
  <path d="M${x - size / 2} ${top}h${size}M${x - size / 2} ${top + 2 * size}h${size}M${x} ${top + 2 * size}v${size}"
    stroke="#f4ae2e" stroke-width="5" stroke-linecap="round"/>`;
}
