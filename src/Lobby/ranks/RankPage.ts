import { sendCommand } from '../../base/sendCommand';
import { Component, type NodeData } from '../../engine';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';

/** A page of the rank panel, which asks the gate for what it shows. */
export abstract class RankPage<Reply = unknown> extends Component {
  list!: RowList;
  state!: PageState;
  /** What each row is made of. */
  row!: NodeData;
  abstract readonly command: string;
  private stage: 'empty' | 'waiting' | 'there' = 'empty';

  /** Shows what an answer brings. False when it is nothing. */
  protected abstract fill(reply: Reply): boolean;

  /** Asks once; what was never answered is asked again at the next occasion. */
  ask(): void {
    if (this.stage !== 'empty') return;
    this.stage = 'waiting';
    this.state.wait();
    this.begin();
  }

  take(reply: Reply): void {
    this.stage = 'there';
    if (this.fill(reply)) this.state.clear();
    else if (this.list.rows.length === 0) this.state.beEmpty();
  }

  /** Nobody hears the answer any more. */
  giveUp(): void {
    if (this.stage === 'waiting') this.stage = 'empty';
  }

  /** What it shows may no longer be true. */
  protected askAnew(): void {
    this.stage = 'empty';
    this.ask();
  }

  OnClickRetry(): void {
    this.giveUp();
    this.ask();
  }

  protected begin(): void {
    sendCommand(this.command, 'rank');
  }
}
