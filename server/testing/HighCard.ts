/*
 * Plays one hand between two chairs through the table it is given. `startHand` deals and asks
 * chair 0; a packet or the callback handed to `Turns` then leads to `play`, which shows that
 * chair's card and either asks chair 1 or settles the hand. `hands`, `shown` and `status` carry
 * the hand between these calls, and `show` rebuilds from them what a viewer may see.
 */
import type { Kind } from '../../src/base/games';
import { fill, int, record, uchar } from '../../src/base/record';
import type { GameKind, GameTable, TableGame, Viewer } from '../games/TableGame';
import { Turns } from '../games/Turns';
import type { Packet } from '../wire/packet';

export const SUB_CARD = 1;
export const SUB_PLAY = 2;
export const SUB_END = 3;
export const SUB_BILL = 4;
export const TURN_SECONDS = 10;

export class CardShown extends record(2, { chair: uchar(0), card: uchar(1) }) {}
class Snapshot extends record(4, { base: int(0) }) {}
export class Amounts extends record(8, { of: int(0, 8) }) {}

/**
 * A small game for tests that uses all that a table offers: each player has one card, and the highest wins.
 */
export const highCard = (kind: Kind = 205): GameKind => ({
  kind,
  name: '比大小',
  tip: '大牌赢小牌。',
  chairs: 2,
  open: (table) => new HighCard(table),
});

class HighCard implements TableGame {
  status = 0;
  private hands: number[] = [];
  private shown: number[] = [];
  private readonly turns = new Turns(this.table, (chair) => this.play(chair));

  constructor(private readonly table: GameTable) {}

  startHand() {
    this.status = 100;
    this.shown = [];
    // Cards run from 1 to 50: a random number of 0.5 gives 1 + 25 = 26. The draws are independent,
    // so both chairs can hold the same card.
    this.hands = [0, 1].map(() => 1 + Math.floor(this.table.random() * 50));
    this.table.tellEach((viewer) => this.handOf(viewer));
    this.turns.ask(0, TURN_SECONDS);
  }

  show(viewer: Viewer) {
    // Chair 0 plays first, so an index in `shown` is also the chair. Between hands the status is 0
    // and no messages go out.
    const messages = this.status
      ? [this.handOf(viewer), ...this.shown.map((_, chair) => this.cardOf(chair))]
      : [];
    return { snapshot: fill(Snapshot, { base: this.table.rules.df }), messages };
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub === SUB_PLAY && this.turns.isAsked(chair)) this.play(chair);
  }

  presenceChanged(chair: number) {
    this.turns.presenceChanged(chair);
  }

  bill(totals: number[]): [number, Amounts] {
    return [SUB_BILL, fill(Amounts, { of: totals })];
  }

  private play(chair: number) {
    this.turns.answered(chair);
    this.shown[chair] = this.hands[chair];
    this.table.tell(...this.cardOf(chair));
    if (chair === 0) return this.turns.ask(1, TURN_SECONDS);
    this.status = 0;
    const { stake = 1 } = this.table.rules;
    // With cards 30 and 12 and a stake of 5, chair 0 wins 5 and chair 1 loses 5; equal cards give
    // 0.
    const won = stake * Math.sign(this.hands[0] - this.hands[1]);
    this.table.endHand([won, -won], (of) => this.table.tell(SUB_END, fill(Amounts, { of })));
  }

  private handOf({ chair, seesCards }: Viewer): [number, CardShown] {
    // A hidden card is sent as 0, which no dealt card can equal.
    return [SUB_CARD, fill(CardShown, { chair, card: seesCards ? this.hands[chair] : 0 })];
  }

  private cardOf(chair: number): [number, CardShown] {
    return [SUB_PLAY, fill(CardShown, { chair, card: this.shown[chair] })];
  }
}
