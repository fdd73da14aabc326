import { sendCommand } from '../../base/gate/sendCommand';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Gains } from '../../base/payment/expectedPurchase';
import { NOT_SENT } from '../../base/socket/texts';
import type { Row } from '../../base/storage/TableStore';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { tell, toast } from '../speech';
import { Deal, inBalances, STILL_OPEN } from './Deal';
import { type Purse, tellTrade } from './openTrade';

/** Runs `act` when the gate reports success; otherwise shows the gate's reason to the player. */
export function whenDone(reply: Row, act: () => void) {
  if (isDone(reply)) act();
  else toast(String(reply.resmsg || '操作没有成功，请稍后重试'), 3);
}

const isDone = ({ rescode }: Row) => Number(rescode ?? Number.NaN) === 0;

/**
 * Sends trades to the gate, one at a time, and tells the player how each ends. When an answer is lost, the
 * new balances show whether the trade was made.
 */
export class Deals {
  /** The command that has no answer yet. */
  private open = '';
  /** Whether the overlay is shown for a trade. */
  isWaiting = false;
  private readonly trade: Deal;

  constructor(
    private readonly overlay: LoadingLayer,
    purses: readonly Purse[],
    /** Shows the panel's data anew after a trade whose answer was lost. */
    refresh: () => void = () => {},
    /** Commands that change no balance and can be sent again, each with the text that says so. */
    private readonly repeatable: Readonly<Record<string, string>> = {},
  ) {
    this.trade = new Deal(overlay, inBalances(...purses), (isDone) => {
      this.end();
      tellTrade(isDone);
      refresh();
    });
  }

  /**
   * Sends a command. `gains` is what it brings or costs. False when it could not go out; the player has then read
   * why.
   */
  send(cmd: string, type: string, fields: object, gains?: Gains) {
    const isTrade = !this.repeatable[cmd];
    if (this.open || (isTrade && !this.trade.begin(gains))) {
      if (!this.isWaiting) toast(STILL_OPEN, 3);
      return false;
    }
    // When the gate is ready, only a text that is too long fails, and `sendCommand` tells that itself.
    const isReady = g_the_web_socket.m_bIsAuthSuccess;
    if (!sendCommand(cmd, type, fields)) {
      this.trade.settle(false);
      if (!isReady) toast(NOT_SENT, 3);
      return false;
    }
    this.open = cmd;
    this.trade.line = g_the_web_socket.line;
    this.wait(true);
    return true;
  }

  /** Ends the wait with its answer. Any other one returns false, and counts for nothing if it is about a trade. */
  settle(cmd: string, reply: Row) {
    if (cmd !== this.open) return false;
    if (!this.repeatable[cmd] && !this.trade.settle(isDone(reply))) return false;
    this.end();
    return true;
  }

  /** Called when the overlay's time is up. Returns whether it was shown for a trade. */
  waitedInVain() {
    if (!this.isWaiting) return false;
    const advice = this.repeatable[this.open];
    if (advice) {
      this.end();
      tell(advice);
    } else if (this.trade.isLost) {
      this.isWaiting = false;
      tell('网络连接异常，暂时无法确认操作结果。恢复后会告诉您，请不要重复操作');
    } else {
      this.trade.lose();
      this.wait(true);
    }
    return true;
  }

  private end() {
    this.open = '';
    this.wait(false);
  }

  private wait(isWaiting: boolean) {
    this.isWaiting = isWaiting;
    this.overlay.ShowLoading(isWaiting);
  }
}
