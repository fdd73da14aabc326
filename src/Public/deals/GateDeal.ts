import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Gains } from '../../base/payment/expectedPurchase';
import type { Row } from '../../base/storage/TableStore';
import { PATIENCE } from '../Constant';
import { isDone, sendWish } from '../commands';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { Deal, type Proof } from './Deal';
import { tellTrade } from './openTrade';

/** A deal that a command makes at the gate. The overlay takes all touches meanwhile. */
export class GateDeal extends Deal {
  private command = '';
  /** The connection by which alone the answer can come. */
  private line: unknown;

  constructor(
    private readonly overlay: LoadingLayer,
    proof: Proof,
    /** Shows the panel's data anew after a deal whose answer was lost. */
    refresh: () => void = () => {},
  ) {
    super(overlay, proof, (isDone) => {
      this.free();
      tellTrade(isDone);
      refresh();
    });
  }

  /** Whether the overlay is shown for the deal. */
  get isWaiting() {
    return this.overlay.isHeldBy(this);
  }

  /**
   * Sends the command. `gains` is what it brings or costs. False when it could not go out; the player has then
   * read why.
   */
  send(command: string, type: string, fields: object, gains?: Gains) {
    if (this.isWaiting || !this.begin(gains)) return false;
    const isSent = sendWish(command, type, fields);
    if (isSent) this.block();
    else this.settle(false);
    this.command = command;
    this.line = g_the_web_socket.line;
    return isSent;
  }

  /**
   * Ends the deal with its answer. False if that counts for nothing, as the answer to another command does. Before the
   * first deal any command counts, so a screen passes on only those that make one.
   */
  take(command: string, reply: Row) {
    const isOther = this.command !== '' && command !== this.command;
    if (isOther || !this.settle(isDone(reply))) return false;
    this.free();
    return true;
  }

  override lineIsBack() {
    if (this.line !== g_the_web_socket.line) this.isLost = true;
    super.lineIsBack();
  }

  override waitedInVain() {
    if (this.isLost) return super.waitedInVain();
    this.lose();
    this.block();
  }

  private block() {
    this.overlay.ShowLoading(true, PATIENCE, this);
  }

  private free() {
    this.overlay.ShowLoading(false, 0, this);
  }
}
