import { GS_PLAYING } from '../base/CMD_Frame';
import { g_the_global_data, HINTKICKUSERMESSAGE } from '../base/class_global_data';
import { isWeChatGame, SHOW_FASTPAY } from '../base/lobby_define';
import { NotificationCenter } from '../base/NotificationCenter';
import { stage } from '../engine';
import { readGoldRefusal } from '../Public/goldRefusal';
import { hosts } from '../platform/hosts';
import { TableVote } from './TableVote';

const mayBuy = () => !isWeChatGame() || !hosts.miniGame.isOnApple;

/** The ways back to the lobby: by the player's wish, or because the server closes the game. */
export abstract class TableExit extends TableVote {
  override LeaveGame() {
    const isPlayer = this.get_self_user_data() !== null && !this.isOnlooker && !this.isReplay;
    if (!isPlayer || !this.isBound) this.leaveForGood();
    else if (!this.isFriendTable) this.askToLeave('现在离开将自动托管到本局游戏结束，确定要离开？');
    else if (this.handsPlayed > 0) this.askToLeave('现在离开将导致其他玩家等待，确定要离开？');
    else {
      this.choose(
        '您是否希望保留当前房间，等待其他好友加入？保留房间期间将无法进入金币场。',
        ['保留房间', this.on_btn_return_ok],
        ['解散房间', this.on_btn_diss_ok],
      );
    }
  }

  /** Whether others would have to play without the player. */
  protected get isBound() {
    return this.isFriendTable ? !this.data.m_bDiss : this.isInHand;
  }

  protected get isInHand() {
    return this.get_game_status() === GS_PLAYING;
  }

  /** The seat stays the player's: the server plays on for them, or keeps it free. */
  on_btn_return_ok() {
    this.close_game();
    stage.loadScene('LobbyScene');
  }

  on_btn_return_cancel() {}

  /** The server, or a clock, has ended the stay. */
  override on_game_close(text: string) {
    if (text === '' || this.offerGold(text)) return;
    this.close_game();
    stage.loadScene('LobbyScene', () => NotificationCenter.postNotification(HINTKICKUSERMESSAGE, text));
  }

  /** When the text says that gold is lacking, the player may buy some right here. */
  protected offerGold(text: string) {
    const refusal = readGoldRefusal(text);
    const shop = this.m_pFastPayLayer;
    if (!refusal || !shop) return false;
    const { needed = 0 } = refusal;
    const lacking = needed && needed - g_the_global_data.get_self_gold();
    const buy = () => shop.ShowLayer(true, SHOW_FASTPAY, lacking);
    if (mayBuy()) this.question(text, buy, this.on_btn_return_ok);
    else this.tell(`您的金币不足${needed}, 不能继续游戏！`, this.on_btn_return_ok);
    return true;
  }

  private leaveForGood() {
    this.sounds.stopBgMusic();
    this.leave_game();
    stage.loadScene('LobbyScene');
  }

  private askToLeave(question: string) {
    this.question(question, this.on_btn_return_ok, this.on_btn_return_cancel);
  }
}
