import { drawerPaper } from '../../art/panels/frames';
import { roundButton, roundLooks } from '../../art/parts/roundButton';
import { Button, Component, type Node, Sprite } from '../../engine';
import { isWeChatGame } from '../../platform/profile';
import { Popup } from '../Popup';

/** Puts a drawer at the edge where it belongs: the mini game has its own buttons at the right one. */
export class Drawer extends Component {
  static override id = 'Drawer';
  panel!: Node;
  /** Keeps the drawer at the right edge in the mini game, too, a little smaller. */
  keepsEdge = false;

  override arrange() {
    if (!isWeChatGame()) return;
    if (!this.keepsEdge) this.changeEdge();
    else if (this.panel.scale === 1) {
      this.panel.scale = 0.88;
      this.panel.realign();
    }
  }

  private changeEdge() {
    const { panel } = this;
    if (this.part(Popup).from === 'left') return;
    const paper = panel.child('paper');
    const knob = panel.child('close');
    this.part(Popup).from = 'left';
    panel.align = { left: 24, top: 0, bottom: 0 };
    paper.align = { left: -124, right: -32, top: 0, bottom: 0 };
    paper.getComponent(Sprite)!.picture = drawerPaper('left');
    knob.align = { right: -59, centerY: 0 };
    knob.getComponent(Sprite)!.picture = roundButton('caret-left-bold', 'felt', 54);
    knob.getComponent(Button)!.looks = roundLooks('caret-left-bold', 'felt', 54);
    for (const part of [panel, paper, knob]) part.realign();
  }
}
