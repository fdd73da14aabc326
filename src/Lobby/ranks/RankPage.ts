import { sendCommand } from '../../base/gate/sendCommand';
import { Component, type NodeData } from '../../engine';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';

/** Reads an entry, whose numbers may come as texts. */
export const readNumbers = <Entry extends object>(entry: Entry) =>
  Object.fromEntries(
    Object.entries(entry).map(([name, value]) => [
      name,
      typeof value === 'string' && name !== 'nick' ? Number(value) : value,
    ]),
  ) as Entry;

/** A page of the rank panel, which asks the gate for its content. */
export abstract class RankPage<Reply = unknown> extends Component {
  list!: RowList;
  state!: PageState;
  /** What each row is made of. */
  row!: NodeData;
  abstract readonly command: string;
  private stage: 'empty' | 'waiting' | 'there' = 'empty';

  /** Shows an answer. False when it is empty. */
  protected abstract fill(reply: Reply): boolean;

  /** Asks for the content, once. If no answer came, the next call asks again. */
  ask() {
    if (this.stage !== 'empty') return;
    this.stage = 'waiting';
    this.state.wait();
    this.begin();
  }

  take(reply: Reply) {
    this.stage = 'there';
    if (this.fill(reply)) this.state.clear();
    else if (this.list.rows.length === 0) this.state.beEmpty();
  }

  /** Drops the awaited answer, so that the next call asks again. */
  giveUp() {
    if (this.stage === 'waiting') this.stage = 'empty';
  }

  /** Asks again, because the content may be out of date. */
  askAnew() {
    this.stage = 'empty';
    this.ask();
  }

  OnClickRetry() {
    this.giveUp();
    this.ask();
  }

  protected begin() {
    sendCommand(this.command, 'rank');
  }
}
