import { Map as OrderedMap } from '../../base/containers';
import { Component, type Node } from '../../engine';

/** A panel of several pages, of which one is shown at a time. */
export abstract class PagedLayer extends Component {
  /** Holds the pages. */
  pages!: Node;
  readonly m_mapPages = new OrderedMap<Node>();

  /** Adds a page; null is ignored, because not every panel has each page. */
  AddPage(id: number, page: Node | null) {
    if (!page) return;
    this.m_mapPages.add(id, page);
    if (page.parent !== this.pages) this.pages.addChild(page);
  }

  /** Shows a page and hides the others. False when there is no such page. */
  SwitchPage(id: number) {
    const page = this.m_mapPages.find(id);
    for (const other of this.m_mapPages.values()) if (other !== page) other.active = false;
    if (page) page.active = true;
    return page !== null;
  }
}
