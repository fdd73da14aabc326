import { Component, fadeIn } from '../engine';

/** Fades in the buttons for the ways to log on. */
export class LogonTypeLayer extends Component {
  static override id = 'LogonTypeLayer';

  override onEnable() {
    this.node.opacity = 0;
    this.node.runAction(fadeIn(0.2));
  }
}
