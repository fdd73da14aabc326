import { fill, set } from '../../../src/base/record';
import { ComboMahFlag } from '../../../src/mahjong/melds';
import { CMD_S_PlayingMahAction } from '../../../src/mahjong/messages';
import { ASS_ACTION_TYPE, ASS_PLAYING_MAH_ACTION } from '../../../src/mahjong/subIds';
import type { GameTable } from '../TableGame';
import type { Deal, Offer } from './Deal';
import type { Facts } from './Facts';

const { CMF_PUNG, CMF_MKONG, CMF_AKONG, CMF_BKONG } = ComboMahFlag;
/** Clients have places for so many discards of a player. */
const DISCARD_PLACES = 30;

/** Moves tiles, and tells the players about it. Clients rely on the order of the messages. */
export class Actions<D extends Deal = Deal, F extends Facts<D> = Facts<D>> {
  constructor(
    readonly table: GameTable,
    readonly deal: D,
    readonly facts: F,
  ) {}

  /** Draws tiles. The hand is sorted before each, so that only the last one stands apart at the end. */
  draw(chair: number, isFromEnd: boolean, count = 1) {
    const { wall, seats } = this.deal;
    for (let i = 0; i < count; i++) {
      seats[chair].sort();
      seats[chair].hand.push(isFromEnd ? wall.takeEnd() : wall.takeFront());
    }
    this.table.tell(...this.facts.wall());
    this.tellHand(chair);
  }

  discard(chair: number, tile: number) {
    this.deal.seats[chair].take([tile]);
    this.deal.offer = { from: chair, tile, origin: 'discard' };
    this.table.tell(...this.facts.discard(this.deal.offer));
    this.tellHand(chair);
  }

  /** No player has claimed the discard: it joins the row before its player. */
  leaveDiscard(nChair: number, tile: number) {
    const { discards } = this.deal.seats[nChair];
    discards.push(tile);
    this.deal.lastDiscarder = nChair;
    this.tellFlight(nChair, this.bits.AT_NONE, Math.min(discards.length, DISCARD_PLACES));
    this.table.tell(...this.facts.discards(nChair));
  }

  /** Lets the clients move the discard to a meld, to the winner's hand, or to its row. */
  tellFlight(nChair: number, dwAction: number, nPos = 0) {
    this.table.tell(ASS_PLAYING_MAH_ACTION, fill(CMD_S_PlayingMahAction, { nChair, dwAction, nPos }));
  }

  /** Makes a pung or kong with another player's tile. */
  claimMeld(chair: number, action: number) {
    const offer = this.deal.offer!;
    const seat = this.deal.seats[chair];
    const isKong = action === this.bits.AT_MKONG;
    seat.take(Array(isKong ? 3 : 2).fill(offer.tile));
    seat.addMeld(isKong ? CMF_MKONG : CMF_PUNG, offer.tile, offer.from, isKong ? 4 : 3);
    this.announce(chair, action, offer.tile);
    if (offer.origin === 'discard') this.tellFlight(chair, action, seat.melds.length);
    this.tellClaim(chair, offer);
    this.tellHand(chair);
  }

  concealedKong(chair: number, tile: number) {
    const seat = this.deal.seats[chair];
    seat.take([tile, tile, tile, tile]);
    seat.addMeld(CMF_AKONG, tile, chair, 4);
    this.announce(chair, this.bits.AT_AKONG, tile);
    this.tellMelds(chair);
  }

  /** Shows the fourth tile before it joins its pung, because other players may win with it. */
  announceAddedKong(chair: number, tile: number) {
    this.deal.offer = { from: chair, tile, origin: 'kong' };
    this.table.tell(...this.facts.discard(this.deal.offer));
    this.announce(chair, this.bits.AT_BKONG, tile);
  }

  addedKong(chair: number, tile: number) {
    const seat = this.deal.seats[chair];
    seat.take([tile]);
    const place = seat.melds.findIndex(({ bMahs }) => bMahs[0] === tile);
    set(seat.melds[place], { enFlag: CMF_BKONG, nCount: 4, bMahs: [tile, tile, tile, tile] });
    this.tellFlight(chair, this.bits.AT_MKONG, 1 + place);
    this.tellMelds(chair);
  }

  /** Sends each viewer first their own hand, then the others. */
  tellHands() {
    const { table, deal, facts } = this;
    table.tellEach((viewer) => facts.hand(viewer.chair, viewer));
    for (const chair of deal.seats.keys()) {
      table.tellEach((viewer) => (viewer.chair === chair ? undefined : facts.hand(chair, viewer)));
      table.tellReplay(...facts.replayHand(chair));
    }
  }

  tellHand(chair: number) {
    this.table.tellEach((viewer) => this.facts.hand(chair, viewer));
    this.table.tellReplay(...this.facts.replayHand(chair));
  }

  /** The claimed tile leaves the discards, and lies in the new meld. */
  protected tellClaim(chair: number, { from }: Offer) {
    this.table.tell(...this.facts.discards(from));
    this.table.tell(...this.facts.melds(chair));
  }

  protected announce(nChair: number, dwActionType: number, bMah: number) {
    const { CMD_S_ActionType } = this.deal.kind.messages;
    this.table.tell(ASS_ACTION_TYPE, fill(CMD_S_ActionType, { nChair, dwActionType, bMah }));
  }

  protected get bits() {
    return this.deal.kind.actions;
  }

  private tellMelds(chair: number) {
    this.table.tell(...this.facts.melds(chair));
    this.tellHand(chair);
  }
}
