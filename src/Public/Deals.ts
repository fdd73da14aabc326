import { gate } from '../base/gate';
import { sendCommand } from '../base/sendCommand';
import type { LoadingLayer } from './LoadingLayer';
import { tell, toast } from './words';

/** Trades that the gate settles: one at a time, and of each the player hears what has become of it. */
export class Deals {
  /** The command that has no answer yet. */
  private open = '';

  constructor(
    private readonly overlay: LoadingLayer,
    /** Said of one that may have happened or not, with the place where that can be seen. */
    private readonly doubt: string,
  ) {}

  get isOpen(): boolean {
    return this.open !== '';
  }

  /** Gives whether it has gone out; if not, the player has been told. */
  send(cmd: string, type: string, fields: object): boolean {
    if (this.isOpen) return false;
    // Of a text that is too long the gate itself says so.
    const isReady = gate.channel.m_bIsAuthSuccess;
    if (!sendCommand(cmd, type, fields)) {
      if (!isReady) toast('网络连接异常，请稍后重试', 3);
      return false;
    }
    this.open = cmd;
    this.overlay.ShowLoading(true);
    return true;
  }

  /** An answer has come, maybe to something else. */
  settle(cmd: string): void {
    if (cmd !== this.open) return;
    this.open = '';
    this.overlay.ShowLoading(false);
  }

  /** The wait has ended without an answer. Gives whether there was a trade in it. */
  abandon(): boolean {
    const wasOpen = this.isOpen;
    this.open = '';
    if (wasOpen) tell(this.doubt);
    return wasOpen;
  }
}
