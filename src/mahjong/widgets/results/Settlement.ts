import type { CMD_GF_DiamondFee } from '../../../base/GlobalFrame';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { rankWinLose } from '../../../base/screen';
import {
  type AnyPicture,
  type Component,
  instantiate,
  type Label,
  type Node,
  type NodeData,
  type PictureSource,
  Sprite,
} from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { nicknameOf } from '../../../table/popups/nickname';
import { tableAbove } from '../../../table/tableAbove';
import { BillLayer } from '../../../table/widgets/results/BillLayer';
import { billText } from '../../../table/widgets/results/bill';
import type { MahjongTable } from '../MahjongTable';
import { EndNode } from './EndNode';

/** Seconds for which the winner's hand is shown before the result opens. */
export const winnerTime = 1;
/** Above and below the rows, in all. */
const margins = 60;

/** The server's bill at the end of a friend table. */
export interface Bill {
  /** By chair. */
  nWinLose: number[];
  /** Number of the game. */
  nTime: number;
  /** Above 0 when the table ended early. Only some games send it. */
  nReason?: number;
}

/** The result of a hand and the bill of a friend table, with a row for each player. */
export abstract class Settlement extends BillLayer {
  m_pEndNode!: NodeData;
  m_pWinLosAtlas!: PictureSource;
  m_pImgLogo!: Node;
  m_pBtnShare!: Node;
  m_pBtnReady!: Node;
  m_pBtnClose!: Node;
  m_pBtnDiss!: Node;
  m_pBtnBill!: Node;
  m_pBtnCopyBill!: Node;
  m_pBtnCopyBillH5!: Node;
  m_pTxtInfo!: Label;
  m_pImgDiamondFee!: Node;
  m_pBMFFee!: Label;
  m_pBMFOrig!: Label;
  m_pImgRedline!: Node;
  m_pEndNodePanel!: Node;
  /** The picture behind the panel: a sun after a win, a moon after a loss. */
  scenery!: Sprite;
  sceneries!: Record<'won' | 'lost', AnyPicture>;

  override onLoad() {
    const hidden = [this.m_pBtnBill, this.m_pBtnCopyBill, this.m_pBtnCopyBillH5, this.m_pBtnDiss];
    for (const node of [...hidden, this.m_pImgDiamondFee]) node.active = false;
    const { m_pImgBack: back, m_pEndNodePanel: rows } = this;
    rows.on('size', () => {
      back.height = rows.height + margins;
    });
  }

  /** Shows the result of a hand, for which each game has a record of its own. */
  abstract ShowWinLoseDetail(end: object): void;

  /** Shows the bill, and keeps it as a text for sharing. */
  ShowRoundEnd({ nWinLose, nTime }: Bill) {
    const { _the_table_info2: table } = g_the_game_room;
    const { m_UserData } = this.scene.data;
    const order = rankWinLose(nWinLose, [...this.scene.playing]);
    this.showTitle('roundEnd', 'won');
    const lines = this.addRows((row, chair) => {
      const user = m_UserData[chair];
      row.m_pHeadNodeUI.SetUserData(user);
      if (user.dwUserID === table.dwTableOwner) row.m_pHeadNodeUI.SetRoomMaster();
      row.showScore(row.m_pTxtEndWinLose, nWinLose[chair]);
      row.showMedal(order.indexOf(chair));
      return [nicknameOf(user.dwUserID), nWinLose[chair]] as const;
    });
    this.m_strBill = billText(this.scene.gameName, new Date(), lines);
    this.m_pBtnReady.active = this.m_pBtnBill.active = false;
    this.m_pBtnDiss.active = true;
    this.m_pBtnCopyBill.active = this.canKeepPicture;
    this.m_pBtnCopyBillH5.active = !this.canKeepPicture;
    this.m_pTxtInfo.text = `房号：${table.pass}局号：${nTime}`;
  }

  ShowDiamondFee({ diamond, orig }: CMD_GF_DiamondFee) {
    const isCheaper = diamond !== orig;
    this.m_pImgDiamondFee.active = true;
    this.m_pBMFFee.text = `x${diamond}`;
    this.m_pBMFOrig.text = `x${orig}`;
    this.m_pBMFOrig.node.active = this.m_pImgRedline.active = isCheaper;
  }

  /** Updates gold and scores, which change while the result is open. */
  updateScore() {
    for (const [chair, user] of this.scene.data.m_UserData.entries()) {
      this.rowOf(chair)?.m_pHeadNodeUI.SetUserData(user);
    }
  }

  createEndNode() {
    return instantiate(this.m_pEndNode);
  }

  OnClickEvent(_button: Component | null, command: string) {
    this.scene.sounds.playMusic('btn');
    if (command === '准备') {
      if (this.scene.isLineLost) return;
      this.part(Popup).close();
      this.scene.OnClickEvent(null, '准备');
    } else if (command === '查看账单') this.openBill();
    else if (command === '解散房间') this.scene.on_btn_return_ok();
    else if (command === '复制账单') this.keepBill();
    else if (command === 'Close') {
      this.part(Popup).close();
      this.scene.replay.takeBackRoom();
    }
  }

  override get scene() {
    return tableAbove<MahjongTable>(this)!;
  }

  /** Shows the bill that came last. */
  protected abstract showBill(): void;

  /** Before the bill of this table has come, there are only the names and the way out. */
  private openBill() {
    const { m_bDiss, m_UserData } = this.scene.data;
    if (m_bDiss) return this.showBill();
    this.showTitle('roundEnd', 'won');
    this.addRows((row, chair) => row.m_pHeadNodeUI.SetUserData(m_UserData[chair]));
    this.m_pBtnBill.active = false;
    this.m_pBtnDiss.active = true;
  }

  /** Whether only the bill follows, which may have come already. */
  protected get isLastHand() {
    return this.scene.data.m_bDiss;
  }

  /** Shows only the button for the next hand, or for the bill. */
  protected offerNext() {
    for (const node of [this.m_pBtnDiss, this.m_pBtnCopyBill, this.m_pBtnCopyBillH5]) node.active = false;
    this.m_pTxtInfo.text = '';
    this.m_pBtnBill.active = this.isLastHand;
    this.m_pBtnReady.active = !this.isLastHand;
    if (g_the_game_room.isFriendRoom) this.m_pBtnClose.active = false;
  }

  /** Shows the mark for how a player came to the result; null hides it. */
  protected showBadge({ m_pImgLogo: badge }: EndNode, frame: string | null) {
    badge.scale = 0.5;
    badge.active = frame !== null;
    badge.getComponent(Sprite)!.picture = frame ? this.m_pWinLosAtlas(frame) : null;
  }

  protected rowOf(chair: number) {
    return this.m_pEndNodePanel.find(String(chair))?.getComponent(EndNode) ?? null;
  }

  protected showTitle(frame: string, scenery: keyof Settlement['sceneries'], wait = 0) {
    this.part(Popup).open(wait);
    this.m_pImgLogo.getComponent(Sprite)!.picture = this.m_pWinLosAtlas(frame);
    this.scenery.picture = this.sceneries[scenery];
  }

  /** Adds a row for each player who took part, by chair, and returns the results of `fill`. */
  protected addRows<T>(fill: (row: EndNode, chair: number) => T) {
    this.m_pEndNodePanel.destroyChildren();
    const own = this.scene.data.GetMyChair();
    return [...this.scene.playing.entries()]
      .filter(([, isPlaying]) => isPlaying)
      .map(([chair]) => {
        const node = this.createEndNode();
        this.m_pEndNodePanel.addChild(node, 0, String(chair));
        const row = node.getComponent(EndNode)!;
        row.Clear();
        row.markOwn(chair === own);
        return fill(row, chair);
      });
  }
}
