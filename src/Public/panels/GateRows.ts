import { Component, type Node } from '../../engine';
import { PagedRows, SVPageData } from './PagedRows';
import type { PageState } from './PageState';
import type { RowList } from './RowList';

/** A page of a panel whose rows come from the gate in portions. */
export abstract class GateRows<Entry> extends Component {
  list!: RowList;
  state!: PageState;
  readonly paging = new SVPageData();
  /** Rows that come at once. */
  protected readonly pageRows: number = 10;
  private made: PagedRows | null = null;

  protected abstract ask(page: number): void;
  protected abstract makeRow(entry: Entry, index: number): Node;

  /** Empties the list and asks for the first rows. */
  begin() {
    this.rows.start();
    this.state.wait();
  }

  /**
   * Adds the rows of an answer. Entries that are no objects are left out. An answer without rows need not
   * name its page, and only the first page need tell how many rows there are.
   */
  take(page: unknown, all: unknown, entries: unknown) {
    const known = Array.isArray(entries) ? entries.filter((entry) => Object(entry) === entry) : [];
    const count = Number(all) || 0;
    const number = count || known.length ? Number(page ?? 0) : 0;
    const answer = { page: number, all: count, entries: known.slice(0, this.pageRows) };
    if (!this.rows.take(answer, (entry, i) => this.makeRow(entry, i))) return;
    this.showState();
  }

  /** Shows only the entry that a search found. `begin` brings the full list back. */
  showOnly(entry: Entry | null) {
    this.giveUp();
    this.paging.ResetData();
    this.list.clear();
    this.state.clear();
    if (entry) this.list.add([this.makeRow(entry, 0)]);
    else this.state.beEmpty(['没有找到', '清空搜索框再点搜索，可以看到全部']);
  }

  /** Drops the answer that is still awaited, so that the rows can be asked for again. */
  giveUp() {
    this.rows.giveUp();
  }

  private showState() {
    if (this.list.rows.length > 0) this.state.clear();
    else this.state.beEmpty();
  }

  private get rows() {
    const ask = (page: number) => this.ask(page);
    this.made ??= new PagedRows(this.list, this.paging, { size: this.pageRows, ask });
    return this.made;
  }
}
