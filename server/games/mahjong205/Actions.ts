/*
 * Carries out the moves of one hand by changing the `Deal` and sending the result through the
 * `GameTable`. Whether a move is allowed isn't checked here, so the caller has to know that
 * before. `discard`, `layOutSingle` and `announceAddedKong` leave a tile in `deal.offer`, and what
 * becomes of it is decided by a later call. Hands are told once per viewer, because `handFact`
 * takes the one who looks into account, and separately to the replay.
 */
import { MAH_PLAY_COUNT, PlayerAction, ULS_WUFENG } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { ComboMahFlag } from '../../../src/mahjong/melds';
import { IS_FENGMAH } from '../../../src/mahjong/tiles';
import { fill } from '../../wire/packet';
import type { GameTable } from '../TableGame';
import type { Deal } from './Deal';
import * as facts from './facts';
import { completeSets, marksOf } from './layOuts';

/** Seconds for which everybody sees a hand without winds. */
const SHOW_SECONDS = 3;

const { AT_NONE, AT_MKONG, AT_AKONG, AT_BKONG, AT_TAN1, AT_TAN2 } = PlayerAction;
const { CMF_PUNG, CMF_MKONG, CMF_AKONG, CMF_BKONG } = ComboMahFlag;

/** Moves tiles and tells everybody. The order of the messages is what clients build their pictures on. */
export class Actions {
  constructor(
    private readonly table: GameTable,
    private readonly deal: Deal,
  ) {}

  open(paysWindless: boolean) {
    const { table, deal } = this;
    const [nDice1, nDice2] = deal.dice;
    table.tell(ids.SUB_S_GAMESTART);
    table.tell(...facts.playersFact(deal));
    table.tell(ids.ASS_DICE, fill(ids.CMD_S_GameDice, { nDice1, nDice2 }));
    table.tell(...facts.bankerFact(deal));
    table.tell(...facts.baseFact(table.rules.df));
    table.tell(...facts.wallFact(deal));
    // Viewers get their own hand first; the loop below then brings them the other ones, chair by
    // chair.
    table.tellEach((viewer) => facts.handFact(deal, viewer.chair, viewer));
    for (const chair of deal.seats.keys()) {
      table.tellEach((viewer) => (viewer.chair === chair ? undefined : facts.handFact(deal, chair, viewer)));
      table.tellReplay(...facts.replayHandFact(deal, chair));
    }
    table.tell(...facts.trusteesFact(deal));
    if (paysWindless) this.showWindless();
  }

  /**
   * Takes the tiles one by one, but tells the wall and the hand only once, after the last.
   */
  draw(chair: number, isFromEnd: boolean, count = 1) {
    const { wall, seats } = this.deal;
    for (let i = 0; i < count; i++) seats[chair].hand.push(isFromEnd ? wall.takeEnd() : wall.takeFront());
    this.table.tell(...facts.wallFact(this.deal));
    this.tellHand(chair);
  }

  discard(chair: number, tile: number) {
    this.deal.seats[chair].take([tile]);
    // From here on the tile is in no hand and no row. Only `offer` holds it until `leaveDiscard`
    // or a claim finds it a place.
    this.deal.offer = { from: chair, tile, origin: 'discard' };
    this.table.tell(...facts.discardFact(this.deal.offer));
    this.tellHand(chair);
  }

  /** Nobody wanted the discard. */
  leaveDiscard(nChair: number, tile: number) {
    const { discards } = this.deal.seats[nChair];
    discards.push(tile);
    // Counted after the push, so the first discard flies to place 1. Once the row is longer than
    // `MAH_PLAY_COUNT`, the place stays at that number.
    this.tellFlight(nChair, AT_NONE, Math.min(discards.length, MAH_PLAY_COUNT));
    this.table.tell(...facts.discardsFact(this.deal, nChair));
  }

  /** The discard goes to a meld or a winner's hand, or to its row. */
  tellFlight(nChair: number, dwAction: number, nPos = 0) {
    this.table.tell(ids.ASS_PLAYING_MAH_ACTION, fill(ids.CMD_S_PlayingMahAction, { nChair, dwAction, nPos }));
  }

  /** A pung or kong of a tile that somebody else gave. */
  claimMeld(chair: number, action: PlayerAction) {
    // Needs an offer that came from a discard or a single laid-out tile, as any origin but
    // 'discard' is handled as the latter. The claimer gives two tiles for a pung or three for a
    // kong, and the offered one completes it.
    const { seats, offer } = this.deal;
    const { from, tile, origin } = offer!;
    const seat = seats[chair];
    const isKong = action === AT_MKONG;
    seat.take(Array(isKong ? 3 : 2).fill(tile));
    seat.addMeld(isKong ? CMF_MKONG : CMF_PUNG, tile, from, isKong ? 4 : 3);
    this.announce(chair, action, tile);
    // A discard was never put in its row, so it only has to fly. A laid-out tile is the last of
    // `laidOut` already and must leave it before that row is told.
    if (origin === 'discard') this.tellFlight(chair, action, seat.melds.length);
    else seats[from].laidOut.pop();
    this.table.tell(...facts.meldsFact(this.deal, chair));
    this.table.tell(...(origin === 'discard' ? facts.discardsFact : facts.laidOutFact)(this.deal, from));
    this.tellHand(chair);
  }

  /**
   * Draws no tile in return, so the hand stays short until `draw` is called.
   */
  concealedKong(chair: number, tile: number) {
    const seat = this.deal.seats[chair];
    seat.take([tile, tile, tile, tile]);
    seat.addMeld(CMF_AKONG, tile, chair, 4);
    this.announce(chair, AT_AKONG, tile);
    this.tellMelds(chair);
  }

  /** Others may take the tile before it joins its pung. */
  announceAddedKong(chair: number, tile: number) {
    // Neither the hand nor the pung changes yet; `addedKong` does that.
    this.deal.offer = { from: chair, tile, origin: 'kong' };
    this.announce(chair, AT_BKONG, tile);
  }

  addedKong(chair: number, tile: number) {
    const seat = this.deal.seats[chair];
    seat.take([tile]);
    // A meld of this tile must exist. It is changed in place, so it keeps its position and its
    // other fields.
    const pung = seat.melds.find(({ bMahs }) => bMahs[0] === tile)!;
    Object.assign(pung, { enFlag: CMF_BKONG, nCount: 4, bMahs: [tile, tile, tile, tile] });
    this.tellMelds(chair);
  }

  /**
   * As many tiles come from the end of the wall as were laid out. The hand is told only by that
   * draw, not before it.
   */
  layOutSets(chair: number, tiles: number[]) {
    const seat = this.deal.seats[chair];
    this.layOut(chair, tiles);
    seat.status |= marksOf(tiles);
    this.announce(chair, AT_TAN1, completeSets(tiles));
    this.table.tell(...facts.marksFact(this.deal));
    this.draw(chair, true, tiles.length);
  }

  /** Others may claim it. */
  layOutSingle(chair: number, tile: number) {
    this.layOut(chair, [tile]);
    this.deal.offer = { from: chair, tile, origin: 'layOut' };
    // No draw follows here that would tell the hand.
    this.tellHand(chair);
    this.announce(chair, AT_TAN2, tile);
  }

  private layOut(chair: number, tiles: number[]) {
    const seat = this.deal.seats[chair];
    seat.take(tiles);
    seat.laidOut.push(...tiles);
    this.table.tell(...facts.laidOutFact(this.deal, chair));
  }

  private announce(nChair: number, dwActionType: number, bMah: number) {
    this.table.tell(ids.ASS_ACTION_TYPE, fill(ids.CMD_S_ActionType, { nChair, dwActionType, bMah }));
  }

  private tellMelds(chair: number) {
    this.table.tell(...facts.meldsFact(this.deal, chair));
    this.tellHand(chair);
  }

  private tellHand(chair: number) {
    this.table.tellEach((viewer) => facts.handFact(this.deal, chair, viewer));
    this.table.tellReplay(...facts.replayHandFact(this.deal, chair));
  }

  private showWindless() {
    const { table, deal } = this;
    const windless = [...deal.seats.entries()].filter(([, { hand }]) => !hand.some(IS_FENGMAH));
    if (windless.length === 0) return;
    // All marks are set before the one message that tells them.
    for (const [, seat] of windless) seat.status |= ULS_WUFENG;
    table.tell(...facts.marksFact(deal));
    for (const [nChair, { hand }] of windless) {
      const values = { bMah: hand, nCount: hand.length, nChair, nSec: SHOW_SECONDS };
      table.tell(ids.ASS_WF_MAH, fill(ids.CMD_S_WFMah, values));
    }
  }
}
