import type { IWSCallBack } from '../../base/gate/gate';
import { sendCommand } from '../../base/gate/sendCommand';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NOT_SENT } from '../../base/socket/texts';
import type { Row } from '../../base/storage/TableStore';
import { isAlive } from '../../engine';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { tell, toast } from '../speech';
import { expectTrade, forgetTrade, type Purse, tellTrade } from './openTrade';

/** Runs `act` when the gate reports success; otherwise shows the gate's reason to the player. */
export function whenDone({ rescode, resmsg }: Row, act: () => void) {
  if (Number(rescode ?? Number.NaN) === 0) act();
  else toast(String(resmsg || '操作没有成功，请稍后重试'), 3);
}

/**
 * Sends trades to the gate, one at a time, and tells the player how each ends. When an answer is lost, the
 * new balances show whether the trade was made.
 */
export class Deals implements IWSCallBack {
  /**
   * The panel whose trade has no answer yet. There is only one, because balances could not
   * tell two trades apart.
   */
  private static trading: Deals | null = null;
  /** The command that has no answer yet. */
  private open = '';
  /** The connection by which the command went out: its answer can come by no other. */
  private line: unknown;
  private isOverdue = false;
  /** Whether the overlay is shown for a trade. */
  isWaiting = false;

  constructor(
    private readonly overlay: LoadingLayer,
    private readonly purses: readonly Purse[],
    /** Shows the panel's data anew after a trade whose answer was lost. */
    private readonly refresh: () => void = () => {},
    /** Commands that change no balance and can be sent again, each with the text that says so. */
    private readonly repeatable: Readonly<Record<string, string>> = {},
  ) {}

  /** Sends a command. False when it could not go out; the player has then read why. */
  send(cmd: string, type: string, fields: object) {
    const { trading } = Deals;
    if (this.open || (trading && isAlive(trading.overlay))) {
      if (!this.isWaiting) toast('上一次操作的结果还没有确认，请稍候', 3);
      return false;
    }
    // When the gate is ready, only a text that is too long fails, and `sendCommand` tells that itself.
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

  /** Ends the wait if the answer belongs to the open command. */
  settle(cmd: string) {
    if (cmd !== this.open) return;
    forgetTrade();
    this.end();
  }

  /** Called when the overlay's time is up. Returns whether it was shown for a trade. */
  waitedInVain() {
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

  /** Receives the balances, which were asked for or came with a new connection. */
  OnWSMessage() {
    if (!this.isOverdue && this.line === g_the_web_socket.line) return;
    this.end();
    tellTrade();
    this.refresh();
  }

  private end() {
    this.open = '';
    if (Deals.trading === this) Deals.trading = null;
    this.isOverdue = false;
    g_the_web_socket.DelCallback('userdata', this);
    this.wait(false);
  }

  private wait(isWaiting: boolean) {
    this.isWaiting = isWaiting;
    this.overlay.ShowLoading(isWaiting);
  }
}
