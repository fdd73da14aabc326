import { markAtlas } from '../../../art/marks/atlas';
import { ownId } from '../../../base/class_global_data';
import type { tagUserData } from '../../../base/GlobalDef';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { type Component, type Label, type Node, Sprite } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { nicknameOf } from '../../../table/popups/nickname';
import { isPointTable } from '../../../table/rooms';
import { BillLayer } from '../../../table/widgets/results/BillLayer';
import { billText } from '../../../table/widgets/results/bill';
import type { ResultRow } from './ResultRow';
import { captionHeight, resultHeight } from './resultNodes';

/** +25, 0 or -10. */
export const amountOf = (total: number) => (total > 0 ? `+${total}` : String(total));

/** The bill of a friend table: a line for each player, and the way out. */
export abstract class FriendBill extends BillLayer {
  /** Seconds to look at the table first. */
  protected readonly wait: number = 0;

  /** The lines. Players fill them in the order of their chairs, without gaps for empty ones. */
  endPlayInfo: ResultRow[] = [];
  m_pGameName!: Label;
  m_pBtnCopyBill!: Node;
  m_pBtnCopyBillH5!: Node;

  /** Shows only the way out at first: the player may open the bill before the server sends it. */
  override onLoad() {
    for (const { node } of this.endPlayInfo) node.active = false;
    this.m_pBtnCopyBill.active = this.m_pBtnCopyBillH5.active = false;
  }

  /** Shows the bill for the given number of players, unless there are more than lines. */
  ShowRoundEnd({ nWinLose }: { nWinLose: readonly number[] }, players = this.endPlayInfo.length) {
    const { scene } = this;
    if (players <= 0 || players > this.endPlayInfo.length) return;
    this.part(Popup).open(this.wait);
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas('roundEnd');
    this.m_pGameName.text = scene.gameName;
    const totals = Array.from({ length: players }, (_, chair) => {
      const user = scene.get_user_data(chair);
      return user ? [{ user, total: nWinLose[chair] ?? 0 }] : [];
    }).flat();
    this.m_pImgBack.height = resultHeight(totals.length) + captionHeight;
    for (const [line, { node }] of this.endPlayInfo.entries()) node.active = line < totals.length;
    const lines = totals.map(({ user, total }, line) => this.fill(this.endPlayInfo[line], user, total));
    this.m_strBill = this.textOf(scene.gameName, lines);
    this.m_pBtnCopyBill.active = this.canKeepPicture;
    this.m_pBtnCopyBillH5.active = !this.canKeepPicture;
  }

  OnClickEvent(_button: Component | null, command: string) {
    this.scene.sounds.playBtnClick();
    if (command === '复制账单') this.keepBill();
    else if (command.startsWith('解散')) this.scene.on_btn_return_ok();
  }

  protected textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return billText(game, new Date(), players, { colon: '：', amount: amountOf });
  }

  private fill(row: ResultRow, user: tagUserData, total: number) {
    const name = nicknameOf(user.dwUserID);
    row.show(name, user, total, isPointTable());
    row.score.text = amountOf(total);
    row.markOwn(user.dwUserID === ownId());
    if (row.owner) row.owner.active = user.dwUserID === g_the_game_room._the_table_info2.dwTableOwner;
    return [name, total] as const;
  }
}
