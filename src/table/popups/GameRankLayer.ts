import { numeric } from '../../art';
import { points } from '../../art/colours';
import { g_the_global_data } from '../../base/class_global_data';
import type { tagUserData } from '../../base/GlobalDef';
import { rankWinLose } from '../../base/screen';
import type { Label, Node } from '../../engine';
import { FoldingPanel } from '../widgets/FoldingPanel';
import { nicknameOf } from './nickname';

/** Distance between plate and button. */
const gap = 12;
/** The same for a button that hangs on the plate, below its first line: from the right end and the lower edge. */
const hanging = { inside: 52, below: 14 } as const;

/** The scores of a friend room: a panel that unfolds from its button and folds back into it. */
export class GameRankLayer extends FoldingPanel {
  static override id = 'GameRankLayer';
  m_pRankBtnNode!: Node;
  m_pRankBg!: Node;
  m_pCloseBtnNode!: Node;
  m_pGameRankNode: Node[] = [];
  m_pTextNick: Label[] = [];
  m_pTextWinLose: Label[] = [];
  m_pGamePlayerNum = 0;
  protected override readonly open = 0.7;

  protected override get panel() {
    return this.m_pRankBg;
  }

  override onLoad() {
    const { m_pRankBg: panel, m_pRankBtnNode: button } = this;
    this.m_vBig = { x: panel.x, y: panel.y };
    this.m_vSmall = { x: button.x, y: button.y };
    panel.opacity = 0;
    button.opacity = 0;
    this.showLayer(false, false);
  }

  /** Keeps the button beside the plate, or on its lower edge. The plate's width depends on its text. */
  standBeside(plate: Node, isHanging = false) {
    const { m_pRankBg: panel, m_pRankBtnNode: button } = this;
    const place = () => {
      const { x, y, width, height } = plate.worldBox;
      this.m_vSmall = isHanging
        ? this.node.fromWorld(x + width - hanging.inside, y - hanging.below + button.height / 2)
        : this.node.fromWorld(x + width + gap + button.width / 2, y + height / 2);
      for (const folded of panel.scale ? [button] : [button, panel]) {
        folded.setPosition(this.m_vSmall.x, this.m_vSmall.y);
      }
    };
    plate.on('size', place, this);
    place();
  }

  /** Shows the players, best score first. */
  SetRankInfo(users: readonly Pick<tagUserData, 'dwUserID' | 'lScore'>[]) {
    if (users.length === 0) return;
    const order = rankWinLose(
      users.map(({ lScore }) => lScore),
      users.map(() => true),
    );
    this.m_pGameRankNode.forEach((row, place) => {
      const user = users[order[place] ?? -1];
      row.active = user !== undefined;
      if (!user) return;
      this.m_pTextNick[place].text = nicknameOf(user.dwUserID);
      const score = user.lScore;
      this.m_pTextWinLose[place].text = score > 0 ? `+${score}` : score;
      this.m_pTextWinLose[place].color = numeric(points.paper[score < 0 ? 'loss' : 'gain']);
    });
  }

  showLayer(show: boolean, animate = true) {
    if (show) this.m_pRankBg.opacity = 255;
    this.fold(show, animate);
  }

  showRankBtnNode(show: boolean) {
    this.m_pRankBtnNode.scale = show ? 1 : 0;
    if (show) this.m_pRankBtnNode.opacity = 255;
    else this.showLayer(false, false);
  }

  OnClickSpace() {
    this.onClickClose();
  }

  protected override leave() {
    this.onClickClose();
  }

  onClickClose() {
    g_the_global_data.playMusic('button');
    this.showLayer(false);
  }

  // Scripts may call these names; the client itself needs none of them.
  setGamePlayerNumber(count: number) {
    this.m_pGamePlayerNum = count;
  }
}
