import { Component } from '../Component';
import { shields } from '../covered';

const blocked = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'wheel'];

/**
 * Swallows all touches on the node, so that nothing behind it can be pressed. Endless actions behind it rest.
 */
export class BlockInput extends Component {
  static override id = 'BlockInput';

  override onEnable() {
    for (const type of blocked) this.node.on(type, this.stop, this);
    shields.add(this.node);
  }

  override onDisable() {
    for (const type of blocked) this.node.off(type, this.stop, this);
    shields.delete(this.node);
  }

  private stop(event: { stopped: boolean }) {
    event.stopped = true;
  }
}
