/*
 * Plays one hand that ends with the first player out of cards. Gold moves at two moments: a bomb
 * is booked as soon as it is played, and the cards left over are paid through `result`. `awards`
 * and `bombs` keep a tally of the first kind, only so that the final message can show it. Arrays
 * run by chair and include chairs that take no part, which hold no cards and pay nothing.
 */
import { fill } from '../../../src/base/record';
import { HAND_CARDS_TYPE_FIRST } from '../../../src/cards/bombCodes';
import type { Play } from '../../../src/cards/bombs/BombRules';
import { padded } from '../../../src/cards/cards';
import { type CardTypeEnum, MAX_121_HANDCARD_COUNT } from '../../../src/Game121/logic/GameDefineGUANPAI';
import * as ids from '../../../src/Game121/logic/GameMessageGUANPAI';
import type { Packet } from '../../wire/packet';
import { BombHand } from '../bombs/BombHand';
import { Hands } from '../bombs/Hands';
import type { House } from '../bombs/House';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { dealt, firstLead } from './deal';
import { bombPay, handPay, isClosed } from './score';

/** The first player without cards wins what the others still hold. */
export class Hand121 extends BombHand {
  private readonly players = playersAt(this.table);
  /**
   * Found right after the deal and kept, because the card that decides it leaves the hand once it
   * is played.
   */
  private readonly lead = firstLead(this.hands.cards, this.table.rules.fcd);
  private readonly bombs = this.players.map(() => 0);
  /** By chair: gold that bombs have brought or cost so far. */
  private awards = this.players.map(() => 0);

  constructor(
    table: GameTable,
    house: House,
    /** The winner of the last hand, if the rules let the winner lead. */
    private readonly winner: number | undefined,
    onEnd: () => void,
  ) {
    // A chair that takes no part gets an empty hand, so that indexes still match the chairs.
    const hands = dealt(playersAt(table), () => table.random());
    super(table, house, new Hands(hands, house.records), onEnd);
  }

  protected deal() {
    const { table, hands } = this;
    for (const fact of this.openingFacts) table.tell(...fact);
    // The card is shown only when it decides who leads.
    if (this.winner === undefined) {
      const { chair: _int_thre_chair, card: _byte_three_card } = this.lead;
      table.tell(ids.SUB_S_121_RED_THREE, fill(ids.struct_red_three, { _int_thre_chair, _byte_three_card }));
    }
    table.tellEach((viewer) => hands.factFor(viewer, HAND_CARDS_TYPE_FIRST));
    this.layOpen();
  }

  protected begin() {
    this.play.start(this.leader);
  }

  played(chair: number, _play: Play, type: CardTypeEnum) {
    this.layOpen(chair);
    // Relies on the order of the types: every type from `firstBomb` up counts as a bomb.
    if (type >= this.house.rules.firstBomb) this.award(chair);
  }

  isOver() {
    return this.play.places.length > 0;
  }

  protected result() {
    const { table } = this;
    const hands = this.hands.cards;
    const left = hands.map((hand) => hand.length);
    return {
      points: handPay(this.play.places[0], left),
      tell: (amounts: number[]) => {
        const rest = {
          _byte_hand_cards: hands.map((hand) => padded(hand, MAX_121_HANDCARD_COUNT)),
          _int_hand_cards_count: left,
        };
        table.tell(ids.SUB_S_121_LEFT_CARDS, fill(ids.struct_left_cards, rest));
        // The gold shown is that of the whole hand: with 30 for the cards and 100 from bombs, the
        // winner sees 130.
        const finish = fill(ids.struct_game_finish, {
          _int_gold: amounts.map((amount, chair) => amount + this.awards[chair]),
          _int_hand_cards_count: left,
          _bool_quan_guan: left.map((count) => Number(isClosed(count))),
          _int_bomb_num: this.bombs,
        });
        table.tell(ids.SUB_S_121_GAME_FINISH, finish);
      },
    };
  }

  override receive(chair: number, packet: Packet) {
    // Handled here and not passed on: any value but 0 lets the server play for this chair, 0 ends
    // that.
    if (packet.sub !== ids.SUB_C_TUOGUAN) super.receive(chair, packet);
    else this.turn.setTrustee(chair, packet.read(ids.CMD_C_TuoGuan).bTuoGuan !== 0);
  }

  override factsFor(viewer: Viewer): GameMessage[] {
    return [...this.openingFacts, ...super.factsFor(viewer)];
  }

  private get leader() {
    // Chair 0 is a valid winner, so only undefined may fall back to the holder of the card.
    return this.winner ?? this.lead.chair;
  }

  /** Who takes part, and who leads first. */
  private get openingFacts(): GameMessage[] {
    const base = { wBasePoint: this.table.rules.df };
    return [
      [ids.SUB_S_121_BASEPOINT, fill(ids.CMD_S_BasePoint, base)],
      [ids.SUB_S_121_PLAYING_USER, fill(ids.struct_playing_user, { bPlaying: this.players.map(Number) })],
      [ids.SUB_S_121_GAME_BANKER, fill(ids.struct_game_banker, { _int_banker_chair_id: this.leader })],
    ];
  }

  /** The others pay for a bomb at once. */
  private award(_int_chair_id: number) {
    // From here on the amounts are those that `book` returns, not the points of `bombPay`, so the
    // tally is in gold.
    const _int_gold = this.table.book(bombPay(_int_chair_id, this.players));
    this.bombs[_int_chair_id]++;
    this.awards = this.awards.map((amount, chair) => amount + _int_gold[chair]);
    this.table.tell(ids.SUB_S_121_AWARD, fill(ids.struct_award, { _int_chair_id, _int_gold }));
    // Comes after the booking, so that the purses told already contain the payment.
    for (const chair of _int_gold.keys()) this.table.tellPurse(chair);
  }

  /** Writes the cards of these chairs, or of all, into the replay, where all hands lie open. */
  private layOpen(...chairs: number[]) {
    // Without arguments the list is empty, which stands for all chairs.
    for (const _int_chair_id of chairs.length ? chairs : this.hands.cards.keys()) {
      const _byte_hand_cards = this.hands.cards[_int_chair_id];
      const _byte_hand_count = _byte_hand_cards.length;
      const open = fill(ids.struct_ming_cards, { _int_chair_id, _byte_hand_cards, _byte_hand_count });
      this.table.tellReplay(ids.SUB_S_121_MING_CARDS, open);
    }
  }
}

/**
 * Covers all chairs, taking part or not. A constant below the class is enough, as it is first
 * called when a hand is created.
 */
const playersAt = (table: GameTable) =>
  Array.from({ length: table.chairs }, (_, chair) => table.isPlaying(chair));
