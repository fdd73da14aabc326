import { Component, fadeIn } from '../engine';

/** The ways to log on come in softly. */
export class LogonTypeLayer extends Component {
  static override id = 'LogonTypeLayer';

  override onEnable(): void {
    this.node.opacity = 0;
    this.node.runAction(fadeIn(0.2));
  }
}
