/*
 * Turns the server's messages of the bidding and doubling steps into the buttons the player sees,
 * and sends his answers back. The messages in `plays` set the asked chair, the highest bid and the
 * step through `ask`, and `show` derives the buttons from that state. The answers in `obeys`
 * change no field here; the state moves on with the next message.
 */
import { fill } from '../../base/record';
import { type Answer, announce, type Seeking } from '../../cards/landlord/table/Seeking';
import { reader } from '../../table/Concern';
import { Opt_Type } from '../common/GameDefineSRDDZ';
import * as ids from '../common/GameMessageSRDDZ';
import type { SRDDZScene } from '../SRDDZScene';

const { SUB_S_JIAO_FEN, SUB_S_JIA_BEI } = ids;

/** The bids, by their points. */
const bids: readonly Answer[] = [
  { button: 'BtnBuJiao', mark: 'bujiao', sound: Opt_Type.Opt_BuJiao },
  { button: 'BtnFen1', mark: 'fen1', sound: Opt_Type.Opt_Jiao1Fen },
  { button: 'BtnFen2', mark: 'fen2', sound: Opt_Type.Opt_Jiao2Fen },
  { button: 'BtnFen3', mark: 'fen3', sound: Opt_Type.Opt_Jiao3Fen },
];
/**
 * The place in the list is the value sent and received: 0 declines, 1 doubles.
 */
const doubles: readonly Answer[] = [
  { button: 'BtnBuJiaBei', mark: 'bujiabei', sound: Opt_Type.Opt_BuJiaBei },
  { button: 'BtnJiaBei', mark: 'jiabei', sound: Opt_Type.Opt_JiaBei },
];

/** The choice of the landlord: players bid points for the place, and then all may double. */
export class Bidding implements Seeking {
  /** The chair that is asked, and the highest bid so far. */
  private asked = -1;
  /**
   * Kept by `clear`; the next deal sets it back to 0.
   */
  private highest = 0;

  constructor(private readonly table: SRDDZScene) {}

  readonly plays = {
    [ids.SUB_S_SEND_CARD]: reader(ids.CMD_S_SendCard, ({ wCurrentUser, bCardData }) => {
      this.table.deal.begin(bCardData);
      // The explicit 0 matters: without it `ask` would keep the highest bid of the round before.
      this.ask(wCurrentUser, SUB_S_JIAO_FEN, 0);
    }),
    [SUB_S_JIAO_FEN]: reader(ids.CMD_S_JiaoFen, (bid) => this.hearBid(bid)),
    [SUB_S_JIA_BEI]: reader(ids.CMD_S_JiaBei, ({ bJiaBei, bActionUser, bCurrentUser }) => {
      // A value without an entry is not announced, but the next chair is still asked.
      if (doubles[bJiaBei]) announce(this.table, bActionUser, doubles[bJiaBei]);
      this.ask(bCurrentUser, SUB_S_JIA_BEI);
    }),
    [ids.SUB_S_GAME_START]: reader(ids.CMD_S_GameStart, () => this.clear()),
  };
  readonly obeys = {
    bujiao: () => this.bid(0),
    yifen: () => this.bid(1),
    erfen: () => this.bid(2),
    sanfen: () => this.bid(3),
    jiabei: () => this.double(1),
    bujiabei: () => this.double(0),
  };

  load() {
    this.clear();
  }

  clear() {
    // -1 means that nobody is asked.
    this.asked = -1;
    this.show();
  }

  /** Asks a chair; `step` is the message id of the current step. */
  ask(chair: number, step: number, highest = this.highest) {
    this.asked = chair;
    this.table.question.ask();
    this.highest = highest;
    this.table.data.m_wGameStatus = step;
    // Comes last, because `show` reads the chair, the highest bid and the status set above.
    this.show();
  }

  /** Shows the buttons of the current step: passing, and bids above the highest one. */
  show() {
    const { data, btnNode, isWatching } = this.table;
    const isAsked = this.asked === data.GetMyChair() && !data.m_bIsTuoGuan && !isWatching;
    const isBid = data.m_wGameStatus === SUB_S_JIAO_FEN;
    for (const [points, { button }] of bids.entries()) {
      // After a bid of 2, passing and 3 remain.
      btnNode.child(button).active = isAsked && isBid && (points === 0 || points > this.highest);
    }
    // Any status but bidding counts as doubling here, so `asked` has to be cleared once play
    // starts, or these buttons would come back.
    for (const { button } of doubles) btnNode.child(button).active = isAsked && !isBid;
  }

  private hearBid(bid: ids.CMD_S_JiaoFen) {
    const { table } = this;
    const { bJiaoFen, bActionUser, bCurrentUser, bMaxFen, bNextAction, bBankerUser } = bid;
    // A new bid hides the refusals before it.
    if (bJiaoFen > 0) for (const seat of table.players) seat.unsay('bujiao');
    if (bids[bJiaoFen]) announce(table, bActionUser, bids[bJiaoFen]);
    // A pass is 0 and falls back to `bMaxFen`: passing after a bid of 2 keeps 2 as the highest.
    if (bNextAction !== SUB_S_JIA_BEI) return this.ask(bCurrentUser, SUB_S_JIAO_FEN, bJiaoFen || bMaxFen);
    table.deal.crown(bBankerUser);
    // The message brings the landlord's whole hand, so it is shown only if he sits at this
    // player's own chair.
    if (bBankerUser === table.data.GetMyChair()) table.ownHand.show(bid.bHandCardData, bid.bHandCardCount);
    this.ask(bCurrentUser, SUB_S_JIA_BEI);
  }

  private bid(bJiaoFen: number) {
    this.table.question.answer(ids.SUB_C_JIAO_FEN, fill(ids.CMD_C_JiaoFen, { bJiaoFen }));
  }

  private double(bJiaBei: number) {
    this.table.question.answer(ids.SUB_C_JIA_BEI, fill(ids.CMD_C_JiaBei, { bJiaBei }));
  }
}
