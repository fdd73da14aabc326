import { Component, type Node } from '../../engine';
import { PagedRows, SVPageData } from './PagedRows';
import type { PageState } from './PageState';
import type { RowList } from './RowList';

/** A page of a panel with rows that the gate hands out by and by. */
export abstract class GateRows<Entry> extends Component {
  list!: RowList;
  state!: PageState;
  readonly paging = new SVPageData();
  /** Rows that come at once. */
  protected readonly pageRows: number = 10;
  private made: PagedRows | null = null;

  protected abstract ask(page: number): void;
  protected abstract makeRow(entry: Entry, index: number): Node;

  /** Forgets what it showed. */
  begin(): void {
    this.rows.start();
    this.state.wait();
  }

  /** What an answer brings: anything may stand in it. */
  take(page: unknown, all: unknown, entries: unknown): void {
    const known = Array.isArray(entries) ? entries.filter((entry) => Object(entry) === entry) : [];
    const answer = { page: Number(page), all: Number(all) || 0, entries: known.slice(0, this.pageRows) };
    if (!this.rows.take(answer, (entry, i) => this.makeRow(entry, i))) return;
    this.showState();
  }

  /** Shows what was looked for instead; the pages come back when it begins anew. */
  showOnly(entry: Entry | null): void {
    this.giveUp();
    this.paging.ResetData();
    this.list.clear();
    this.state.clear();
    if (entry) this.list.add([this.makeRow(entry, 0)]);
    else this.state.beEmpty(['没有找到', '清空搜索框再点搜索，可以看到全部']);
  }

  /** Nobody hears the answer any more. */
  giveUp(): void {
    this.rows.giveUp();
  }

  private showState(): void {
    if (this.list.rows.length > 0) this.state.clear();
    else this.state.beEmpty();
  }

  private get rows(): PagedRows {
    const ask = (page: number) => this.ask(page);
    this.made ??= new PagedRows(this.list, this.paging, { size: this.pageRows, ask });
    return this.made;
  }
}
