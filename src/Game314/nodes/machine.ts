/*
 * Puts the machine together from its painted body and the parts that move or can be clicked.
 * Places are written in the coordinates of the pavilion's picture and converted, so they can be
 * compared directly with the numbers of the drawing. Clicks go to the scene as commands.
 */
import { colour, text, textOn } from '../../art';
import { digits } from '../../art/digits';
import { checkBox } from '../../art/parts/controls';
import { broadcastStrip } from '../../art/parts/lobbyBars';
import { feltPlate } from '../../art/parts/plates';
import { DigitLabel, type NodeData, node, Toggle, use } from '../../engine';
import { lantern, lockedBox, outlet } from '../art/fittings';
import { hall } from '../art/hall';
import { machineSize, prizePavilion, signboard } from '../art/pavilion';
import { twistKnob } from '../art/twistKnob';
import { ballHall, droppingBall } from './balls';
import { says } from './header';

const bold = { bold: true } as const;
/**
 * Turns a point counted from the upper left corner into one counted from the middle with y
 * upwards: 270, 540 becomes 0, -226.
 */
const at = (x: number, y: number) => [x - machineSize[0] / 2, machineSize[1] / 2 - y] as const;
/**
 * For the signboard the middle is 270, 136, which gives 0, 178.
 */
const middleOf = ([x, y, w, h]: readonly [number, number, number, number]) => at(x + w / 2, y + h / 2);

/**
 * Starts 9 to the right of the box, whose edge is at -68 + 17 = -51. A lower opacity marks a mode
 * as locked.
 */
const modeWords = (words: string, opacity = 255) =>
  text(words, 24, '#FFF6DC', { pos: [-42, 0], anchor: [0, 0.5], opacity, style: bold });

/**
 * The empty box is always there; the mark lies exactly over it and is what the toggle shows or
 * hides. The locked modes follow below in steps of 44.
 */
const lucky: NodeData = {
  name: 'CheckBox_luckyniu',
  pos: at(128, 494),
  size: [170, 42],
  components: [use(Toggle, { isChecked: true, checkMark: node('mark'), click: says('chekLuck') })],
  children: [
    { pos: [-68, 0], size: [34, 34], sprite: { picture: checkBox(false) } },
    { name: 'mark', pos: [-68, 0], size: [34, 34], sprite: { picture: checkBox(true) } },
    modeWords('幸运扭'),
  ],
};

/** A mode that cannot be chosen. */
const locked = (name: string, words: string, y: number): NodeData => ({
  name,
  pos: at(128, y),
  children: [{ pos: [-68, 0], sprite: { picture: lockedBox() } }, modeWords(words, 170)],
});

/**
 * The looks use the same picture in its other states. The off one appears when the knob is not
 * interactable, which is how the wait for a free twist is shown.
 */
const knob: NodeData = {
  name: 'Button_niu',
  pos: at(270, 540),
  sprite: { picture: twistKnob() },
  button: {
    click: says('扭'),
    looks: { pressed: { picture: twistKnob('pressed') }, off: { picture: twistKnob('off') } },
  },
};

/** The countdown over the knob until the next free twist. */
const countdown: NodeData = {
  name: 'countdown',
  pos: at(270, 602),
  size: [190, 40],
  active: false,
  sprite: { picture: feltPlate('mahjong') },
  children: [
    { name: 'time', pos: [-42, 0], components: [use(DigitLabel, { digits: digits('purse') })] },
    text('后免费', 22, textOn.dark, { pos: [40, 0], style: bold }),
  ],
};

const [, , boardWidth, boardHeight] = signboard;
/**
 * The text hangs by its left end on the right edge of the window, at 354 / 2 = 177, so it starts
 * out of sight and the clip reveals it as it runs to the left. The window ends short of the board
 * on both sides.
 */
const news: NodeData = {
  name: 'signboard',
  pos: middleOf(signboard),
  size: [boardWidth, boardHeight],
  sprite: { picture: broadcastStrip() },
  children: [
    {
      name: 'Image_RadioBroadcast',
      pos: [17, 0],
      size: [boardWidth - 70, boardHeight],
      clip: true,
      children: [
        text('', 22, colour.red500, {
          name: 'Text_group1',
          pos: [(boardWidth - 70) / 2, 0],
          anchor: [0, 0.5],
          active: false,
          style: bold,
        }),
      ],
    },
  ],
};

/**
 * Later children lie over earlier ones. The dropping ball therefore follows the outlet at the same
 * point, and the countdown comes last, since its plate from 582 to 622 overlaps the knob, which
 * reaches down to 614.
 */
export const machine: NodeData = {
  name: 'Panel_machine',
  align: { centerX: 0, bottom: 8 },
  size: machineSize,
  sprite: { picture: prizePavilion() },
  children: [
    ballHall(middleOf(hall)),
    { pos: at(8, 124), sprite: { picture: lantern() } },
    { pos: at(532, 124), sprite: { picture: lantern() } },
    news,
    lucky,
    locked('CheckBox_bossniu', 'BOSS扭', 538),
    locked('CheckBox_tuhaoniu', '土豪扭', 582),
    knob,
    { pos: at(440, 538), sprite: { picture: outlet() } },
    droppingBall(at(440, 538)),
    countdown,
  ],
};
