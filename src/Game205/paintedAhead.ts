/*
 * Lists what is to be painted before it is needed: each tile face once, the faces that can be laid
 * out, and the nodes that show them.
 */
import { MAH_SUO_YI } from '../mahjong/tileNames';
import { IS_FENGMAH, IS_JIANMAH } from '../mahjong/tiles';
import { paintedAhead as painted } from '../mahjong/widgets/paintedAhead';
import { actionNode } from './ActionNode.prefab';
import { g_pAllMahs } from './common/GameData';
import { endLayer, largestHand, playerUI, resultRow } from './nodes';

/**
 * The wall's list may repeat a face; the set keeps the first of each, in order.
 */
const tiles = [...new Set(g_pAllMahs)];

export const paintedAhead = painted({
  tiles,
  laidOut: tiles.filter((tile) => tile === MAH_SUO_YI || IS_FENGMAH(tile) || IS_JIANMAH(tile)),
  largestHand,
  claims: actionNode,
  seat: playerUI,
  result: endLayer,
  resultRow,
});
