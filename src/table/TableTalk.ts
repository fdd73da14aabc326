/*
 * Shows what is said at the table as bubbles beside the heads and lines in the chat history, and
 * sorts server texts into dialogs, notices and broadcasts. A phrase or emotion is sent by
 * `sendToTable`, with a record built by the game's traits, and appears only once `PlayChat` or
 * `PlayEmotion` is called for it. Messages name a chair, but bubbles are stored by view, so each
 * lookup goes through `viewOf`. Until `makeBubbles` has run, showing a bubble does nothing.
 */
import { SMT_EJECT } from '../base/CMD_Frame';
import { SMT_BROADCAST_INFO } from '../base/CMD_Game';
import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { GBK2UTF8 } from '../base/class_tools';
import type { tagUserData } from '../base/GlobalDef';
import { sizeof } from '../base/lobby_define';
import { instantiate, type Node, type NodeData } from '../engine';
import type { SeatBubble } from './panels';
import { TablePopups } from './TablePopups';
import type { GameRequest } from './TableTraits';

/** Typed chat, phrases, emotions, and what the server says to the table. */
export abstract class TableTalk extends TablePopups {
  m_prfChatNode: NodeData | null = null;
  /** By view; none while tables have no bubbles. */
  m_pChatNode: SeatBubble[] = [];

  CreateChatNode(): Node | null {
    return this.m_prfChatNode && instantiate(this.m_prfChatNode);
  }

  protected makeBubbles() {
    this.seats.forEach(({ m_pHeadNode: { node: head } }, view) => {
      const bubble = this.CreateChatNode();
      if (!bubble) return;
      bubble.active = false;
      // A bubble that opens to the left is moved by its own width: one 200 wide is placed at x =
      // -200, one that opens to the right at 0.
      bubble.setPosition(this.opensRight(view) ? 0 : -bubble.width, 0);
      head.addChild(bubble, 105);
      this.m_pChatNode[view] = bubble.getComponent('ChatNode') as SeatBubble;
    });
  }

  override on_game_user_chat(user: tagUserData, gbkBytes: string) {
    if (!gbkBytes) return true;
    const text = GBK2UTF8(gbkBytes);
    // A bubble needs the sender to be the very user seated at that chair. Anybody else, such as an
    // onlooker, appears only in the history.
    if (this.playerAt(user.wChairID) === user) this.ShowChat(user.wChairID, text);
    this.m_pGameChatLayer?.history.AddChat(user, text);
    return true;
  }

  override on_system_message(type: number, gbkBytes: string) {
    const text = GBK2UTF8(gbkBytes);
    // `type` is a set of flags, tested in order: an ejection wins even if the broadcast flag is
    // set too. A broadcast is dropped at tables whose traits do not show them.
    if (type & SMT_EJECT) this.tell(text);
    else if (!(type & SMT_BROADCAST_INFO)) this.say(text);
    else if (this.traits.showsBroadcasts) this.m_pGameBroadCast.show(text, false);
    return true;
  }

  ShowChat(chair: number, text: string) {
    const view = this.viewOf(chair);
    this.m_pChatNode[view]?.SetChat(this.opensRight(view), text);
  }

  /** The server answers with the same to everybody; until then nothing is shown. */
  SendChat(index: number) {
    this.sendToTable('旁观不能发送语音', (chair) => this.traits.say.phrase(chair, index));
  }

  SendEmotion(index: number) {
    this.sendToTable('旁观不能发送表情', (chair) => this.traits.say.emotion(chair, index));
  }

  PlayChat(chair: number, index: number) {
    const user = this.get_user_data(chair);
    if (!user) return;
    this.sounds.PlayTalkEffect(user.cbGender, index, g_the_global_data.get_dub() === 0);
    // The sound is played even if the phrase has no text in the configuration; the bubble then
    // gets an empty string.
    this.ShowChat(chair, g_config.m_MapGameTalk.find(this.talkKind)?.[index] ?? '');
  }

  PlayEmotion(chair: number, index: number) {
    const view = this.viewOf(chair);
    this.m_pChatNode[view]?.SetEmotion(view, index, this.talkKind);
  }

  protected openChat() {
    this.m_pGameChatLayer?.ShowLayer(true);
  }

  protected get talkKind() {
    // `??` falls back only when `talkKind` is left out, so a kind of 0 would still be respected.
    return this.traits.talkKind ?? this.traits.kind;
  }

  protected opensRight(view: number) {
    return !this.traits.rightViews.includes(view);
  }

  /** Onlookers keep quiet. */
  protected mayAct(refusal: string) {
    if (this.isOnlooker) this.say(refusal);
    // Also false while the own user is unknown, but then without a word, since the refusal is
    // meant for onlookers.
    return this.get_self_user_data() !== null && !this.isOnlooker;
  }

  private sendToTable(refusal: string, request: (chair: number) => GameRequest) {
    if (!this.mayAct(refusal)) return;
    const [sub, record] = request(this.get_self_chair_id());
    this.send_data4(sub, record, sizeof(record));
  }
}
