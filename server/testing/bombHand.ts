import { fill } from '../../src/base/record';
import { SUB_S_OUT_CARDS, SUB_S_PASS } from '../../src/cards/bombs/messages';
import type { BombRecords } from '../../src/cards/bombs/records';
import { cards } from '../../src/cards/testing/notation';
import type { BombHand } from '../games/bombs/BombHand';
import { bytesOf, Packet } from '../wire/packet';
import { arcadeTable } from './arcadeTable';

/** A table of friends for one hand. The points at its end are kept in `ends`. */
export function handTable(chairs: number, rules: Record<string, number> = {}) {
  const ends: number[][] = [];
  const { table } = arcadeTable(Array<number>(chairs).fill(0), {
    rules: { js: 4, df: 1, feetype: 1, ...rules },
    isFriendTable: true,
    isAbsent: () => false,
    random: () => 0,
    tellReplay() {},
    endHand: (points) => void ends.push(points),
  });
  return { table, ends };
}

/** Plays cards in the order of the turns: "9d,,Jd". An empty play is a pass. */
export function layCards(hand: BombHand, { struct_out_cards }: BombRecords, plays: string) {
  for (const text of plays.split(',')) {
    const _byte_out_cards = cards(text);
    const play = fill(struct_out_cards, { _byte_out_cards, _int_out_cards_count: _byte_out_cards.length });
    hand.receive(hand.turn.chair, new Packet(0, text ? SUB_S_OUT_CARDS : SUB_S_PASS, bytesOf(play)));
  }
}
