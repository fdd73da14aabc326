import { MSG_GATE_LOGON, ownId } from '../../base/class_global_data';
import type { IWSCallBack } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../base/NotificationCenter';
import { type Gains, isPurchaseExpected, keepApart, openDeals } from '../../base/payment/expectedPurchase';
import { LAST_IS_OPEN } from '../../base/socket/texts';
import type { Row } from '../../base/storage/TableStore';
import { isAlive } from '../../engine';
import { tell, toast } from '../speech';
import {
  balancesIn,
  forgetTrade,
  isMade,
  isTradeOpen,
  type Purse,
  rememberTrade,
  tellTradeOfBefore,
  whenTold,
} from './openTrade';

NotificationCenter.addObserver(MSG_GATE_LOGON, openDeals, () => {
  for (const deal of openDeals) deal.lineIsBack();
});

/** The server's word on a deal. It shows how the deal ended when the answer to it got lost. */
export interface Proof {
  /** What the server has told last of that which the deal changes. */
  known(): unknown;
  /** What `known` will return if a deal with these gains is made; undefined if that can't be foretold. */
  foretell?(gains: Gains): unknown;
  /** Has the server tell it anew. Whoever hears it calls `told` of the deal. */
  ask(): void;
  /** The balances, if they are the proof. Only one such deal is open at a time, because they could not tell two apart. */
  purses?: readonly Purse[];
}

/** The proof for a deal that changes at least one of these balances. */
export const inBalances = (...purses: readonly Purse[]): Proof => ({
  purses,
  known: () => balancesIn(purses),
  foretell: ({ diamond }) =>
    diamond && purses.join() === '_int_diamond' ? balancesIn(purses, diamond) : undefined,
  ask() {
    g_the_web_socket.checkLine();
    g_the_web_socket.refreshUserData();
  },
});

/**
 * A deal that changes what the player owns, from its request until the player knows its end. It belongs to one
 * account and one screen: when they are gone, whatever comes counts for nothing.
 */
export class Deal implements IWSCallBack {
  /** The newest deal that balances prove. */
  private static ofBalances: Deal | null = null;
  private user = 0;
  private hasBegun = false;
  private before: unknown;
  private foretold: unknown;
  protected gains: Gains = {};
  /** Whether no answer will come. */
  isLost = false;

  constructor(
    private readonly screen: object,
    private readonly proof: Proof,
    /** Tells the player the end that the proof shows. It shows none if something else has changed, too. */
    private readonly tellEnd: (isDone: boolean | undefined, gains: Gains) => void,
  ) {}

  get isOpen() {
    return this.user !== 0 && this.user === ownId() && isAlive(this.screen);
  }

  /**
   * Whether an answer counts that comes now. Once a deal was begun here, only its own does; before that any, unless it
   * may be that to a trade from before a restart, whose end the balances tell.
   */
  protected get takesAnswers() {
    if (this.hasBegun) return this.isOpen;
    return isAlive(this.screen) && !(this.proof.purses && isTradeOpen());
  }

  /**
   * Begins a deal that brings or costs so much. False while the last one is open, also one from before a restart. The
   * player then reads so, and if no answer to it can come, its end is asked for once more.
   */
  begin(gains: Gains = {}) {
    const { known, foretell, purses } = this.proof;
    const last = purses ? Deal.ofBalances : this;
    const isOpen = last?.isOpen;
    if (isOpen || (purses && tellTradeOfBefore())) {
      toast(LAST_IS_OPEN, 3);
      if (!isOpen || last.isLost) this.proof.ask();
      return false;
    }
    this.user = ownId();
    this.hasBegun = true;
    this.before = known();
    this.foretold = foretell?.(gains);
    this.gains = gains;
    this.isLost = false;
    // Those whose screen has gone never end.
    for (const deal of openDeals) if (!deal.isOpen) openDeals.delete(deal);
    openDeals.add(this);
    if (!purses) return true;
    Deal.ofBalances = this;
    rememberTrade(this.before, this.foretold);
    g_the_web_socket.AddCallback('userdata', this);
    return true;
  }

  /** Ends the deal with its answer. False if that counts for nothing. */
  settle(isDone: boolean) {
    if (!this.takesAnswers) return false;
    this.user = 0;
    openDeals.delete(this);
    if (isDone) keepApart(this.gains);
    // A purchase that has arrived meanwhile is told with the next news of the balances.
    if (isPurchaseExpected()) g_the_web_socket.refreshUserData();
    if (Deal.ofBalances !== this) return true;
    Deal.ofBalances = null;
    forgetTrade();
    g_the_web_socket.DelCallback('userdata', this);
    return true;
  }

  /** No answer will come. */
  lose() {
    if (!this.isOpen) return;
    this.isLost = true;
    this.proof.ask();
  }

  /** Asks once more: the last question may have been lost, too. Balances come with the connection. */
  lineIsBack() {
    if (this.isOpen && this.isLost && !this.proof.purses) this.proof.ask();
  }

  /** Called when the time of an overlay is up that the deal has shown. */
  waitedInVain() {
    tell('网络连接异常，暂时无法确认操作结果。恢复后会告诉您，请不要重复操作');
  }

  /** The server has told what `known` returns now. */
  told() {
    if (!this.isOpen || !this.isLost) return;
    const isDone = isMade(this.proof.known(), this.before, this.foretold);
    this.settle(isDone === true);
    this.tellEnd(isDone, this.gains);
  }

  /** Receives the balances, which were asked for or came with a new connection. */
  OnWSMessage(_command: string, _message: Row, userdata: Row) {
    if (this.isLost) whenTold(userdata, this.proof.purses!, () => this.told());
  }
}
