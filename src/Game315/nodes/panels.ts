/*
 * Describes the panel for choosing the animals of the auto mode, the help panel and the folding
 * toolbar. The buttons of the first go to its own layer as command words, while the tools send
 * theirs to the scene through `obey`. The layer components receive their nodes by name or path
 * from here.
 */
import { text, textButton, titledPanel, toolButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { checkBox } from '../../art/parts/controls';
import { listRow } from '../../art/parts/rows';
import { type NodeData, node, part, Toggle, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { portrait, portraitSize } from '../art/portraits';
import { ZodiacEnum } from '../common/GameMessage315';
import { AutoCollectionLayer, HelpLayer315, ToolbarLayer315 } from '../widgets';
import { obey } from './bar';

/**
 * Used both for the boxes and for the list of toggles, so that a toggle's index is the id of its
 * animal.
 */
const ids = Array.from({ length: ZodiacEnum.Zodiac_count }, (_, id) => id);
/**
 * Commands of this panel go to `AutoCollectionLayer`, not to the scene as with `obey`.
 */
const click = (command: string) => to(AutoCollectionLayer, 'onClickEvent', command);

/**
 * The empty check box stays in place and `on`, the toggle's mark, lies exactly over it. Six boxes
 * make a row: id 7 comes to -210,-40.
 */
const box = (id: number): NodeData => ({
  name: `box${id}`,
  pos: [-350 + (id % 6) * 140, id < 6 ? 128 : -40],
  size: [130, 158],
  z: id,
  sprite: { picture: listRow() },
  components: [use(Toggle, { checkMark: node('on'), looks: { checked: { picture: listRow('gold') } } })],
  children: [
    { size: [portraitSize[0] * 0.84, portraitSize[1] * 0.84], sprite: { picture: portrait(id) } },
    { pos: [44, -58], size: [34, 34], sprite: { picture: checkBox(false) } },
    { name: 'on', pos: [44, -58], size: [34, 34], sprite: { picture: checkBox(true) } },
  ],
});

/**
 * The paths of the toggles follow the names `panel`, `boxes` and `box0` to `box11`, so renaming
 * one of them breaks the link.
 */
export const autoCollection = popup(
  'AutoCollectionLayer',
  titledPanel('自动打', {
    name: 'panel',
    align: { centerX: 0, centerY: 0 },
    size: [900, 560],
    close: click('Close'),
    children: [
      { name: 'boxes', children: ids.map(box) },
      text('注:手动打取消自动', 22, colour.ink700, { pos: [-412, -214], anchor: [0, 0.5] }),
      textButton('paper', '重置', { pos: [110, -214], size: [180, 72], click: click('Reset') }),
      textButton('gold', '确定', { pos: [315, -214], size: [200, 72], click: click('Sure') }),
    ],
  }),
  [use(AutoCollectionLayer, { m_pCheckBoxAni: ids.map((id) => part(Toggle, `panel/boxes/box${id}`)) })],
);

/**
 * Joined with line breaks, so that a rule starts on its own line even when the text wraps at 720.
 */
const rules = [
  '点动物就用锤子打它，每次花费锤子上标出的金币。',
  '打中的动物按倍数付金币，倍数见“倍数”。',
  '有时会打出一张牌，每把锤子凑满四张就有机会中奖。',
  '“自动”会替您打选中的动物，手动打取消自动。',
].join('\n');

export const help = popup(
  'HelpLayer315',
  titledPanel('帮助', {
    name: 'panel',
    align: { centerX: 0, centerY: 0 },
    size: [820, 360],
    close: to(HelpLayer315, 'close'),
    children: [
      text(rules, 26, textOn.paper, {
        size: [720, 0],
        pos: [0, -10],
        style: { overflow: 'wrap', align: 'left', lineHeight: 42 },
      }),
    ],
  }),
  [use(HelpLayer315)],
);

/**
 * Command, icon and caption. The command is also the name of the button's node.
 */
const tools: [string, IconName, string][] = [
  ['set', 'gear-six-fill', '设置'],
  ['help', 'question-bold', '帮助'],
  ['ChangeTable', 'arrows-clockwise-bold', '换桌'],
  ['left', 'door-open-fill', '离开'],
];

/**
 * The arrow stands at x -372, the same value as `places.open`, so the toolbar is laid out in its
 * open state and both numbers have to move together. The tools run leftwards from -44 to -290, and
 * a fifth at -372 would land on the arrow.
 */
export const toolbar: NodeData = {
  name: 'ToolbarLayer',
  align: { right: 24, top: 0 },
  size: [0, 0],
  z: 13,
  components: [
    use(ToolbarLayer315, {
      tools: node('tools'),
      arrow: node('arrow'),
      places: { open: -372, folded: -20 },
    }),
  ],
  children: [
    {
      name: 'tools',
      children: tools.map(([command, icon, words], i) =>
        toolButton(icon, 'silk', {
          name: command,
          pos: [-44 - i * 82, -35],
          size: [50, 50],
          words,
          click: obey(command),
        }),
      ),
    },
    toolButton('caret-right-fill', 'silk', {
      name: 'arrow',
      pos: [-372, -35],
      size: [40, 40],
      click: to(ToolbarLayer315, 'onClickArrow'),
    }),
  ],
};
