/*
 * Puts the parts of the visual style on one sheet: colours, buttons, round marks, a panel, type
 * sizes, icons, controls, list rows and money. Each section is a list of nodes at fixed places,
 * and `parts` joins them over a silk ground. Colours and texts come from the same shared modules
 * that supply the widgets, so a change there shows here. After the scene is built, only the slider
 * still needs a value.
 */
import { text, textButton, titledPanel, toolButton } from '../../src/art';
import { colour, numeric, points, textOn } from '../../src/art/colours';
import { option, slider, switchToggle, tabs, textField } from '../../src/art/controlNodes';
import type { IconName } from '../../src/art/iconNames';
import { icon } from '../../src/art/icons';
import { painted } from '../../src/art/painted';
import { numberBadge, redDot, seal } from '../../src/art/parts/badges';
import { type ButtonKind, type ButtonState, button, buttonText } from '../../src/art/parts/button';
import { alarmClock } from '../../src/art/parts/clocks';
import { input } from '../../src/art/parts/controls';
import { coin, moneyPill, plusMark } from '../../src/art/parts/money';
import { feltPlate } from '../../src/art/parts/plates';
import { closeButton } from '../../src/art/parts/roundButton';
import { listRow } from '../../src/art/parts/rows';
import { playerFrame, playerPicture } from '../../src/art/playerPictures';
import { downward, fill, innerLine, roundBox } from '../../src/art/shapes';
import { type NodeData, Slider } from '../../src/engine';
import { heading, place, put, withNumber } from '../board';
import { staged } from '../staged';

const title = (words: string, x: number, y: number) => heading(words, x, y, colour.jade700);

/**
 * The gradient runs from 120 below the top to 120 above the bottom, y 120 to 840; the strips
 * outside keep its end colours.
 */
const silk = painted('silk ground', [1600, 960], (c, w, h) => {
  c.fillStyle = downward(c, 120, h - 120, '#FBF1DA', '#F4E4C2');
  c.fillRect(0, 0, w, h);
});

/** A colour with its name and value, written in light or dark ink to be readable. */
function swatch(name: keyof typeof colour, x: number, y: number): NodeData {
  const paint = colour[name];
  const value = numeric(paint);
  // Weighs red, green and blue by 30, 59 and 11 percent, giving 0 to 255. White comes to 255 and
  // gets the ink for paper; pure red comes to 255 × 0.30 = 76.5 and gets the ink for dark grounds.
  const light = ((value >> 16) * 30 + ((value >> 8) & 255) * 59 + (value & 255) * 11) / 100;
  const ink = light > 150 ? textOn.paper : textOn.dark;
  const picture = painted(`swatch ${name}`, [66, 42], (c, w, h) => {
    roundBox(c, 0, 0, w, h, 9);
    fill(c, paint);
    innerLine(c, [0, 0, w, h, 9], 'rgba(80,50,10,.18)', 1);
  });
  // The name stands above the value, which is written without the first character of the colour,
  // its number sign.
  return {
    ...put(picture, x, y),
    children: [
      text(name, 13, ink, { pos: [0, 9], style: { bold: true } }),
      text(paint.slice(1), 13, ink, { pos: [0, -9] }),
    ],
  };
}

/**
 * Each family is a row of the palette and each number a shade in it. Together they must name a key
 * of `colour`.
 */
const shades = {
  silk: [50, 200, 300, 400, 500],
  ink: [300, 500, 700, 900],
  jade: [300, 400, 500, 600, 700, 800],
  blue: [300, 400, 500, 600, 700, 800],
  red: [300, 400, 500, 600, 700],
  gold: [200, 300, 400, 500, 600],
};
/**
 * The cast hides a wrong name from the type checker, so a shade missing from `colour` would only
 * fail when it is drawn. Row 2 and index 1 give `jade400` at x 96, y 140.
 */
const palette = Object.entries(shades).flatMap(([family, numbers], row) =>
  numbers.map((shade, i) => swatch(`${family}${shade}` as keyof typeof colour, 24 + i * 72, 44 + row * 48)),
);

const buttonWords: [ButtonKind, string][] = [
  ['gold', '主要'],
  ['jade', '次要'],
  ['blue', '次要'],
  ['red', '胡、危险'],
  ['paper', '取消'],
];
const states: ButtonState[] = ['normal', 'pressed', 'off'];
/**
 * Only the first row, gold, shows all three states; the others leave out `off`, which makes 3 + 4
 * × 2 = 11 buttons. Words of more than three characters are set at 24 instead of 28, and a pressed
 * button moves its words by 4, from 3 to -1.
 */
const buttons = buttonWords.flatMap(([kind, words], row) =>
  states.slice(0, row ? 2 : 3).map((state, i) => ({
    ...put(button(kind, state), 486 + i * 142, 44 + row * 74, [130, 62]),
    children: [
      text(words, words.length > 3 ? 24 : 28, buttonText(kind, state), {
        pos: [0, state === 'pressed' ? -1 : 3],
        style: { bold: true },
      }),
    ],
  })),
);

/**
 * Here x and y mean the middle of the badge, whereas `put` is given the corner, hence the half
 * width and 16 taken off. Longer words need a greater width, as the 54 for 99+.
 */
const badge = (words: string, x: number, y: number, width = 33): NodeData => ({
  ...put(numberBadge(), x - width / 2, y - 16, [width, 33]),
  children: [text(words, 20, textOn.colour, { style: { bold: true } })],
});

const round: NodeData[] = [
  title('圆钮、角标', 776, 136),
  toolButton('gear-six-fill', 'silk', { pos: place(802, 190), size: [56, 56] }),
  toolButton('chat-circle-dots-fill', 'felt', { pos: place(872, 190), size: [56, 56] }),
  badge('3', 892, 170),
  put(redDot(), 790, 234),
  badge('8', 838, 246),
  badge('99+', 886, 246, 54),
  put(seal('庄'), 784, 274),
  put(seal('房', 'blue'), 828, 274),
  put(seal('主', 'jade'), 872, 274),
  put(closeButton(), 789, 329),
  withNumber({ pos: place(886, 362), sprite: { picture: alarmClock() } }, 'alarmClock', 9),
];

/**
 * The places of the children count from the middle of the panel, so the positive ones lie above it
 * and the button at -60 below.
 */
const panel = titledPanel('标题', {
  pos: place(1093, 177),
  size: [326, 262],
  close: null,
  children: [
    text('面板：外框 9，圆角 26 / 18', 17, textOn.paperSecond, { pos: [0, 61] }),
    text('标题牌高 60，压住上边 22', 17, textOn.paperSecond, { pos: [0, 33] }),
    textButton('gold', '确定', { pos: [0, -60], size: [150, 62] }),
  ],
});

/**
 * Words, size, colour and, for the first line only, the serif face; the others leave it undefined.
 */
const lines: [string, number, string, boolean?][] = [
  ['宋体粗 104：胜利', 44, colour.red500, true],
  ['44 胡、碰、点数', 40, colour.ink900],
  ['32 标题、按钮', 32, colour.ink900],
  ['28 正文、选项', 28, colour.ink900],
  ['24 数字、昵称', 24, colour.ink700],
  ['20 最小的字', 20, colour.ink700],
];
/**
 * The heights are listed by hand because the sizes differ, so a further line also needs a further
 * height. Anchoring at the left edge lines the samples up at x 24.
 */
const type = lines.map(([words, size, paint, serif], i) =>
  text(words, size, paint, {
    pos: place(24, [398, 453, 502, 545, 584, 619][i]),
    anchor: [0, 0.5],
    style: { bold: true, serif },
  }),
);

/**
 * `as const` keeps the names as literals, without which the spread strings would not fit
 * `IconName`. Ten icons at 43 apart end at 25 + 9 × 43 + 34 = 446, short of the next column at
 * 486.
 */
const shownIcons: IconName[] = [
  ...(['gear-six-fill', 'users-three-fill', 'megaphone-fill', 'calendar-check-fill', 'scroll-fill'] as const),
  ...(['microphone-fill', 'headset-fill', 'share-fat-fill', 'robot-fill', 'door-open-fill'] as const),
];

/**
 * The focused and faulty fields are still pictures with words laid over them, as a live field
 * would not stay in those states. Their words start 20 inside the picture and at half its height:
 * a field put at 700, 564 and 60 high has its text at 720, 594.
 */
const controls: NodeData[] = [
  title('页签', 486, 440),
  tabs(
    ['金币场', '好友场', '比赛场'].map((words) => ({ name: words, words })),
    { pos: place(693, 485), width: 134 },
  ),
  title('输入框：平常　正在输入　有误', 486, 546),
  textField(200, { pos: place(586, 594), hint: '手机号码' }),
  put(input('focus'), 700, 564, [200, 60]),
  text('138001|', 26, textOn.paper, { pos: place(720, 594), anchor: [0, 0.5], style: { bold: true } }),
  put(input('error'), 486, 636, [200, 60]),
  text('1234', 26, textOn.paper, { pos: place(506, 666), anchor: [0, 0.5], style: { bold: true } }),
  text('请输入 6 位验证码', 20, colour.red600, { pos: place(700, 666), anchor: [0, 0.5] }),
  title('开关、单选、多选、滑条', 930, 340),
  switchToggle({ pos: place(972, 382), isChecked: true }),
  switchToggle({ pos: place(1070, 382) }),
  option('radio', '', { pos: place(1146, 382), width: 40, isChecked: true }),
  option('radio', '', { pos: place(1190, 382), width: 40 }),
  option('check', '', { pos: place(1238, 382), width: 40, isChecked: true }),
  slider(286, { pos: place(1093, 436) }),
];

const players: [string, string, string, number][] = [
  ['听雨', '在线', '+128', 1],
  ['南山客', '游戏中', '-46', 7],
];
const rows = players.map(([name, state, score, face], i): NodeData => {
  // The sign alone decides the look: +128 gets a gold row and the colour of a gain, -46 a plain
  // row and that of a loss. A score without a plus sign would count as a loss.
  const won = score.startsWith('+');
  // Shared by the frame and the picture. The picture then sets its own size after the spread, 49
  // within 54, which leaves a rim of 2.5 on each side.
  const picture = { pos: [-126, 0], size: [54, 54] } as const;
  return {
    ...put(listRow(won ? 'gold' : 'plain'), 930, 492 + i * 80, [326, 72]),
    children: [
      { ...picture, sprite: { picture: playerFrame() } },
      { ...picture, size: [49, 49], sprite: { picture: playerPicture(face) } },
      text(name, 24, textOn.paper, { pos: [-87, 12], anchor: [0, 0.5], style: { bold: true } }),
      text(state, 20, textOn.paperHint, { pos: [-87, -16], anchor: [0, 0.5] }),
      text(score, 30, points.paper[won ? 'gain' : 'loss'], {
        pos: [147, 0],
        anchor: [1, 0.5],
        style: { bold: true },
      }),
    ],
  };
});

const money: NodeData = {
  ...put(moneyPill(), 930, 662, [180, 48]),
  children: [
    { pos: [-65, 0], sprite: { picture: coin() } },
    text('128.6万', 24, textOn.dark, { pos: [2, 0], style: { bold: true } }),
    { pos: [66, 0], sprite: { picture: plusMark() } },
  ],
};

/**
 * The silk ground comes first in the list so that it lies beneath the rest.
 */
const parts: NodeData[] = [
  { sprite: { picture: silk } },
  title('颜色', 24, 24),
  ...palette,
  title('按钮：平常　按下　不可用', 486, 24),
  ...buttons,
  ...round,
  panel,
  title('字号', 24, 354),
  ...type,
  ...shownIcons.map((name, i) => put(icon(name, colour.jade600, 34), 25 + i * 43, 667)),
  ...controls,
  title('列表行', 930, 476),
  ...rows,
  money,
  {
    ...put(feltPlate(), 1126, 668, [130, 36]),
    children: [text('剩余64张', 20, '#FFEFC6', { style: { bold: true } })],
  },
];

export default staged('components', 'lobby', parts, (scene) => {
  // The sheet holds a single slider, so looking it up by its type is enough; a second one would
  // make the choice depend on the order of the nodes.
  scene.getComponentBelow(Slider)!.progress = 0.6;
});
