import { CMD_C_Action, CMD_C_PlayingMah, CMD_C_TuoGuan } from '../../../src/mahjong/messages';
import { ASS_ACTION, ASS_PLAYING_MAH, ASS_TUOGUAN } from '../../../src/mahjong/subIds';
import type { Packet } from '../../wire/packet';
import type { Viewer } from '../TableGame';
import type { Actions } from './Actions';
import { chooseMove, type Move, type Situation } from './brain';
import { Claims } from './Claims';
import type { Power } from './MahjongKind';
import { claims, ownTurn, type Turn } from './offers';
import { Powers } from './Powers';

const TURN_SECONDS = 15;
const CLAIM_SECONDS = 10;

/** The end of a hand. Without a winner the wall is empty. */
export interface Ending {
  winner?: number;
  isAfterKong?: boolean;
}

/** The course of one hand until a player wins or the wall is empty. */
export class Round<A extends Actions = Actions> {
  readonly deal: A['deal'] = this.actions.deal;
  readonly powers = new Powers(
    this.actions,
    (situation, power) => this.chooseMove(situation, power),
    (chair, packet) => this.move(chair, packet),
  );
  protected turn: Turn = { hasDrawn: true };
  private claims?: Claims<number>;

  constructor(
    readonly actions: A,
    private readonly onEnd: (ending: Ending) => void,
  ) {}

  /** Starts the play, once the tiles are dealt. The banker begins. */
  begin() {
    this.giveTurn(this.deal.banker, { hasDrawn: true });
  }

  /** The present state of the hand, for a player or onlooker who enters. */
  facts(viewer: Viewer) {
    return [...this.actions.facts.all(viewer), ...this.powers.factsFor(viewer)];
  }

  presenceChanged(chair: number) {
    this.powers.presenceChanged(chair);
  }

  tellClocks() {
    this.powers.tellClocks();
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub === ASS_TUOGUAN) {
      this.powers.setTrustee(chair, packet.read(CMD_C_TuoGuan).bTuoGuan !== 0);
    } else if (!this.deal.seats[chair].isTrustee) this.move(chair, packet);
  }

  /**
   * Handles a move of the player, or of the server in the player's place. A move that was not offered is
   * ignored.
   */
  protected move(chair: number, packet: Packet) {
    const power = this.powers.of(chair);
    if (!power) return;
    if (packet.sub === ASS_PLAYING_MAH) this.discard(chair, packet.read(CMD_C_PlayingMah).bMah);
    if (packet.sub !== ASS_ACTION) return;
    const { dwAction, bMah } = packet.read(CMD_C_Action);
    if (this.claims) this.answer(chair, dwAction);
    else if (power.dwActionType & dwAction) this.act(chair, dwAction, bMah);
  }

  protected act(chair: number, action: number, tile: number) {
    const { AT_HU, AT_AKONG, AT_BKONG } = this.bits;
    const { bKong, nKong } = this.powers.of(chair)!;
    const isKong = bKong.slice(0, nKong).includes(tile);
    const copies = this.deal.seats[chair].count(tile);
    if (action === AT_HU) {
      this.powers.use(chair);
      this.win(chair);
    } else if (action === AT_AKONG && isKong && copies === 4) {
      this.powers.use(chair);
      this.actions.concealedKong(chair, tile);
      this.draw(chair, { hasDrawn: true, isAfterKong: true });
    } else if (action === AT_BKONG && isKong && copies === 1) {
      this.powers.use(chair);
      this.actions.announceAddedKong(chair, tile);
      this.offer();
    }
  }

  /** Chooses a move in place of a player who is away. */
  protected chooseMove(situation: Situation, power: Power): Move {
    return chooseMove(this.deal.kind, situation, power);
  }

  protected ownTurn(chair: number) {
    return ownTurn(this.deal, chair, this.turn);
  }

  protected giveTurn(chair: number, turn: Turn) {
    this.turn = turn;
    this.powers.give(chair, this.ownTurn(chair), TURN_SECONDS);
  }

  /** Asks all players who could use the tile. */
  protected offer() {
    const { deal } = this;
    const offer = deal.offer!;
    const offers = deal
      .others(offer.from)
      .map((chair) => ({ chair, power: claims(deal, chair, offer) }))
      .filter(({ power }) => power.dwActionType !== this.bits.AT_NONE);
    this.claims = new Claims(offers.map(({ chair, power }) => [chair, this.rank(chair, power.dwActionType)]));
    this.tellOthers(
      deal.seats.flatMap((_, chair) => (offers.some((offer) => offer.chair === chair) ? [] : [chair])),
    );
    for (const { chair, power } of offers) this.powers.give(chair, power, CLAIM_SECONDS);
    this.decide();
  }

  /** Called with the chairs that can't use the tile. */
  protected tellOthers(_chairs: number[]) {}

  protected draw(chair: number, turn: Turn, isFromEnd = turn.isAfterKong === true) {
    if (this.deal.wall.left === 0) return this.end();
    this.actions.draw(chair, isFromEnd);
    this.giveTurn(chair, turn);
  }

  /** No player has claimed the tile: it stays with its player, and the hand goes on. */
  protected keepTile() {
    const { from, tile, origin } = this.deal.offer!;
    this.deal.offer = undefined;
    if (origin === 'discard') {
      this.actions.leaveDiscard(from, tile);
      return this.draw(this.deal.next(from), { hasDrawn: true });
    }
    if (origin === 'kong') this.actions.addedKong(from, tile);
    this.draw(from, { hasDrawn: true, isAfterKong: origin === 'kong' }, true);
  }

  private get bits() {
    return this.deal.kind.actions;
  }

  private discard(chair: number, tile: number) {
    if (!this.powers.of(chair)?.bCanPlay || !this.deal.seats[chair].holds([tile])) return;
    // Told to the client also without other actions, because it ends the hints for this turn.
    this.powers.withdraw(chair);
    this.actions.discard(chair, tile);
    this.offer();
  }

  private answer(chair: number, action: number) {
    const isSingle = (action & (action - 1)) === 0;
    if (action === this.bits.AT_NONE) this.claims!.pass(chair);
    else if (isSingle && this.powers.of(chair)!.dwActionType & action) {
      this.claims!.claim(chair, action, this.rank(chair, action));
    } else return;
    this.powers.use(chair);
    this.decide();
  }

  /** A win goes before a meld; of two wins, that of the player whose turn comes first. */
  private rank(chair: number, actions: number) {
    const { deal } = this;
    return actions & this.bits.AT_HU ? deal.others(deal.offer!.from).indexOf(chair) : deal.seats.length;
  }

  private decide() {
    const { claims } = this;
    if (!claims?.isDecided) return;
    this.claims = undefined;
    for (const chair of claims.undecided) this.powers.withdraw(chair);
    if (claims.winner) this.giveTile(claims.winner.chair, claims.winner.action);
    else this.keepTile();
  }

  private giveTile(chair: number, action: number) {
    if (action === this.bits.AT_HU) return this.win(chair);
    this.actions.claimMeld(chair, action);
    this.deal.offer = undefined;
    if (action === this.bits.AT_MKONG) this.draw(chair, { hasDrawn: true, isAfterKong: true });
    else this.giveTurn(chair, { hasDrawn: false });
  }

  private win(chair: number) {
    if (this.deal.offer) this.actions.tellFlight(chair, this.bits.AT_HU);
    this.end(chair);
  }

  private end(winner?: number) {
    this.powers.clear();
    this.onEnd({ winner, isAfterKong: this.turn.isAfterKong });
  }
}
