import { Map as OrderedMap } from '../../base/containers';
import { Component, type Node } from '../../engine';

/** A panel of several pages, of which one is shown at a time. */
export abstract class PagedLayer extends Component {
  /** Holds the pages. */
  pages!: Node;
  readonly m_mapPages = new OrderedMap<Node>();

  /** A panel may be without a page. */
  AddPage(id: number, page: Node | null): void {
    if (!page) return;
    this.m_mapPages.add(id, page);
    if (page.parent !== this.pages) this.pages.addChild(page);
  }

  /** Gives whether there is such a page; without it none is shown. */
  SwitchPage(id: number): boolean {
    const page = this.m_mapPages.find(id);
    for (const other of this.m_mapPages.values()) if (other !== page) other.active = false;
    if (page) page.active = true;
    return page !== null;
  }
}
