import type { Node } from '../../engine';
import { PATIENCE } from '../Constant';
import type { RowList } from './RowList';

/** The progress of a list that is loaded in pages. */
export class SVPageData {
  /** The last page that was asked for, from 0. */
  curpage = 0;
  allpage = 0;
  /** Set while the next page is loading. */
  isprocessing = false;
  /** Rows that fit into the visible part, maybe with a fraction. */
  maxcountperpage = 0;

  ResetData() {
    this.curpage = 0;
    this.allpage = 0;
    this.isprocessing = false;
  }
}

interface Source {
  /** Rows of a page. */
  size: number;
  ask(page: number): void;
}

/** An answer with one page. */
export interface Page<T> {
  page: number;
  /** Rows of all pages. */
  all: number;
  entries: readonly T[];
}

/** Loads a list page by page. It asks for the next page shortly before the player reaches the end. */
export class PagedRows {
  private stopWaiting = () => {};

  constructor(
    private readonly list: RowList,
    readonly state: SVPageData,
    private readonly source: Source,
  ) {
    list.node.on('scroll', this.goOn, this);
  }

  /** Empties the list and asks for the first page. */
  start() {
    this.state.ResetData();
    this.list.clear();
    this.ask(0);
  }

  /**
   * Adds the rows of a page; the first page replaces all rows. A page that comes late, twice or out of turn
   * is ignored and returns false.
   */
  take<T>({ page, all, entries }: Page<T>, makeRow: (entry: T, index: number) => Node) {
    const { state, list, source } = this;
    if (page !== state.curpage || (page > 0 && !state.isprocessing)) return false;
    if (page === 0) {
      list.clear();
      state.allpage = Math.ceil(all / source.size);
    }
    this.stopWaiting();
    state.isprocessing = false;
    const first = page * source.size;
    list.add(entries.map((entry, i) => makeRow(entry, first + i)));
    state.maxcountperpage = list.capacity;
    this.goOn();
    return true;
  }

  /** Ends the wait for a page, so that it can be asked for again. */
  giveUp() {
    const { state } = this;
    this.stopWaiting();
    if (state.isprocessing) state.curpage--;
    state.isprocessing = false;
  }

  private goOn() {
    const { state, list } = this;
    const hasMore = state.allpage > state.curpage + 1;
    if (!hasMore || state.isprocessing || list.below > nearEnd) return;
    state.curpage++;
    state.isprocessing = true;
    this.ask(state.curpage);
  }

  private ask(page: number) {
    this.stopWaiting();
    this.stopWaiting = this.list.after(PATIENCE, () => this.giveUp());
    this.source.ask(page);
  }
}

/** Units before the end of the list at which the next page is loaded. */
const nearEnd = 40;
