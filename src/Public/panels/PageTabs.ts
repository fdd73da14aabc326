import { Component, Toggle } from '../../engine';

/**
 * The tabs of a panel. A touch on the open tab unchecks it, which its listeners hear, but leaves it marked.
 */
export class PageTabs extends Component {
  static override id = 'PageTabs';

  /** Called by the tabs' handler at each change. Returns whether the tab's page is to be opened. */
  choose(tab: Toggle) {
    if (tab.isChecked) {
      for (const other of this.others(tab)) {
        // The other tab's handler runs, too, and calls `choose` itself.
        other.isChecked = false;
        mark(other, false);
      }
    }
    mark(tab, true);
    return tab.isChecked;
  }

  /** Opens a page by the name of its tab, as a touch does. False if there is no such tab. */
  open(name: string) {
    const tab = this.node.find(name)?.getComponent(Toggle);
    if (tab) tab.isChecked = true;
    return Boolean(tab);
  }

  private others(tab: Toggle) {
    return this.node.getComponentsBelow(Toggle).filter((one) => one !== tab);
  }
}

function mark({ checkMark }: Toggle, isOpen: boolean) {
  if (checkMark) checkMark.active = isOpen;
}
