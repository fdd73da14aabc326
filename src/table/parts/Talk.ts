/*
 * Carries talk between the server, the seats and the chat history. Typed text arrives as GBK bytes
 * and goes to a bubble at the speaker's seat and into the history; text from the server itself
 * becomes a box, a toast or a line of news, as the bits of its type tell. Phrases and emotions
 * depend on `traits.say`, which builds the outgoing requests and, in `load`, supplies the handlers
 * for incoming ones. A table without it sends none.
 */
import { SMT_BROADCAST_INFO } from '../../base/CMD_Game';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { GBK2UTF8 } from '../../base/class_tools';
import type { tagUserData } from '../../base/GlobalDef';
import { SMT_EJECT } from '../../base/GlobalFrame';
import { struct_broadcast_data } from '../../base/lobby_define';
import { fill } from '../../base/record';
import { oneLine } from '../../base/tools/characters';
import { tell, toast } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { Table } from '../Table';
import type { GameRequest, TalkTraits } from '../TableTraits';
import { SeatBubbles } from '../talk/SeatBubbles';

/** Typed chat, phrases, emotions, and messages of the server. */
export class Talk implements Concern {
  private readonly bubbles = new SeatBubbles(this.table);

  constructor(private readonly table: Table) {}

  /** What others say by phrases and emotions. */
  plays: Concern['plays'];
  readonly obeys = { talk: this.open, message: this.open };

  load() {
    this.plays = this.table.traits.say?.heard(this);
    this.bubbles.load();
    this.table.m_pGameChatLayer.SetSourcePtr(this.table, this.kind);
  }

  open() {
    this.table.m_pGameChatLayer.ShowLayer(true);
  }

  /**
   * A speaker who is not the player on that chair, such as an onlooker, gets no bubble but still a
   * line in the history.
   */
  hearUser(user: tagUserData, gbkBytes: string) {
    if (!gbkBytes) return;
    const text = oneLine(GBK2UTF8(gbkBytes));
    if (this.table.playerAt(user.wChairID) === user) this.ShowChat(user.wChairID, text);
    this.table.m_pGameChatLayer.history.AddChat(user, text);
  }

  hearServer(type: number, gbkBytes: string) {
    const { table } = this;
    const text = GBK2UTF8(gbkBytes);
    // A server that only ends the stay may say nothing.
    if (!text) return;
    // The type is a set of bits, and ejection is tested first, so a text with both bits is not run
    // as news.
    if (type & SMT_EJECT) {
      tell(text);
      // `WaysOut.seatLost` gives this reason if the seat goes soon after. It is emptied again so
      // that a later loss does not show an old text.
      table.reason = text;
      table.after(2, () => (table.reason = ''));
    } else if (!(type & SMT_BROADCAST_INFO)) toast(text);
    else if (table.traits.showsBroadcasts) {
      table.runNews(text, false);
      if (table.traits.keepsBroadcasts) this.keep(text);
    }
  }

  /** Keeps a text in the history of this table and the next one. */
  private keep(text: string) {
    const said = fill(struct_broadcast_data, { _int_numid: 0, _str_msg: text });
    g_the_global_data.add_broadcast_data(said);
    this.table.m_pBroadcastLayer.AddMessage(said);
  }

  ShowChat(chair: number, text: string) {
    this.bubbles.forWords(chair)?.SetChat(this.bubbles.opensRight(chair), text);
  }

  ShowVoice(chair: number, seconds: number) {
    this.bubbles.forWords(chair)?.SetVoice(this.bubbles.opensRight(chair), '', seconds);
  }

  /**
   * Does nothing for an empty chair, a kind of table without phrases, or an index outside its
   * list.
   */
  PlayChat(chair: number, index: number) {
    const user = this.table.get_user_data(chair);
    const phrase = g_config.m_MapGameTalk.find(this.kind)?.[index];
    if (!user || !phrase) return;
    this.table.sounds.PlayTalkEffect(user.cbGender, index, g_the_global_data.get_dub() === 0);
    this.ShowChat(chair, phrase);
  }

  PlayEmotion(chair: number, index: number) {
    this.bubbles.forEmotion(chair)?.SetEmotion(this.table.viewOf(chair), index, this.table.traits.kind);
  }

  /** Sends a phrase. It is shown when the server's answer arrives, which all players get. */
  SendChat(index: number) {
    this.send('旁观不能发送语音', (say, chair) => say.phrase(chair, index));
  }

  SendEmotion(index: number) {
    this.send('旁观不能发送表情', (say, chair) => say.emotion(chair, index));
  }

  /**
   * The request is built only after `mayTalk` agrees, and with the own chair. `refusal` is the
   * text for a player who may not talk.
   */
  private send(refusal: string, request: (say: TalkTraits, chair: number) => GameRequest) {
    const { table } = this;
    const { say } = table.traits;
    if (say && table.mayTalk(refusal)) table.request(...request(say, table.get_self_chair_id()));
  }

  /**
   * Key of the phrase list and the chat layer: `talkKind` if the traits set one, otherwise `kind`.
   * Emotions use `kind` directly.
   */
  private get kind() {
    const { kind, talkKind = kind } = this.table.traits;
    return talkKind;
  }
}
