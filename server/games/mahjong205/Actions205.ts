/*
 * Adds to the shared `Actions` the opening messages, the laying out of tiles in sets or singly,
 * and missions that are checked when a seat changes. The deal is changed before it is told, since
 * calls such as `facts.marks()` are given no values of their own. A single laid-out tile becomes
 * the deal's offer, and when somebody claims it, `tellClaim` removes it from the giver's row.
 */
import { fill } from '../../../src/base/record';
import { PlayerAction, ULS_WUFENG } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { IS_FENGMAH } from '../../../src/mahjong/tiles';
import { Actions } from '../mahjong/Actions';
import type { Offer } from '../mahjong/Deal';
import type { Deal205 } from './Deal205';
import type { Facts205 } from './Facts205';
import { completeSets, marksOf } from './layOuts';
import { Missions } from './Missions';

/** Seconds for which the clients show a hand that was dealt no wind. */
const SHOW_SECONDS = 3;

const { AT_TAN1, AT_TAN2 } = PlayerAction;

export class Actions205 extends Actions<Deal205, Facts205> {
  /**
   * Fields of a subclass are set after the base constructor has run, so `this.table` can be used
   * here.
   */
  readonly missions = new Missions(this.table);

  open(paysWindless: boolean) {
    const { table, deal, facts } = this;
    const [nDice1, nDice2] = deal.dice;
    table.tell(ids.SUB_S_GAMESTART);
    table.tell(...facts.players());
    table.tell(ids.ASS_DICE, fill(ids.CMD_S_GameDice, { nDice1, nDice2 }));
    table.tell(...facts.banker());
    table.tell(...facts.basePoint());
    table.tell(...facts.wall());
    this.tellHands();
    table.tell(...facts.trustees());
    for (const fact of this.missions.facts(true)) table.tell(...fact);
    if (paysWindless) this.showWindless();
  }

  layOutSets(chair: number, tiles: number[]) {
    const seat = this.deal.seats[chair];
    this.layOut(chair, tiles);
    seat.status |= marksOf(tiles);
    this.announce(chair, AT_TAN1, completeSets(tiles));
    this.table.tell(...this.facts.marks());
    // Stands between the marks and the draw, so the check sees the new marks but none of the
    // replacement tiles.
    this.missions.check(chair, seat);
    this.draw(chair, true, tiles.length);
  }

  override concealedKong(chair: number, tile: number) {
    // Goes first, so that the missions are checked on the seat as it is after the kong.
    super.concealedKong(chair, tile);
    this.missions.check(chair, this.deal.seats[chair]);
  }

  /** Lays out a single tile, which other players may claim. */
  layOutSingle(chair: number, tile: number) {
    this.layOut(chair, [tile]);
    this.deal.offer = { from: chair, tile, origin: 'layOut' };
    this.tellHand(chair);
    this.announce(chair, AT_TAN2, tile);
  }

  protected override tellClaim(chair: number, { from, origin }: Offer) {
    // `layOut` added the offered tile last, so `pop` removes just that one. Done later, the row
    // told below would still show it.
    if (origin === 'layOut') this.deal.seats[from].laidOut.pop();
    this.table.tell(...this.facts.melds(chair));
    this.table.tell(...(origin === 'layOut' ? this.facts.laidOut(from) : this.facts.discards(from)));
  }

  private layOut(chair: number, tiles: number[]) {
    const seat = this.deal.seats[chair];
    seat.take(tiles);
    seat.laidOut.push(...tiles);
    this.table.tell(...this.facts.laidOut(chair));
  }

  /**
   * Sends nothing if each hand has a wind. Otherwise the marks of all such seats go out in one
   * message, and then their whole hands follow, one message each, to the entire table.
   */
  private showWindless() {
    const { table, deal } = this;
    const windless = [...deal.seats.entries()].filter(([, { hand }]) => !hand.some(IS_FENGMAH));
    if (windless.length === 0) return;
    for (const [, seat] of windless) seat.status |= ULS_WUFENG;
    table.tell(...this.facts.marks());
    for (const [nChair, { hand }] of windless) {
      const values = { bMah: hand, nCount: hand.length, nChair, nSec: SHOW_SECONDS };
      table.tell(ids.ASS_WF_MAH, fill(ids.CMD_S_WFMah, values));
    }
  }
}
