/*
 * Lays out the user's controls: the bar with the mallet choice, the stake and the auto mode, the
 * row of found tiles above it, and the list of multiples. These are plain node descriptions
 * without game logic. Clicks go to the scene, mostly as a command word through `obey`, and empty
 * or inactive nodes carry names by which they can be found and filled later.
 */
import { text, textButton, toolButton } from '../../art';
import { aimClock, stakePlate } from '../../art/arcade/gauges';
import { colour, textOn } from '../../art/colours';
import { lobbyBar } from '../../art/parts/lobbyBars';
import { panel } from '../../art/parts/panel';
import { feltPlate, glow } from '../../art/parts/plates';
import { type NodeData, to, use } from '../../engine';
import { BackButton } from '../../Public/BackButton';
import { mallet, malletGrip, malletSize } from '../art/mallet';
import { tileSlot } from '../art/marks';
import { portrait, portraitSize } from '../art/portraits';
import { SET_SIZE, ZodiacEnum } from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';

/**
 * The scene is addressed by this string because its class is imported only as a type, which leaves
 * no import at run time.
 */
const scene = 'GameScene315';
/**
 * Binds a command word to the scene's `OnClickEvent`. The same word may come from several places:
 * 'zd' from the auto button and the clock, 'mul' from the button and the open list.
 */
export const obey = (command: string) => to<GameScene315>(scene, 'OnClickEvent', command);
const bold = { bold: true } as const;
const onField = { bold: true, outline: { color: 0x5a3406, width: 8 } } as const;

/**
 * Centres the four places on the row: x is -93, -31, 31 and 93. Slots 54 wide at a step of 62
 * leave gaps of 8.
 */
const slots = Array.from({ length: SET_SIZE }, (_, i) => [(i - 1.5) * 62, 0] as const);

/**
 * Starts empty and inactive, above the tiles.
 */
const award = (name: string, x: number) =>
  text('', 40, textOn.darkNumber, { name, pos: [x, 76], active: false, style: onField });

/**
 * The slot frames are always there, while `tile0` to `tile3` start without a picture. Both use the
 * same positions, so a tile of 50 by 70 sits inside its frame of 54 by 72.
 */
export const tileRow: NodeData = {
  name: 'MjBg',
  align: { centerX: 104, bottom: 8 },
  size: [264, 84],
  children: [
    { name: 'AwardBg', size: [264, 84], sprite: { picture: glow('claim') } },
    { size: [264, 84], sprite: { picture: feltPlate('mahjong') } },
    ...slots.map((pos): NodeData => ({ pos, size: [54, 72], sprite: { picture: tileSlot() } })),
    ...slots.map((pos, i): NodeData => ({ name: `tile${i}`, pos, size: [50, 70], sprite: {} })),
    award('award', -70),
    award('multiple', 76),
  ],
};

/** The user's tools along the lower edge. */
export const bar: NodeData = {
  name: 'bar',
  align: { left: 0, right: 0, bottom: 0 },
  size: [1280, 100],
  sprite: { picture: lobbyBar() },
  children: [
    toolButton('caret-left-fill', 'felt', {
      name: 'Button_lefft',
      pos: [-322, -2],
      size: [52, 52],
      click: to<GameScene315>(scene, 'OnClickLeft'),
    }),
    {
      name: 'hammer',
      pos: [-206, -36],
      size: malletSize,
      anchor: malletGrip,
      rotation: 18,
      scale: 0.82,
      sprite: { picture: mallet(1) },
    },
    { pos: [-224, -28], size: [92, 34], sprite: { picture: stakePlate(true) } },
    text('', 24, textOn.gold, { name: 'stake', pos: [-224, -28], style: bold }),
    toolButton('caret-right-fill', 'felt', {
      name: 'Button_right',
      pos: [-126, -2],
      size: [52, 52],
      click: to<GameScene315>(scene, 'OnClickRight'),
    }),
    textButton('paper', '倍数', {
      name: 'Button_mul',
      align: { right: 196, centerY: -2 },
      size: [130, 64],
      click: obey('mul'),
    }),
    textButton('blue', '自动', {
      name: 'Button_zd',
      align: { right: 28, centerY: -2 },
      size: [150, 64],
      icon: 'lightning-fill',
      click: obey('zd'),
    }),
    {
      name: 'clock',
      align: { right: 62, bottom: 10 },
      size: [80, 80],
      active: false,
      sprite: { picture: aimClock(1, 80) },
      button: { click: obey('zd') },
      children: [text('', 34, textOn.darkNumber, { name: 'seconds', style: bold })],
    },
    text('自动中', 22, textOn.darkNumber, {
      name: 'running',
      align: { right: 69, bottom: 94 },
      active: false,
      style: { bold: true, outline: { color: 0x0b2f45, width: 4 } },
    }),
  ],
};

/** The multiple that each animal pays. A touch closes the list. */
export const multiples: NodeData = {
  name: 'MulBg',
  align: { right: 20, bottom: 112 },
  size: [620, 292],
  z: 14,
  active: false,
  sprite: { picture: panel('plain') },
  components: [use(BackButton, { click: obey('mul') })],
  children: Array.from({ length: ZodiacEnum.Zodiac_count }, (_, id): NodeData[] => {
    // Two rows of six: id 0 is at -238,76, id 5 at 237,76, and id 6 starts the lower row at
    // -238,-54.
    const [x, y] = [-238 + (id % 6) * 95, id < 6 ? 76 : -54];
    const size = [portraitSize[0] * 0.56, portraitSize[1] * 0.56] as const;
    // Portrait and label are siblings, and `flat` turns the twelve pairs into 24 direct children,
    // so a label such as `mul3` sits right under the list.
    return [
      { pos: [x, y], size, sprite: { picture: portrait(id) } },
      text('', 22, colour.red500, { name: `mul${id}`, pos: [x, y - 58], style: bold }),
    ];
  }).flat(),
};
