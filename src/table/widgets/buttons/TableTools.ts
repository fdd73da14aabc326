import { Component, call, easeIn, easeOut, Layout, moveTo, type Node, sequence } from '../../../engine';
import { tableAbove } from '../../tableAbove';

/** A bar that slides in with settings, trustee and the way out. Its button slides away in the meantime. */
export abstract class TableTools extends Component {
  /** Seconds for sliding in or out. */
  protected readonly seconds: number = 0.5;

  /** Lies behind the open bar, and closes it at a touch or by the back key. */
  m_pImgBack!: Node;
  m_pImgToolbar!: Node;
  m_pBtnToolbar!: Node;
  /** Heights of the hidden bar and the button. They are fixed, so that quick taps can't displace them. */
  private bar = 0;
  private button = 0;

  override onLoad() {
    this.bar = this.m_pImgToolbar.y;
    this.button = this.m_pBtnToolbar.y;
    this.m_pImgBack.active = this.m_pImgToolbar.active = false;
  }

  onClickEvent(_button: Component, command: string) {
    const table = tableAbove(this);
    table?.sounds.playBtnClick();
    if (command === 'set') table?.m_pSetLayer?.ShowLayer(true);
    else if (command === 'robot') table?.ActionTuoGuan();
    else if (command === 'left') table?.LeaveGame();
    // Closes the bar after a tool is chosen, because it covers the table.
    this.ShowToolbar(command === 'toolBar');
  }

  ShowToolbar(show: boolean) {
    const { m_pImgToolbar: bar, m_pBtnToolbar: button, m_pImgBack: back } = this;
    const ease = show ? easeOut : easeIn;
    const slide = (node: Node, y: number) => moveTo(this.seconds, node.x, y).eased(ease);
    back.active = show;
    bar.stopAllActions();
    button.stopAllActions();
    if (show) bar.active = true;
    // In a replay the bar has one tool less.
    bar.getComponent(Layout)?.updateLayout();
    const arrive = call(() => {
      // The hidden bar is inactive, because its shadow would be visible at the upper edge.
      bar.active = show;
    });
    bar.runAction(sequence(slide(bar, this.bar - (show ? bar.height : 0)), arrive));
    button.runAction(slide(button, this.button + (show ? button.height : 0)));
  }
}
