/*
 * Puts the table together by handing this game's scene, cards, heads, clock, tools and panels to
 * the layout that bomb games share. The parts in `bind` are looked up by node name or path, so a
 * node that is renamed needs its new name here as well.
 */
import { toolButton } from '../art';
import { bombTable } from '../cards/bombs/table/bombTable';
import { settlementLayer } from '../cards/landlord/table/layout/resultLayers';
import { nothingBeats } from '../cards/widgets/buttons/tableTools';
import { playButtons } from '../cards/widgets/buttons/turnButtons';
import { Label, node, part, to } from '../engine';
import { audioNode } from './AudioUtilsGUANPAI.prefab';
import CardMgrGUANPAI from './CardMgrGUANPAI';
import { EndLayer } from './EndLayerGUANPAI';
import { endLayer } from './endLayerNode';
import { GameSceneGuanPai121 } from './GameSceneGuanPai121';
import { GAME_PLAYER } from './logic/GameMessageGUANPAI';
import * as nodes from './nodes';
import { Rules121Layer } from './Rules121Layer';
import { rulesLayer } from './Rules121Layer.prefab';
import { SettlementLayer } from './SettlementLayerGUANPAI';
import { BillLayer, ClockNode, HeadNodeUI, ToolbarLayer121 } from './widgets';

/**
 * Has a row for each of GAME_PLAYER players, and reaches the scene twice: as one of `panels`, and
 * by its name in `bind`.
 */
const settlement = settlementLayer({
  type: SettlementLayer,
  players: GAME_PLAYER,
  caption: 'Torvan关牌战绩：',
});

/**
 * The button of the rules only passes the word `rules121` to the scene's `OnClickEvent`. Tests tap
 * nodes such as `ButtonRules` and look up `NoOutCard` by these names.
 */
export const scene = bombTable({
  scene: GameSceneGuanPai121,
  bind: {
    m_pEndLayer: part(EndLayer, 'EndLayer'),
    m_pSettlementLayer: part(SettlementLayer, 'SettlementLayer'),
    m_pRules121Layer: part(Rules121Layer, 'Rules121Layer'),
    m_pTextBase: part(Label, 'MutipleBack/Mutiple'),
    m_pImageThree: node('three'),
  },
  cards: [CardMgrGUANPAI, nodes.cards],
  head: HeadNodeUI,
  clock: ClockNode,
  tools: ToolbarLayer121,
  offered: ['set', 'robot', 'left'],
  bill: [BillLayer, 'Torvan关牌战绩：', '解散'],
  seats: nodes.seats,
  line: 'oneRow',
  gains: nodes.gains,
  words: {},
  buttons: playButtons,
  handTools: [],
  audio: audioNode,
  felt: [nodes.base],
  corner: [
    toolButton('question-fill', 'felt', {
      name: 'ButtonRules',
      align: { right: 26, top: 84 },
      click: to<GameSceneGuanPai121>(GameSceneGuanPai121, 'OnClickEvent', 'rules121'),
    }),
  ],
  front: [nothingBeats('NoOutCard'), nodes.three],
  panels: [endLayer, settlement, rulesLayer],
});
