import { Component, call, easeIn, easeOut, Layout, moveTo, type Node, sequence } from '../../../engine';
import { sceneAbove, type WidgetKit } from '../kit';

/** The bar that slides in with settings, trustee and the way out; its button makes room meanwhile. */
export abstract class TableTools extends Component {
  protected abstract readonly kit: WidgetKit;
  /** For the way in or out. */
  protected readonly seconds: number = 0.5;

  /** Behind the bar while it is out: a touch beside the bar sends it away. */
  m_pImgBack!: Node;
  m_pImgToolbar!: Node;
  m_pBtnToolbar!: Node;
  /** Heights at which bar and button rest: quick taps can't push them away. */
  private bar = 0;
  private button = 0;

  override onLoad(): void {
    this.bar = this.m_pImgToolbar.y;
    this.button = this.m_pBtnToolbar.y;
    this.m_pImgBack.active = this.m_pImgToolbar.active = false;
  }

  onClickEvent(_button: Component, command: string): void {
    this.kit.sounds.playBtnClick();
    const scene = sceneAbove(this.node, this.kit);
    if (command === 'set') scene?.m_pSetLayer?.ShowLayer(true);
    else if (command === 'robot') scene?.ActionTuoGuan();
    else if (command === 'left') scene?.LeaveGame();
    // Once a tool is taken the bar would only cover the table.
    this.ShowToolbar(command === 'toolBar');
  }

  ShowToolbar(show: boolean): void {
    const { m_pImgToolbar: bar, m_pBtnToolbar: button, m_pImgBack: back } = this;
    const ease = show ? easeOut : easeIn;
    const slide = (node: Node, y: number) => moveTo(this.seconds, node.x, y).eased(ease);
    bar.stopAllActions();
    button.stopAllActions();
    if (show) bar.active = true;
    else back.active = false;
    // A replay has one tool less.
    bar.getComponent(Layout)?.updateLayout();
    const arrive = call(() => {
      // Its shadow would be seen from above the edge.
      bar.active = back.active = show;
    });
    bar.runAction(sequence(slide(bar, this.bar - (show ? bar.height : 0)), arrive));
    button.runAction(slide(button, this.button + (show ? button.height : 0)));
  }
}
