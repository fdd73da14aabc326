import { g_the_global_data } from '../../base/class_global_data';
import type { WebHandler, WebReply } from '../../base/gate/gate';
import { type FailureTexts, readWebReply, type WebFailure } from '../../base/gate/webReply';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Gains } from '../../base/payment/expectedPurchase';
import type { WebService } from '../WebService';
import { Deal, type Proof } from './Deal';
import { tellTrade } from './openTrade';

/** What deals have added to the balances. */
const booked = { gold: 0, diamond: 0 };
/** The user's gold and diamonds without that, so that only news of the gate changes them. */
const balancesTold = () => [
  g_the_global_data.get_self_gold() - booked.gold,
  g_the_global_data.get_self_diamond() - booked.diamond,
];

interface Terms<Data> extends Proof {
  path: string;
  failures: FailureTexts;
  /** Tells that the deal was made. If the answer got lost, only `gains` says what it has brought. */
  done(gains: Gains, answer?: Data): void;
}

/** A deal that a web service makes. The gate is asked for the balances afterwards, but may not tell them. */
export class WebDeal<Data = object> extends Deal {
  /** What the player reads if the deal was not made. */
  private why = '';
  /** What the gate had told at the beginning. */
  private toldBefore?: readonly number[];

  constructor(
    screen: object,
    private readonly service: WebService,
    private readonly terms: Terms<Data>,
  ) {
    super(screen, terms, (isDone, gains) => {
      service.wait(false, this);
      if (isDone) terms.done(gains);
      else if (isDone === false) this.fail();
      else {
        // The player is told to compare them.
        g_the_web_socket.refreshUserData();
        tellTrade(isDone);
      }
    });
  }

  /** Sends the request, whose answer `method` passes on to `take`. False while another deal is open. */
  send(values: Record<string, string | number>, method: WebHandler, gains?: Gains) {
    const mayBegin = this.begin(gains);
    if (mayBegin) this.toldBefore = balancesTold();
    if (mayBegin) this.service.ask(this.terms.path, values, method);
    return mayBegin;
  }

  /** Handles the answer, and returns the failure if the deal was not made or its end is still to be found out. */
  take(reply: WebReply): WebFailure | undefined {
    if (!this.takesAnswers) return undefined;
    const { failures, done, ask } = this.terms;
    this.service.wait(false);
    const failure = readWebReply(reply, failures, (answer) => done(this.gains, answer));
    this.why = failure?.text ?? '';
    if (!failure) {
      this.settle(true);
      g_the_web_socket.refreshUserData();
    } else if (failure.rescode === undefined && this.isOpen) {
      this.lose();
      // The end may have been known at once.
      if (this.isOpen) this.service.wait(true, this);
    } else {
      this.settle(false);
      this.fail();
      ask();
    }
    return failure;
  }

  /** Adds what the deal has brought to the balances that the gate has not told anew meanwhile. */
  book({ gold = 0, diamond = 0 }: Gains) {
    const [goldNow, diamondsNow] = balancesTold();
    const [goldBefore, diamondsBefore] = this.toldBefore ?? balancesTold();
    if (gold && goldNow === goldBefore) {
      booked.gold += gold;
      g_the_global_data.set_self_gold(g_the_global_data.get_self_gold() + gold);
    }
    if (diamond && diamondsNow === diamondsBefore) {
      booked.diamond += diamond;
      g_the_global_data.set_self_diamond(g_the_global_data.get_self_diamond() + diamond);
    }
  }

  private fail() {
    if (this.why) this.service.tell(this.why);
  }
}
