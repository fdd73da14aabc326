/*
 * Runs one hand as a cycle of turns and offers. A turn gives one player a power; a discard, an
 * added kong or a single tile laid out then becomes an offer to the others, and their answers are
 * collected until it is decided who gets the tile. From there the hand goes on with a meld, a draw
 * or the end. The offer in the deal, the open claims and the current turn are the shared state,
 * and each step must set or clear them before the next power goes out.
 */
import { PlayerAction } from '../../../src/Game205/common/GameData';
import {
  ASS_ACTION,
  ASS_PLAYING_MAH,
  ASS_TAN_MAH,
  ASS_TUOGUAN,
  CMD_C_Action,
  CMD_C_PlayingMah,
  CMD_C_TuoGuan,
  CMD_TanMah,
} from '../../../src/Game205/common/GameMessage';
import type { Packet } from '../../wire/packet';
import { Claims } from '../mahjong/Claims';
import type { GameTable } from '../TableGame';
import { Actions } from './Actions';
import type { Deal } from './Deal';
import { isLayOut } from './layOuts';
import { claims, ownTurn, type Turn } from './offers';
import { Powers } from './Powers';

const TURN_SECONDS = 15;
const CLAIM_SECONDS = 10;

const { AT_NONE, AT_MKONG, AT_AKONG, AT_BKONG, AT_HU, AT_TAN1, AT_TAN2 } = PlayerAction;

/** The course of one hand until somebody wins or the wall is empty: whose turn it is, and who gets a tile. */
export class Round {
  /**
   * Moves that Powers chooses for a player enter through move directly, past the trustee check in
   * receive, which would drop them.
   */
  readonly powers = new Powers(this.table, this.deal, (chair, packet) => this.move(chair, packet));
  private readonly actions = new Actions(this.table, this.deal);
  private turn: Turn = { hasDrawn: true };
  /**
   * Set only while an offer is open; move uses it to tell an answer from an action on the own
   * turn.
   */
  private claims?: Claims<PlayerAction>;

  constructor(
    private readonly table: GameTable,
    readonly deal: Deal,
    /** Without a winner the wall is empty. */
    private readonly onEnd: (winner?: number, isAfterKong?: boolean) => void,
  ) {}

  start(paysWindless: boolean) {
    this.actions.open(paysWindless);
    this.giveTurn(this.deal.banker, { hasDrawn: true });
  }

  /**
   * A trustee's seat can still send the request to take over again, but its other packets are
   * dropped, as the server plays there.
   */
  receive(chair: number, packet: Packet) {
    if (packet.sub === ASS_TUOGUAN) {
      this.powers.setTrustee(chair, packet.read(CMD_C_TuoGuan).bTuoGuan !== 0);
    } else if (!this.deal.seats[chair].isTrustee) this.move(chair, packet);
  }

  /** From a player, or from whoever plays in the player's place. What is not offered does not happen. */
  private move(chair: number, packet: Packet) {
    // A packet that arrives after the power was used or withdrawn ends here.
    const power = this.powers.of(chair);
    if (!power) return;
    if (packet.sub === ASS_PLAYING_MAH) this.discard(chair, packet.read(CMD_C_PlayingMah).bMah);
    if (packet.sub === ASS_TAN_MAH) this.layOutSets(chair, packet.read(CMD_TanMah));
    if (packet.sub !== ASS_ACTION) return;
    const { dwAction, bMah } = packet.read(CMD_C_Action);
    if (this.claims) this.answer(chair, dwAction);
    else if (power.dwActionType & dwAction) this.act(chair, dwAction, bMah);
  }

  private discard(chair: number, tile: number) {
    if (!this.powers.of(chair)?.bCanPlay || !this.deal.seats[chair].holds([tile])) return;
    this.powers.use(chair);
    this.actions.discard(chair, tile);
    this.offer();
  }

  private act(chair: number, action: PlayerAction, tile: number) {
    const { bKong, nKong, bTing, nTing } = this.powers.of(chair)!;
    // The list of kongs does not say which kind each one is; the copies in hand do: four for a
    // concealed kong, one for a tile added to a meld.
    const isKong = bKong.slice(0, nKong).includes(tile);
    const copies = this.deal.seats[chair].count(tile);
    if (action === AT_HU) this.win(chair);
    else if (action === AT_AKONG && isKong && copies === 4) {
      this.powers.use(chair);
      this.actions.concealedKong(chair, tile);
      this.draw(chair, { hasDrawn: true, isAfterKong: true });
    } else if (action === AT_BKONG && isKong && copies === 1) {
      this.powers.use(chair);
      this.actions.announceAddedKong(chair, tile);
      // Unlike a concealed kong, an added one is first offered to the others. keepTile completes
      // it and draws if nobody takes the tile.
      this.offer();
    } else if (action === AT_TAN2 && bTing.slice(0, nTing).includes(tile)) {
      this.powers.use(chair);
      this.actions.layOutSingle(chair, tile);
      this.offer();
    }
  }

  /** Whoever lays out nothing, or what does not belong together, is asked again for the rest of the turn. */
  private layOutSets(chair: number, { nChair, nCount, bMah }: CMD_TanMah) {
    const power = this.powers.of(chair)!;
    if (!(power.dwActionType & AT_TAN1) || nChair !== chair || nCount > power.nTing) return;
    const tiles = bMah.slice(0, nCount);
    if (tiles.length > 0 && this.deal.seats[chair].holds(tiles) && isLayOut(tiles)) {
      this.powers.use(chair);
      this.actions.layOutSets(chair, tiles);
      this.giveTurn(chair, { hasDrawn: true });
    } else {
      // Only an empty choice counts as declining; a wrong one resets the mark. It lasts until
      // giveTurn brings a new turn object.
      this.turn.keepsSets = tiles.length === 0;
      this.powers.give(chair, ownTurn(this.deal, chair, this.turn));
    }
  }

  /** Asks everybody who could use the tile. */
  private offer() {
    const { deal } = this;
    const offer = deal.offer!;
    const offers = deal
      .others(offer.from)
      .map((chair) => ({ chair, power: claims(deal, chair, offer) }))
      .filter(({ power }) => power.dwActionType !== AT_NONE);
    // The claims must exist before the powers go out, or move would take an answer for an action
    // on the own turn.
    this.claims = new Claims(offers.map(({ chair, power }) => [chair, this.rank(chair, power.dwActionType)]));
    for (const { chair, power } of offers) this.powers.give(chair, power, CLAIM_SECONDS);
    // With nobody asked no answer will come, so the decision has to be tried here as well.
    this.decide();
  }

  private answer(chair: number, action: PlayerAction) {
    // A single action has one bit: 4 & 3 is 0, but 6 & 5 is 4, so a mix of two is refused. Zero
    // would pass this test too, but is handled first as a pass.
    const isSingle = (action & (action - 1)) === 0;
    if (action === AT_NONE) this.claims!.pass(chair);
    else if (isSingle && this.powers.of(chair)!.dwActionType & action) {
      this.claims!.claim(chair, action, this.rank(chair, action));
    } else return;
    // Using the power deletes it, so this has to follow the check against it above.
    this.powers.use(chair);
    this.decide();
  }

  /** A win comes before a meld, and of two wins the next in turn. */
  private rank(chair: number, actions: number) {
    // With four seats a win ranks 0, 1 or 2 by place after the offering player, and anything else
    // ranks 4, behind every win.
    return actions & AT_HU ? this.deal.others(this.deal.offer!.from).indexOf(chair) : this.deal.seats.length;
  }

  private decide() {
    const { claims } = this;
    if (!claims?.isDecided) return;
    // Cleared before play goes on, since the next turn's actions would otherwise be taken for
    // answers.
    this.claims = undefined;
    for (const chair of claims.undecided) this.powers.withdraw(chair);
    if (claims.winner) this.giveTile(claims.winner.chair, claims.winner.action);
    else this.keepTile();
  }

  private giveTile(chair: number, action: PlayerAction) {
    // The offer stays in place here, because win still reads its origin.
    if (action === AT_HU) return this.win(chair);
    this.actions.claimMeld(chair, action);
    // claimMeld is not passed the tile, so the offer may go only after that call.
    this.deal.offer = undefined;
    if (action === AT_MKONG) this.draw(chair, { hasDrawn: true, isAfterKong: true });
    else this.giveTurn(chair, { hasDrawn: false });
  }

  /** Nobody wanted it. */
  private keepTile() {
    const { from, tile, origin } = this.deal.offer!;
    this.deal.offer = undefined;
    if (origin === 'discard') {
      this.actions.leaveDiscard(from, tile);
      return this.draw(this.deal.next(from), { hasDrawn: true });
    }
    if (origin === 'kong') this.actions.addedKong(from, tile);
    // The replacement for a tile laid out also comes from the end of the wall, but does not count
    // as drawn after a kong.
    this.draw(from, { hasDrawn: true, isAfterKong: origin === 'kong' }, true);
  }

  private draw(chair: number, turn: Turn, isFromEnd = turn.isAfterKong === true) {
    // An empty wall ends the hand without a winner, also when the draw would have followed a kong.
    if (this.deal.wall.left === 0) return this.end();
    this.actions.draw(chair, isFromEnd);
    this.giveTurn(chair, turn);
  }

  private giveTurn(chair: number, turn: Turn) {
    this.turn = turn;
    this.powers.give(chair, ownTurn(this.deal, chair, turn), TURN_SECONDS);
  }

  private win(chair: number) {
    if (this.deal.offer?.origin === 'discard') this.actions.tellFlight(chair, AT_HU);
    this.end(chair);
  }

  private end(winner?: number) {
    this.powers.clear();
    // For a claimed tile this is still the turn of the player who offered it, as no new turn has
    // been given since.
    this.onEnd(winner, this.turn.isAfterKong);
  }
}
