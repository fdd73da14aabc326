import { markAtlas } from '../../../art/marks/atlas';
import type { tagUserData } from '../../../base/GlobalDef';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { type AnyPicture, Component, type Node, Sprite } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { nicknameOf } from '../../../table/popups/nickname';
import { isPointTable } from '../../../table/rooms';
import { tableAbove } from '../../../table/tableAbove';
import { amountOf } from '../../widgets/results/FriendBill';
import type { ResultRow } from '../../widgets/results/ResultRow';
import { captionHeight, resultHeight } from '../../widgets/results/resultNodes';
import type { BombScene } from './BombScene';

/** Seconds to look at the last play. */
const lastLook = 1;

/**
 * The result of a hand: a line for each player, and the buttons for what follows. A game fills the columns
 * between name and amount.
 */
export abstract class HandResult<Finish extends { _int_gold: number[] }> extends Component {
  m_pImgBack!: Node;
  endPlayInfo: ResultRow[] = [];
  m_pBtnChange!: Node;
  m_pBtnReady!: Node;
  m_pBtnDiss!: Node;
  m_pBtnBill!: Node;
  m_pBtnClose!: Node;
  scenery!: Sprite;
  sceneries!: Record<'won' | 'lost', AnyPicture>;

  protected abstract fillColumns(line: number, chair: number, finish: Finish, user: tagUserData): void;

  /** Whether a bill follows the last hand; in a replay there is none. */
  protected get hasBill() {
    return !this.scene.isReplay;
  }

  /** Whether the user has won the hand, by the user's gain or loss. */
  protected isWon(amount: number) {
    return amount >= 0;
  }

  protected get scene() {
    return tableAbove<BombScene>(this)!;
  }

  /** Shows the result. It ignores one with more players than lines. */
  protected showHand(finish: Finish, chairs: readonly number[]) {
    const { scene, endPlayInfo: rows } = this;
    if (chairs.length === 0 || chairs.length > rows.length) return;
    this.part(Popup).open(lastLook);
    this.m_pImgBack.height = resultHeight(chairs.length) + captionHeight;
    const isWon = this.isWon(finish._int_gold[scene.get_self_chair_id()]);
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas(isWon ? 'win' : 'lost');
    this.scenery.picture = this.sceneries[isWon ? 'won' : 'lost'];
    for (const [line, row] of rows.entries()) {
      const chair = chairs[line];
      const user = chair === undefined ? null : scene.get_user_data(chair);
      row.node.active = user !== null;
      if (user) this.fill(line, chair, finish, user);
    }
    this.SetReadyBtn(scene.isFriendTable);
    scene.replay.makeRoom();
  }

  /** Shows the buttons. After the last hand of a friend table only its bill can be opened. */
  SetReadyBtn(isAmongFriends: boolean) {
    const { nJS, wTablePlayRanderTimes: played } = g_the_game_room._the_table_info2;
    const { data, isWatching, mayChangeTable } = this.scene;
    const isLast = isAmongFriends && (played === nJS || data.m_bDiss) && this.hasBill;
    this.m_pBtnChange.active = !isWatching && mayChangeTable;
    this.m_pBtnReady.active = !isLast && !isWatching;
    this.m_pBtnBill.active = isLast;
    this.m_pBtnClose.active = !isLast;
    this.m_pBtnDiss.active = false;
  }

  OnClickEvent(_button: Component | null, command: string) {
    if (command === '准备' || command === '换桌') {
      if (this.scene.isLineLost) return;
      this.close();
      this.scene.OnClickEvent(null, command);
      return;
    }
    this.scene.sounds.playBtnClick();
    if (command === '关闭') this.close();
    if (command === '查看账单') this.scene.showBillLayer();
    if (command === '解散房间') this.scene.on_btn_return_ok();
  }

  close() {
    this.part(Popup).close();
    this.scene.replay.takeBackRoom();
  }

  private fill(line: number, chair: number, finish: Finish, user: tagUserData) {
    const { isFriendTable } = this.scene;
    const row = this.endPlayInfo[line];
    const amount = finish._int_gold[chair];
    row.show(nicknameOf(user.dwUserID), user, amount, isPointTable());
    row.score.text = amountOf(amount);
    row.markOwn(chair === this.scene.get_self_chair_id());
    if (row.owner) {
      row.owner.active = isFriendTable && user.dwUserID === g_the_game_room._the_table_info2.dwTableOwner;
    }
    this.fillColumns(line, chair, finish, user);
  }
}
