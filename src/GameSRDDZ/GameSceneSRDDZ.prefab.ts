/*
 * Describes the game's scene by handing its own classes, words and sound node to the shared
 * landlord layout, which builds the rest.
 */
import { landlordScene } from '../cards/landlord/table/layout/landlordScene';
import { audioNode } from './AudioUtilsSRDDZ.prefab';
import { SRDDZScene } from './SRDDZScene';
import { CardMgrSRDDZ, ClockNode, EndLayer, HeadNodeUI, SettlementLayer, ToolbarLayer106 } from './widgets';

/**
 * The buttons and the words cover the same choices: no bid, one to three points, and doubling or
 * not. A new choice needs an entry in both.
 */
export const scene = landlordScene({
  scene: SRDDZScene,
  cards: CardMgrSRDDZ,
  head: HeadNodeUI,
  clock: ClockNode,
  tools: ToolbarLayer106,
  settlement: SettlementLayer,
  end: EndLayer,
  sides: ['right', 'own', 'left'],
  hasMultiple: true,
  words: { fen1: '1分', fen2: '2分', fen3: '3分', bujiao: '不叫', jiabei: '加倍', bujiabei: '不加倍' },
  seeking: [
    ['BtnBuJiao', '不叫', 'paper', 'bujiao'],
    ['BtnFen1', '1分', 'gold', 'yifen'],
    ['BtnFen2', '2分', 'gold', 'erfen'],
    ['BtnFen3', '3分', 'gold', 'sanfen'],
    ['BtnBuJiaBei', '不加倍', 'paper', 'bujiabei', 176],
    ['BtnJiaBei', '加倍', 'gold', 'jiabei', 176],
  ],
  caption: '三人斗地主战绩：',
  audio: audioNode,
});
