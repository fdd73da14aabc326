/*
 * Builds the help page as a popup panel with a grid of fish cells on the left and three boss cells
 * on the right. Names and creatures are filled in here, while the multiples and boss texts stay
 * empty and their labels are handed to the component. It gets them by path, so a renamed cell or
 * label must be renamed in its path, too.
 */
import { text, titledPanel } from '../../art';
import { creatureNode } from '../../art/arcade/creature';
import { colour, textOn } from '../../art/colours';
import { listRow } from '../../art/parts/rows';
import { Button, Label, type NodeData, node, part, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { popup } from '../../Public/popupNodes';
import { creatureOf } from '../art/fish';
import { FishType } from '../common/GameDefine311';
import { FishHelp } from '../widgets';

const bold = { bold: true } as const;

/** A fish as large as its cell allows. */
const shown = (kind: number, width: number, height: number, pos: readonly [number, number]) => {
  const { length, field } = creatureOf(kind);
  // The height follows from the proportions of the field: a length of 200 on a field of 100 by 50
  // gives 100.
  const tall = (length * field[1]) / field[0];
  // The tighter side decides: 200 by 100 in a cell of 88 by 62 gives 0.44. The 1 keeps small fish
  // from being enlarged.
  return creatureNode(creatureOf(kind), {}, { pos, scale: Math.min(1, width / length, height / tall) });
};

/**
 * Eight cells make a row. The ninth, with i = 8, is back at x = -525 and one row lower, at y = 54.
 */
const cells = Array.from({ length: FishType.FT_GOLD_SHUANGJI_SHARK }, (_, i): NodeData => {
  // Kinds count from 1, the index from 0.
  const kind = i + 1;
  return {
    name: `fish${kind}`,
    pos: [-525 + (i % 8) * 108, 196 - Math.floor(i / 8) * 142],
    size: [102, 136],
    sprite: { picture: listRow() },
    children: [
      shown(kind, 88, 62, [0, 28]),
      text(creatureOf(kind).name, 20, textOn.paper, { pos: [0, -20] }),
      text('', 22, colour.red500, { name: `number_handbook_${kind}`, pos: [0, -48], style: bold }),
    ],
  };
});

const bosses = [FishType.FT_BLOOD_ZHANGYU, FishType.FT_BLOOD_SHARK, FishType.FT_BOSS_JINCHAN].map(
  (kind, i): NodeData => ({
    name: `boss${i + 1}`,
    pos: [440, 172 - i * 190],
    size: [284, 182],
    sprite: { picture: listRow('gold') },
    children: [
      shown(kind, 150, 140, [-62, 0]),
      text(creatureOf(kind).name, 24, textOn.paper, { pos: [72, 36], style: bold }),
      text('', 20, colour.red500, { name: 'text', pos: [72, -18], style: { ...bold, lineHeight: 32 } }),
    ],
  }),
);

const panel = titledPanel('鱼介绍', {
  name: 'panel',
  align: { centerX: 0, centerY: -8 },
  size: [1216, 652],
  ground: 'plain',
  close: to(FishHelp, 'init'),
  children: [...cells, ...bosses],
});

const handbook = popup('handbook', panel, [], { back: [part(Button, 'panel/close')] });

/**
 * `multiples` keeps the order of the cells, so the label of a kind is at index kind - 1.
 */
export const fishHelp: NodeData = {
  name: 'fishHelp',
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  z: Z_ORDER.panel,
  components: [
    use(FishHelp, {
      fishHelpNode: node('handbook'),
      text1: part(Label, 'handbook/panel/boss1/text'),
      text2: part(Label, 'handbook/panel/boss2/text'),
      text3: part(Label, 'handbook/panel/boss3/text'),
      multiples: cells.map(({ name }, i) => part(Label, `handbook/panel/${name}/number_handbook_${i + 1}`)),
    }),
  ],
  children: [handbook],
};
