/*
 * Fills one row of the chat history with a text or a voice clip. The row has the same parts twice,
 * once for each side. Both setters first call `begin`, which hides everything, picks the side by
 * the user's id and fills in picture and name; they then show their own bubble and set the height
 * of the row. ChatLayer uses its oldest rows again, so a row must accept new content of either
 * type and side.
 */
import { g_the_global_data, MSG_CLICK_VOICE2, ownId } from '../../base/class_global_data';
import type { tagUserData } from '../../base/GlobalDef';
import { NotificationCenter } from '../../base/NotificationCenter';
import { getLableRealSize } from '../../base/screen';
import { type Button, Component, type Label, type Sprite } from '../../engine';
import type { PlayerPicture } from '../../Public/panels/PlayerPicture';
import { nicknameOf } from '../popups/nickname';

/** Space around the text, besides that of every text. */
const margin = { width: 23, height: 6 };
/** Height of the name above the bubble. */
const nameHeight = 26;

/** A row of the chat history: other players on the left, the user on the right. */
export class ChatNode2 extends Component {
  static override id = 'ChatNode2';
  m_pImgHeadLeft!: PlayerPicture;
  m_pImgHeadRight!: PlayerPicture;
  m_pImgLeftBack!: Sprite;
  m_pImgRightBack!: Sprite;
  m_pTextLeft!: Label;
  m_pTextRight!: Label;
  m_pTextNameLeft!: Label;
  m_pTextNameRight!: Label;
  m_pTextLeftVoiceTime!: Label;
  m_pTextRightVoiceTime!: Label;
  m_pBtnLeftVoice!: Button;
  m_pBtnRightVoice!: Button;
  m_bSelf = false;
  m_iNumid = 0;
  /** Address of a voice clip. */
  m_strPath = '';

  SetChat(user: tagUserData, text: string) {
    const { paper, words } = this.begin(user);
    words.text = text;
    // Lines break at 60 percent of the row's width, which is 240 in a row of 400.
    const { width, height } = getLableRealSize(words, 0.6 * this.node.width);
    paper.setSize(width + margin.width, height + margin.height);
    paper.active = true;
    // Needs the new size of the bubble, so it comes last. A text 30 high gives a bubble of 36 and
    // a row of 62.
    this.node.height = nameHeight + paper.height;
  }

  SetVoice(user: tagUserData, url: string, seconds: number) {
    const { voice, time } = this.begin(user);
    // Kept on the row, because a click posts the row itself and not the address.
    this.m_strPath = url;
    time.text = `${seconds}″`;
    voice.active = true;
    this.node.height = nameHeight + voice.height;
  }

  /**
   * Hides both halves, since a row that is used again may have shown the other side before. The
   * row's own node stays active.
   */
  Clear() {
    for (const isOwn of [true, false]) {
      const { head, name, paper, voice } = this.half(isOwn);
      for (const node of [head.node, name.node, paper, voice]) node.active = false;
    }
  }

  onClickBtn() {
    g_the_global_data.playMusic('click');
    NotificationCenter.postNotification(MSG_CLICK_VOICE2, this);
  }

  /**
   * Clears first, then shows only the picture and the name. The bubble is left to the caller,
   * which gets the chosen half and so writes on the same side.
   */
  private begin({ dwUserID, wFaceID, dwUserRight, cbGender }: tagUserData) {
    this.Clear();
    this.m_iNumid = dwUserID;
    this.m_bSelf = dwUserID === ownId();
    const half = this.half(this.m_bSelf);
    half.head.show({ userid: dwUserID, faceid: wFaceID, right: dwUserRight, sex: cbGender });
    half.name.text = nicknameOf(dwUserID);
    half.head.node.active = half.name.node.active = true;
    return half;
  }

  /**
   * Both halves have the same keys, so callers need not know which side they fill.
   */
  private half(isOwn: boolean) {
    return isOwn
      ? {
          head: this.m_pImgHeadRight,
          name: this.m_pTextNameRight,
          paper: this.m_pImgRightBack.node,
          words: this.m_pTextRight,
          voice: this.m_pBtnRightVoice.node,
          time: this.m_pTextRightVoiceTime,
        }
      : {
          head: this.m_pImgHeadLeft,
          name: this.m_pTextNameLeft,
          paper: this.m_pImgLeftBack.node,
          words: this.m_pTextLeft,
          voice: this.m_pBtnLeftVoice.node,
          time: this.m_pTextLeftVoiceTime,
        };
  }
}
