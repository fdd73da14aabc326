import { Component } from '../Component';
import type { Node } from '../Node';
import { type Receivers, tell } from '../receiver';
import { Button } from './Button';
import type { Look } from './look';

/** A button that stays chosen: check box, tab, switch. */
export class Toggle extends Button {
  static override id = 'Toggle';
  /**
   * Called at each change of state, by touch or by code. Other code listens to the node's 'check'. `click` is
   * called by touch alone, and also without a change.
   */
  check: Receivers = null;
  private checked = false;
  private mark: Node | null = null;

  get isChecked() {
    return this.checked;
  }

  set isChecked(value: boolean) {
    if (value !== this.checked && (value || !this.group)) change(...this.rivals, this);
  }

  /** Follows each change of state; in between it can be shown and hidden apart from it. */
  get checkMark() {
    return this.mark;
  }

  set checkMark(mark: Node | null) {
    this.mark = mark;
    if (mark) mark.active = this.checked;
  }

  /** Keeps one toggle of the group chosen, also when code adds them one by one. */
  override onLoad() {
    super.onLoad();
    if (this.checked) change(...this.rivals);
    else if (this.group?.chosen === null) this.flip();
  }

  override press() {
    this.isChecked = !this.checked;
    super.press();
  }

  /** @internal changes the state without calling a handler */
  flip() {
    this.checked = !this.checked;
    this.checkMark = this.mark;
    this.show();
  }

  protected override get base(): Look | undefined {
    return this.checked ? this.looks.checked : undefined;
  }

  private get group() {
    return this.node.getComponentAbove(ToggleGroup);
  }

  /** The chosen toggles of the group that this one replaces. */
  private get rivals() {
    return this.group?.members.filter((one) => one.checked && one !== this) ?? [];
  }

  /** @internal */
  tellCheck() {
    this.node.emit('check', this);
    tell(this.check, this);
  }
}

/** Changes all toggles before the first handler is called, so that handlers find the group as it will be. */
function change(...toggles: Toggle[]) {
  for (const one of toggles) one.flip();
  for (const one of toggles) one.tellCheck();
}

/** Of all toggles below it, one is always chosen. */
export class ToggleGroup extends Component {
  static override id = 'ToggleGroup';

  get members() {
    return this.node.getComponentsBelow(Toggle);
  }

  get chosen() {
    return this.members.find((one) => one.isChecked) ?? null;
  }
}
