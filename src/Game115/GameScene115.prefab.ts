/*
 * Assembles the scene of this table by giving the shared `bombTable` the classes, nodes, seats and
 * words of this game. The card manager, the result layer and the audio node meet here.
 */
import { bombTable } from '../cards/bombs/table/bombTable';
import { playButtons } from '../cards/widgets/buttons/turnButtons';
import { node, part } from '../engine';
import { audioNode } from './AudioUtils115.prefab';
import { CardMgr115 } from './CardMgr115';
import { EndLayer } from './EndLayer115';
import { endLayer } from './endLayerNode';
import { GameScene115 } from './GameScene115';
import * as nodes from './nodes';
import { BillLayer, ClockNode, HeadNodeUI, InfoNode, ToolbarLayer } from './widgets';

/**
 * The animation nodes are bound by the names in `nodes.bombs`, the same list that `front`
 * contains, so each entry needs a name. Without a pass button, a pass goes out by the hint button
 * or automatically.
 */
export const scene = bombTable({
  scene: GameScene115,
  bind: {
    m_pEndLayer: part(EndLayer, 'EndLayer'),
    m_pInfoNode: part(InfoNode, 'InfoNode'),
    m_pAniNode: nodes.bombs.map(({ name }) => node(name!)),
    m_pTextScoreAni: node('caught'),
  },
  cards: [CardMgr115, nodes.cards],
  head: HeadNodeUI,
  clock: ClockNode,
  tools: ToolbarLayer,
  offered: ['set', 'robot', 'left'],
  bill: [BillLayer, 'Torvan过炸战绩：', '解散'],
  billed: 4,
  seats: nodes.seats,
  line: 'piles',
  gains: nodes.gains,
  words: { BuChu: '过牌' },
  // There is no button to pass.
  buttons: playButtons.filter(([name]) => name !== 'pass'),
  handTools: [['ButtonSort', '理牌', 'sort', 362, 246]],
  audio: audioNode,
  front: [nodes.info, ...nodes.bombs, nodes.caught],
  panels: [endLayer],
});
