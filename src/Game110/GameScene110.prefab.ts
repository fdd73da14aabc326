/*
 * Assembles the table for two by handing this game's classes, captions and extra nodes to the
 * shared landlord layout. The `seeking` rows and `Calling` meet by name: the button names match
 * its `answers`, the fourth entries its `obeys` keys.
 */
import { landlordScene } from '../cards/landlord/table/layout/landlordScene';
import { node } from '../engine';
import { audioNode } from './AudioUtils110.prefab';
import CardMgr110 from './CardMgr110';
import ERDDZScene from './ERDDZScene';
import { batteryNode, felt, markRing, otherCards } from './nodes';
import { ClockNode, EndLayer, HeadNodeUI, SettlementLayer, ToolbarLayer106 } from './widgets';

/**
 * `OtherHand` and `FreeHand` are made in `otherCards` and `GameInfo` in `felt`, so a new name
 * there must be repeated here.
 */
export const scene = landlordScene({
  scene: ERDDZScene,
  cards: CardMgr110,
  head: HeadNodeUI,
  clock: ClockNode,
  tools: ToolbarLayer106,
  settlement: SettlementLayer,
  end: EndLayer,
  sides: ['facing', 'own'],
  cardsLook: {
    marks: [markRing],
    beside: otherCards,
    bind: {
      otherHandNode: node('OtherHand'),
      freeHandNode: node('FreeHand'),
      dipaiNode: node('../GameInfo/cards'),
    },
  },
  words: { jiao: '叫地主', bujiao: '不叫', qiang: '抢地主', buqiang: '不抢' },
  seeking: [
    ['BtnBuJiao', '不叫', 'paper', 'bujiao'],
    ['BtnJiao', '叫地主', 'gold', 'jiao', 176],
    ['BtnBuQiang', '不抢', 'paper', 'buqiang'],
    ['BtnQiang', '抢地主', 'gold', 'qiang', 176],
  ],
  caption: '二人斗地主战绩：',
  audio: audioNode,
  more: felt,
  besideTime: [batteryNode],
});
