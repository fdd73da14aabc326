import { markAtlas } from '../../../art/marks/atlas';
import { g_the_global_data } from '../../../base/class_global_data';
import type { tagUserData } from '../../../base/GlobalDef';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { type Component, type Label, type Node, Sprite } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { nicknameOf } from '../../../table/popups/nickname';
import { isPointTable } from '../../../table/rooms';
import type { WidgetScene } from '../../../table/widgets/kit';
import { BillLayer } from '../../../table/widgets/results/BillLayer';
import { billText } from '../../../table/widgets/results/bill';
import type { ResultRow } from './ResultRow';
import { resultHeight } from './resultNodes';

type BillScene = WidgetScene & { get_user_data(chair: number): tagUserData | null };

/** +25, 0 or -10. */
export const amountOf = (total: number) => (total > 0 ? `+${total}` : String(total));

/** The bill of a friend table of partners: a line for each chair, and the way out. */
export abstract class FriendBill extends BillLayer {
  protected abstract readonly kind: number;
  /** Title of the bill, until the server sends a name. */
  protected abstract readonly gameName: string;

  /** Seconds to look at the table first. */
  protected readonly wait: number = 0;

  /** Lines by chair. */
  endPlayInfo: ResultRow[] = [];
  m_pGameName!: Label;
  m_pBtnCopyBill!: Node;
  m_pBtnCopyBillH5!: Node;

  /** Shows the bill for the given number of players, unless there are more than lines. */
  ShowRoundEnd({ nWinLose }: { nWinLose: readonly number[] }, players = this.endPlayInfo.length) {
    if (players <= 0 || players > this.endPlayInfo.length) return;
    const name = g_the_global_data.m_MapGameName.find(this.kind) ?? this.gameName;
    this.part(Popup).open(this.wait);
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas('roundEnd');
    this.m_pGameName.text = name;
    this.m_pImgBack.height = resultHeight(players);
    const lines = this.endPlayInfo.flatMap((row, chair) => {
      const user = chair < players ? (this.scene as BillScene | null)?.get_user_data(chair) : null;
      row.node.active = Boolean(user);
      return user ? [this.fill(row, user, nWinLose[chair] ?? 0)] : [];
    });
    this.m_strBill = this.textOf(name, lines);
    this.m_pBtnCopyBill.active = this.canKeepPicture;
    this.m_pBtnCopyBillH5.active = !this.canKeepPicture;
  }

  OnClickEvent(_button: Component | null, command: string) {
    this.kit.sounds.playBtnClick();
    if (command === '复制账单') this.keepBill();
    else if (command.startsWith('解散')) this.scene?.on_btn_return_ok();
  }

  protected textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return billText(game, new Date(), players, { colon: '：', amount: amountOf });
  }

  private fill(row: ResultRow, user: tagUserData, total: number) {
    const name = nicknameOf(user.dwUserID);
    row.show(name, user, total, isPointTable());
    row.score.text = amountOf(total);
    row.markOwn(user.dwUserID === g_the_global_data._the_user_data._int_user_id);
    if (row.owner) row.owner.active = user.dwUserID === g_the_game_room._the_table_info2.dwTableOwner;
    return [name, total] as const;
  }
}
