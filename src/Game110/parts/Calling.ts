/*
 * Leads the table from the deal to the choice of the landlord, driven by the server's messages.
 * The deal asks one chair to call; each answer is announced, and then either the next chair is
 * asked or the landlord is crowned. The chair 255 means that nobody is next. `asked` and the
 * table's `m_wGameStatus` together decide which buttons are open, so `ask` sets both before
 * `show`. The player's own answer is only sent from here, and `asked` moves on when the server
 * reports it.
 */
import { fill } from '../../base/record';
import { type Answer, announce, type Seeking } from '../../cards/landlord/table/Seeking';
import { reader } from '../../table/Concern';
import type ERDDZScene from '../ERDDZScene';
import { INVALID_BYTE_CHAIR, Opt_Type } from '../logic/GameDefine110';
import * as ids from '../logic/GameMessage110';

const { SUB_S_JIAO_LAND, SUB_S_QIANG_LAND } = ids;

/** The answers at each step, by its message id: no and yes. */
const answers: Readonly<Record<number, readonly [no: Answer, yes: Answer]>> = {
  [SUB_S_JIAO_LAND]: [
    { button: 'BtnBuJiao', mark: 'bujiao', sound: Opt_Type.Opt_BuJiao },
    { button: 'BtnJiao', mark: 'jiao', sound: Opt_Type.Opt_Jiao },
  ],
  [SUB_S_QIANG_LAND]: [
    { button: 'BtnBuQiang', mark: 'buqiang', sound: Opt_Type.Opt_BuQiang },
    { button: 'BtnQiang', mark: 'qiang', sound: Opt_Type.Opt_Qiang },
  ],
};

type LastAnswer = Pick<ids.CMD_S_JiaoLand, 'bHandCardData' | 'bHandCardCount'>;

/** The choice of the landlord: a player calls for the place, and then both grab it until one declines. */
export class Calling implements Seeking {
  /** The chair that is asked. */
  private asked = -1;

  constructor(private readonly table: ERDDZScene) {}

  readonly plays = {
    [ids.SUB_S_FIRSTACTIONDATA]: reader(ids.CMD_S_FirstActionData, ({ bRandCard }) => {
      this.table.data.m_bRandCard = bRandCard;
      this.table.cardMgr.ringMarkedCard();
    }),
    [ids.SUB_S_SEND_CARD]: reader(ids.CMD_S_SendCard, (dealt) => this.deal(dealt)),
    [SUB_S_JIAO_LAND]: reader(ids.CMD_S_JiaoLand, (call) => {
      const isCalled = call.bJiaoLand > 0;
      this.hear(SUB_S_JIAO_LAND, isCalled, call.bActionUser);
      // A call with a next chair opens the grabbing, and a refusal passes the question on at the
      // calling step. With chair 255, a call settles the matter at once.
      if (isCalled && call.bCurrentUser === INVALID_BYTE_CHAIR) this.crown(call.bActionUser, call);
      else this.ask(call.bCurrentUser, isCalled ? SUB_S_QIANG_LAND : SUB_S_JIAO_LAND);
    }),
    [SUB_S_QIANG_LAND]: reader(ids.CMD_S_QiangLand, (grab) => this.hearGrab(grab)),
    [ids.SUB_S_GAME_START]: reader(ids.CMD_S_GameStart, ({ wLandUser }) => {
      this.clear();
      this.table.deal.crown(wLandUser);
    }),
  };
  readonly obeys = {
    // The keys are the commands of the buttons in `seeking`. The server's reports use the same
    // numbers, with anything above 0 as a yes.
    jiao: () => this.call(1),
    bujiao: () => this.call(0),
    qiang: () => this.grab(1),
    buqiang: () => this.grab(0),
  };

  load() {
    this.clear();
  }

  clear() {
    this.asked = -1;
    this.count(0);
    this.show();
  }

  /** Asks a chair; `step` is the message id of the current step. */
  ask(chair: number, step: number) {
    this.asked = chair;
    this.table.question.ask();
    this.table.data.m_wGameStatus = step;
    this.show();
  }

  show() {
    const { data, btnNode, isWatching } = this.table;
    // `asked` is kept while a trustee plays or someone watches, so a later `show` can open the
    // buttons again.
    const isAsked = this.asked === data.GetMyChair() && !data.m_bIsTuoGuan && !isWatching;
    for (const [step, choices] of Object.entries(answers)) {
      // Object keys are strings, hence the conversion. At status 104 the two buttons for grabbing
      // open and those for calling close.
      const isOpen = isAsked && Number(step) === data.m_wGameStatus;
      for (const { button } of choices) btnNode.child(button).active = isOpen;
    }
  }

  private deal({ wCurrentUser, bCardData }: ids.CMD_S_SendCard) {
    const { table } = this;
    const own = table.data.GetMyChair();
    table.deal.begin(bCardData[own] ?? []);
    // With two chairs, `1 - own` is the other one. A missing row counts as an empty hand.
    table.opponent.deal(bCardData[1 - own] ?? []);
    this.ask(wCurrentUser, SUB_S_JIAO_LAND);
  }

  /** Handles an answer to grabbing. The player who grabbed last is the landlord. */
  private hearGrab(grab: ids.CMD_S_QiangLand) {
    const { bActionUser, bCurrentUser, bBankerUser } = grab;
    const isGrabbed = grab.bQiangLand > 0;
    for (const seat of this.table.players) seat.say();
    this.count(isGrabbed ? grab.bQiangCount : 0);
    this.hear(SUB_S_QIANG_LAND, isGrabbed, bActionUser);
    // If chair 0 declines and nobody is next, the landlord is `bBankerUser`; if it grabs, the
    // landlord is chair 0 itself.
    if (bCurrentUser !== INVALID_BYTE_CHAIR) this.ask(bCurrentUser, SUB_S_QIANG_LAND);
    else this.crown(isGrabbed ? bActionUser : bBankerUser, grab);
  }

  private hear(step: number, isWanted: boolean, chair: number) {
    // False becomes 0 and true 1, so each pair in `answers` must keep its order of no before yes.
    announce(this.table, chair, answers[step][Number(isWanted)]);
  }

  /** Marks the landlord, and shows an own landlord's hand with the bottom cards. */
  private crown(landlord: number, { bHandCardData, bHandCardCount }: LastAnswer) {
    const { table } = this;
    // No player has chair -1, so this closes the buttons while the status stays the same.
    this.ask(-1, table.data.m_wGameStatus);
    table.deal.crown(landlord);
    table.UpdateUser();
    // The hand in the message is the landlord's, so a farmer's own hand is left alone.
    if (landlord === table.data.GetMyChair()) table.ownHand.show(bHandCardData, bHandCardCount);
  }

  /** Shows how often the place was grabbed. */
  private count(grabs: number) {
    const counter = this.table.child('QiangCount');
    counter.active = grabs > 0;
    // Three grabs light up the child at index 2, `num2`, whose words say 3. With 0 the index is -1
    // and no child matches.
    for (const [i, number] of counter.children.entries()) number.active = i === grabs - 1;
  }

  private call(bJiaoLand: number) {
    this.table.question.answer(ids.SUB_C_JIAO_LAND, fill(ids.CMD_C_JiaoLand, { bJiaoLand }));
  }

  private grab(bQiangLand: number) {
    this.table.question.answer(ids.SUB_C_QIANG_LAND, fill(ids.CMD_C_QiangLand, { bQiangLand }));
  }
}
