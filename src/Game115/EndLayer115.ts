import { numeric } from '../art';
import { points, textOn } from '../art/colours';
import { markAtlas } from '../art/marks/atlas';
import type { tagUserData } from '../base/GlobalDef';
import { g_the_game_room } from '../base/room/class_game_room';
import type { ResultRow } from '../cards/widgets/ResultRow';
import { resultHeight } from '../cards/widgets/resultNodes';
import { Component, type Label, type Node, type PictureSource, Sprite } from '../engine';
import { Popup } from '../Public/Popup';
import { nicknameOf } from '../table/popups/nickname';
import { sceneAbove } from '../table/widgets/kit';
import type { struct_game_finish } from './common/GameMessage115';
import type { GameScene115 } from './GameScene115';
import { kit } from './kit';

/** Time to look at the last play. */
const lastLook = 1;
const medals = ['rank_first', 'rank_second', 'rank_third', 'rank_four'];

/** What a hand came to: a line for each chair, and the way on. */
export class EndLayer extends Component {
  static override id = 'EndLayer115';
  m_pWinLosAtlas: PictureSource = markAtlas;
  m_pImgBack!: Node;
  /** By chair. More players than there are lines have no result. */
  endPlayInfo: ResultRow[] = [];
  m_pJianFen: Label[] = [];
  m_pAward: Label[] = [];
  m_pBtnChange!: Node;
  m_pBtnReady!: Node;
  m_pBtnDiss!: Node;
  m_pBtnBill!: Node;
  m_pBtnClose!: Node;

  private get scene() {
    return sceneAbove<GameScene115>(this.node, kit);
  }

  ShowOneWinLose(finish: struct_game_finish, players: number): void {
    const { scene, endPlayInfo: rows } = this;
    if (!scene || players <= 0 || players > rows.length) return;
    this.part(Popup).open(lastLook);
    this.m_pImgBack.height = resultHeight(players) + 30;
    const isWon = finish._int_gold[scene.get_self_chair_id()] >= 0;
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas(isWon ? 'win' : 'lost');
    for (const [chair, row] of rows.entries()) {
      const user = chair < players ? scene.get_user_data(chair) : null;
      row.node.active = user !== null;
      if (user) this.fill(chair, user, finish);
    }
    this.SetReadyBtn(scene.isFriendTable);
  }

  /** After the last hand of a friend table only its bill is left. */
  SetReadyBtn(isAmongFriends: boolean): void {
    const { nJS, wTablePlayRanderTimes: played } = g_the_game_room._the_table_info2;
    const isLast = isAmongFriends && played === nJS;
    const isWatching = this.scene?.isWatching ?? false;
    this.m_pBtnChange.active = !isAmongFriends && !isWatching;
    this.m_pBtnReady.active = !isLast && !isWatching;
    this.m_pBtnBill.active = isLast;
    this.m_pBtnClose.active = !isLast;
    this.m_pBtnDiss.active = false;
  }

  OnClickEvent(_button: Component | null, command: string): void {
    if (command === '准备' || command === '换桌') {
      this.close();
      this.scene?.OnClickEvent(null, command);
      return;
    }
    kit.sounds.playBtnClick();
    if (command === '关闭') this.close();
    if (command === '查看账单') this.scene?.showBillLayer();
    if (command === '解散房间') this.scene?.on_btn_return_ok();
  }

  close(): void {
    this.part(Popup).close();
  }

  private fill(chair: number, user: tagUserData, finish: struct_game_finish) {
    const { scene, endPlayInfo, m_pJianFen, m_pAward } = this;
    const row = endPlayInfo[chair];
    row.show(nicknameOf(user.dwUserID), user, finish._int_gold[chair], scene!.isFriendTable);
    if (finish._int_gold[chair] === 0) grey(row.score);
    row.markOwn(chair === scene!.get_self_chair_id());
    const caught = finish._int_jianfen[chair];
    m_pJianFen[chair].text = caught > 0 ? `+${caught}` : caught;
    m_pJianFen[chair].color = numeric(caught > 0 ? points.paper.gain : textOn.paperHint);
    m_pAward[chair].text = `x${finish._int_award[chair]}`;
    row.medal!.picture = this.m_pWinLosAtlas(medals[finish._byte_ranks[chair] - 1] ?? medals[0]);
    row.owner!.active =
      scene!.isFriendTable && user.dwUserID === g_the_game_room._the_table_info2.dwTableOwner;
  }
}

function grey(label: Label) {
  label.text = 0;
  label.color = numeric(textOn.paperHint);
}
