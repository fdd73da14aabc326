import { g_the_global_data, HINTKICKUSERMESSAGE } from '../../base/class_global_data';
import { ROOMMODE_MATCH, ROOMMODE_NOCHEAT } from '../../base/GlobalDef';
import { isWeChatGame, SHOW_FASTPAY } from '../../base/lobby_define';
import { NotificationCenter } from '../../base/NotificationCenter';
import { g_the_game_room } from '../../base/room/class_game_room';
import { stage } from '../../engine';
import { Popup } from '../../Public/Popup';
import { readGoldRefusal } from '../../Public/pay/goldRefusal';
import { ask, takeBack, tell } from '../../Public/speech';
import { hosts } from '../../platform/hosts';
import type { Table } from '../Table';

const mayBuy = () => !isWeChatGame() || !hosts.miniGame.isOnApple;

const HAND_GOES_ON = '现在离开将自动托管到本局游戏结束，确定要离开？';
const FRIENDS_WAIT = '现在离开将导致其他玩家等待，确定要离开？';
const KEEP_ROOM = '您是否希望保留当前房间，等待其他好友加入？保留房间期间将无法进入金币场。';

/** The ways back to the lobby: by the player's choice, or because the server closes the game. */
export class WaysOut {
  constructor(private readonly table: Table) {}

  /**
   * Leaves the table. Asks first if other players would have to go on without the player, unless the
   * connection is lost.
   */
  leave() {
    const { table } = this;
    if (table.isLineLost) return this.keepSeat();
    const isPlayer = table.get_self_user_data() !== null && !table.isOnlooker && !table.isReplay;
    if (!isPlayer || !this.isBound) this.leaveForGood();
    else if (!table.isFriendTable) this.confirm(HAND_GOES_ON);
    else if (table.handsPlayed > 0) this.confirm(FRIENDS_WAIT);
    else this.askAboutRoom();
  }

  /** Closes the question about leaving when its reason has ended. */
  reconsider() {
    if (!this.isBound) for (const question of [HAND_GOES_ON, FRIENDS_WAIT]) takeBack(question);
    const { data, handsPlayed, m_pDialogLayer: dialog } = this.table;
    if (data.m_bDiss) dialog.part(Popup).close();
    else if (handsPlayed > 0) dialog.takeBack(KEEP_ROOM);
  }

  /** Goes to the lobby and keeps the seat: the server plays for the player, or keeps it free. */
  keepSeat() {
    this.table.close_game();
    stage.loadScene('LobbyScene');
  }

  /**
   * Goes to the lobby after the server or a clock has ended the stay. The lobby shows the reason; a game that never
   * ends shows it first, and the player goes.
   */
  close(text: string) {
    const { table } = this;
    if (text === '') return;
    // At once, so that no clock ends the stay and no lost line is sought while the player reads or buys gold.
    table.close_game();
    if (this.offerGold(text)) return;
    if (table.traits.neverEnds) {
      this.hideToast();
      return tell(text, () => table.on_btn_return_ok());
    }
    stage.loadScene('LobbyScene', () => NotificationCenter.postNotification(HINTKICKUSERMESSAGE, text));
  }

  /**
   * Goes to the lobby when the server has taken the seat without a word. Not where it gives another one, and from no
   * bill.
   */
  seatLost() {
    const { table } = this;
    const { people, _the_room_data: room } = g_the_game_room;
    const isSeated = table.get_user_data_by_user_id(table._int_user_id) !== null;
    const getsAnother = people.isMoving || [ROOMMODE_MATCH, ROOMMODE_NOCHEAT].includes(room._int_room_mode);
    if (isSeated || getsAnother || table.isReplay || table.data.m_bDiss) return;
    table.on_game_close(table.reason || '您被系统自动离开，请重新进入');
  }

  /** If the text is a refusal for lack of gold, offers to buy some. Returns whether it is one. */
  offerGold(text: string) {
    const { table } = this;
    const refusal = readGoldRefusal(text);
    const shop = table.m_pFastPayLayer;
    if (!refusal || !shop) return false;
    this.hideToast();
    const { needed = 0 } = refusal;
    const lacking = needed && needed - g_the_global_data.get_self_gold();
    const buy = () => shop.ShowLayer(true, SHOW_FASTPAY, lacking);
    if (mayBuy()) ask(text, buy, () => table.on_btn_return_ok());
    else tell(`您的金币不足${needed}, 不能继续游戏！`, () => table.on_btn_return_ok());
    return true;
  }

  /** The text that a box shows now came as a toast, too. */
  private hideToast() {
    this.table.m_pTastLayer.node.active = false;
  }

  private get isBound() {
    const { table } = this;
    return table.isFriendTable ? !table.data.m_bDiss : table.mustStay;
  }

  /** Both answers end the stay. The back key, pressed once more, takes the question back. */
  private askAboutRoom() {
    const { table } = this;
    const question = table.m_pDialogLayer.part(Popup);
    if (question.isOpen) return question.close();
    table.choose(KEEP_ROOM, ['保留房间', table.on_btn_return_ok], ['解散房间', table.on_btn_diss_ok]);
  }

  private leaveForGood() {
    this.table.sounds.stopBgMusic();
    this.table.leave_game();
    stage.loadScene('LobbyScene');
  }

  private confirm(question: string) {
    ask(question, () => this.table.on_btn_return_ok());
  }
}
