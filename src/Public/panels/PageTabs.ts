import { Component, Toggle } from '../../engine';

/**
 * The names of a panel's pages. A touch on the open one unchecks it and leaves it marked, so that whoever listens
 * to the toggles hears of that too.
 */
export class PageTabs extends Component {
  static override id = 'PageTabs';

  /** For whoever hears that a tab has changed: whether its page is to be opened. */
  choose(tab: Toggle): boolean {
    if (tab.isChecked) {
      for (const other of this.others(tab)) {
        // It tells its change, too, and marks itself.
        other.isChecked = false;
        mark(other, false);
      }
    }
    mark(tab, true);
    return tab.isChecked;
  }

  private others(tab: Toggle): Toggle[] {
    return this.node.getComponentsBelow(Toggle).filter((one) => one !== tab);
  }
}

function mark({ checkMark }: Toggle, isOpen: boolean) {
  if (checkMark) checkMark.active = isOpen;
}
