/*
 * Builds the controls around the pond: two round buttons on the right, a drawer of tools on the
 * left, a small delay text at the bottom and the stage panel at the top. The round buttons call
 * their own methods of the scene, while the drawer sends command words through one shared method.
 * In the stage panel, fish and warning share one place, as do slider and countdown nearly, so the
 * warning and the countdown start hidden and the component gets the nodes to switch them.
 */
import { text, toolButton } from '../../art';
import { creatureNode } from '../../art/arcade/creature';
import { aimClock } from '../../art/arcade/gauges';
import { textOn } from '../../art/colours';
import { progressBar } from '../../art/controlNodes';
import { digits } from '../../art/digits';
import type { IconName } from '../../art/iconNames';
import { feltPlate, waitPlate } from '../../art/parts/plates';
import {
  BlockInput,
  Button,
  DigitLabel,
  Label,
  type NodeData,
  node,
  ProgressBar,
  part,
  to,
  use,
} from '../../engine';
import { BackButton } from '../../Public/BackButton';
import { atlas311 } from '../art/atlas311';
import { creatureOf } from '../art/fish';
import { drawerBack, drawerTab } from '../art/tools';
import { UIZOrder } from '../common/GameDefine311';
import type { GameScene311 } from '../GameScene311';
import { StageNode } from '../StageNode';

/**
 * The scene is imported as a type only, so clicks have to name their target with a string. This
 * module therefore does not load the scene's code.
 */
const scene = 'GameScene311';
/**
 * The command goes along as the argument of the click, which lets all tools of the drawer share
 * one method.
 */
const obey = (command: string) => to<GameScene311>(scene, 'OnClickEvent', command);
const onWater = { bold: true, outline: { color: 0x0b2f45, width: 4 } } as const;

/**
 * The words are 52 below the middle, outside the picture, which reaches only 36 down. They
 * therefore carry a button of their own with the same click, so that a touch on them works, too.
 */
const roundTool = (
  name: string,
  words: string,
  picture: string,
  y: number,
  method: 'onClickAutoFire' | 'onClickAim',
  more: NodeData[] = [],
): NodeData => ({
  name,
  align: { right: 20, centerY: y },
  size: [72, 72],
  z: UIZOrder.BUTTON_Z_ORDER,
  sprite: { picture: atlas311(picture) },
  button: { click: to<GameScene311>(scene, method), looks: { pressed: { scale: 0.94 } } },
  children: [
    {
      ...text(words, 20, textOn.dark, { name: 'text', pos: [0, -52], style: onWater }),
      button: { click: to<GameScene311>(scene, method) },
    },
    ...more,
  ],
});

/** The countdown, which covers the button that started it. */
const clock: NodeData = {
  name: 'clock',
  active: false,
  size: [76, 76],
  sprite: { picture: aimClock(1, 76) },
  children: [text('', 32, textOn.darkNumber, { name: 'seconds', style: { bold: true } })],
};

/**
 * The buttons are 120 apart, which leaves room for the words of the upper one: they are at 10, and
 * the lower picture begins at -22. Only aiming has a countdown.
 */
export const fireTools = [
  roundTool('Button_Auto', '自动', 'tools_ai_1', 62, 'onClickAutoFire'),
  roundTool('Button_Aim', '瞄准', 'tools_aim_1', -58, 'onClickAim', [clock]),
];

/**
 * Node name, icon and command. The third entry is not a caption but the argument for
 * `OnClickEvent`, so it can only be changed together with that method.
 */
const drawerTools: [string, IconName, string][] = [
  ['exitBtn', 'door-open-fill', 'exit'],
  ['changeTableBtn', 'arrows-clockwise-bold', '换桌'],
  ['fishHelpBtn', 'fish-fill', '鱼介绍'],
  ['setBtn', 'gear-six-fill', '设置'],
];

/**
 * The two tabs lie on the same spot and start in opposite states, since the drawer starts closed.
 * The drawer's middle is 51.5 beyond the screen's left edge, so an offset of 73 puts the tab's
 * middle 21.5 inside it. The open tab uses a BackButton to send the closing command.
 */
const tab = (name: string, isOpen: boolean): NodeData => ({
  name,
  pos: [73, 0],
  active: !isOpen,
  sprite: { picture: drawerTab(isOpen) },
  touchMargin: 10,
  components: [isOpen ? use(BackButton, { click: obey('left') }) : use(Button, { click: obey('right') })],
});

/** The tools behind the left edge, of which only the tab can be seen. */
export const drawer: NodeData = {
  name: 'toolbar',
  align: { left: -101, centerY: 30 },
  size: [99, 300],
  z: UIZOrder.BUTTON_Z_ORDER,
  children: [
    {
      name: 'back',
      active: false,
      size: [99, 300],
      sprite: { picture: drawerBack() },
      components: [use(BlockInput)],
    },
    ...drawerTools.map(([name, icon, command], i) =>
      toolButton(icon, 'felt', {
        name,
        active: false,
        pos: [-6, 105 - i * 70],
        size: [56, 56],
        click: obey(command),
      }),
    ),
    tab('toolbarBtn', false),
    tab('toolbarBackBtn', true),
  ],
};

/**
 * The text starts empty and is centred at the lower edge, between the seats.
 */
export const delayNode: NodeData = {
  name: 'delayBackNode',
  align: { centerX: 0, bottom: 6 },
  size: [84, 30],
  z: UIZOrder.AIM_FLAG_ORDER,
  sprite: { picture: feltPlate('cards') },
  children: [text('', 20, textOn.dark, { name: 'TextDelay' })],
};

/** A number of the progress, aligned to the panel's right edge. */
const tally = (name: string, words: string, y: number): NodeData => ({
  name,
  pos: [90, y],
  anchor: [1, 0.5],
  components: [use(DigitLabel, { digits: digits('tally'), text: words })],
});

/** On narrow screens it just fits between the buttons of the upper cannons. */
export const stageNode: NodeData = {
  name: 'stage',
  align: { centerX: 0, top: 6 },
  size: [204, 98],
  z: UIZOrder.STAGE_INFO_Z_ORDER,
  active: false,
  sprite: { picture: waitPlate() },
  components: [
    use(StageNode, {
      stage_id: part(Label, 'id'),
      stage_slider: part(ProgressBar, 'slider'),
      stage_text: part(DigitLabel, 'count'),
      fishSpriteNode: node('fish'),
      warningSpriteNode: node('warning'),
      goldRoomNode: node('time'),
      timeLable: part(DigitLabel, 'time/left'),
    }),
  ],
  children: [
    text('', 22, textOn.darkNumber, { name: 'id', pos: [-90, 29], anchor: [0, 0.5], style: { bold: true } }),
    {
      name: 'time',
      active: false,
      children: [
        text('倒计时', 20, textOn.dark, { pos: [-90, -29], anchor: [0, 0.5] }),
        tally('left', '05:00', -29),
      ],
    },
    { name: 'fish', children: [creatureNode(creatureOf(1), {}, { pos: [-74, 0], scale: 0.55 })] },
    {
      name: 'warning',
      active: false,
      children: [text('首领', 18, '#FFB9A2', { pos: [-74, 0], style: { bold: true } })],
    },
    progressBar(138, { name: 'slider', pos: [21, 0] }),
    tally('count', '0/0', 29),
  ],
};
