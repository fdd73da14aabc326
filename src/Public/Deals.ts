import type { IWSCallBack } from '../base/gate';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { sendCommand } from '../base/sendCommand';
import { NOT_SENT } from '../base/socket/texts';
import type { Row } from '../base/storage/TableStore';
import { isAlive } from '../engine';
import type { LoadingLayer } from './LoadingLayer';
import { expectTrade, forgetTrade, type Purse, tellTrade } from './openTrade';
import { tell, toast } from './words';

/** Does what follows when the gate has done as it was asked; otherwise the player reads why it has not. */
export function whenDone({ rescode, resmsg }: Row, act: () => void): void {
  if (Number(rescode ?? Number.NaN) === 0) act();
  else toast(String(resmsg || '操作没有成功，请稍后重试'), 3);
}

/**
 * Trades that the gate settles: one at a time, and of each the player hears what has become of it. When the answer
 * got lost, the balances tell.
 */
export class Deals implements IWSCallBack {
  /** Whose trade has no answer yet, in whatever panel: the balances could not tell two of them apart. */
  private static trading: Deals | null = null;
  /** The command that has no answer yet. */
  private open = '';
  /** By which it went out: no other one brings the answer. */
  private line: unknown;
  private isOverdue = false;
  /** The player has to wait, too. */
  isWaiting = false;

  constructor(
    private readonly overlay: LoadingLayer,
    private readonly purses: readonly Purse[],
    /** Shows everything anew, once it is known what has become of a trade without an answer. */
    private readonly refresh: () => void = () => {},
    /** Commands that are no trades and may simply be sent again, with the words that say so. */
    private readonly repeatable: Readonly<Record<string, string>> = {},
  ) {}

  /** Gives whether it has gone out; if not, the player has been told. */
  send(cmd: string, type: string, fields: object): boolean {
    const { trading } = Deals;
    if (this.open || (trading && isAlive(trading.overlay))) {
      if (!this.isWaiting) toast('上一次操作的结果还没有确认，请稍候', 3);
      return false;
    }
    // Of a text that is too long the gate itself says so.
    const isReady = g_the_web_socket.m_bIsAuthSuccess;
    if (!sendCommand(cmd, type, fields)) {
      if (!isReady) toast(NOT_SENT, 3);
      return false;
    }
    this.open = cmd;
    this.line = g_the_web_socket.line;
    if (!this.repeatable[cmd]) {
      Deals.trading = this;
      expectTrade(this.purses);
      g_the_web_socket.AddCallback('userdata', this);
    }
    this.wait(true);
    return true;
  }

  /** An answer has come, maybe to something else. */
  settle(cmd: string): void {
    if (cmd !== this.open) return;
    forgetTrade();
    this.end();
  }

  /** The overlay has given up. Gives whether it was there for a trade. */
  waitedInVain(): boolean {
    if (!this.isWaiting) return false;
    const advice = this.repeatable[this.open];
    if (advice) {
      this.end();
      tell(advice);
    } else if (this.isOverdue) {
      this.isWaiting = false;
      tell('网络连接异常，暂时无法确认操作结果。恢复后会告诉您，请不要重复操作');
    } else {
      this.isOverdue = true;
      g_the_web_socket.checkLine();
      g_the_web_socket.refreshUserData();
      this.wait(true);
    }
    return true;
  }

  /** The balances have come: because they were asked for, or with a new line. */
  OnWSMessage(): void {
    if (!this.isOverdue && this.line === g_the_web_socket.line) return;
    this.end();
    tellTrade();
    this.refresh();
  }

  private end(): void {
    this.open = '';
    if (Deals.trading === this) Deals.trading = null;
    this.isOverdue = false;
    g_the_web_socket.DelCallback('userdata', this);
    this.wait(false);
  }

  private wait(isWaiting: boolean): void {
    this.isWaiting = isWaiting;
    this.overlay.ShowLoading(isWaiting);
  }
}
