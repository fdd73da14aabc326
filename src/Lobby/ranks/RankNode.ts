import { medal } from '../../art/marks/medals';
import { rankRow } from '../../art/panels/ranks';
import { listRow } from '../../art/parts/rows';
import { MSG_REVIEW_USER_INFORMATION, NotifyData, NotifyType, ownId } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component, type Label, type Node, type Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { PlayerPicture } from '../../Public/panels/PlayerPicture';
import { writeClipped } from '../../Public/panels/writeClipped';
import { rankAmount } from './rankAmount';

/** A player in a ranking. */
export interface Ranked {
  userid: number;
  /** Number of a built-in picture. */
  head: number;
  sex: number;
  nick: string;
  gold: number;
  uright?: number;
  pay?: number;
  /** The place; 0 for a player who is not in the ranking. */
  place: number;
}

/** The state of the week's award: it can be fetched, it has been fetched, or there is none. */
export const AWARD = { waits: 0, taken: 1, none: -1 } as const;

const longestName = 200;
/** Where the amount ends: at the row's end, or before the button of an award. */
const amountAt = { end: 412, beforeAward: 230 };

/** A row of a ranking. Its page handles the button of the award. */
export class RankNode extends Component {
  static override id = 'RankNode';
  m_pImgBack!: Sprite;
  m_pImgHead!: PlayerPicture;
  m_pImgTop3!: Sprite;
  m_pTextRank!: Label;
  /** Shown in place of medal and amount for a player who is not in the ranking. */
  m_pImgUnknow!: Node;
  m_pImgOutRank!: Node;
  m_pTextNickName!: Label;
  /** Gold with its coin. */
  amount!: Node;
  m_pTextgold!: Label;
  /** Marks the user's own row, which stands above all others. */
  own!: Node;
  m_pBtnGetAward!: Node;
  m_pImgGotFlag!: Node;
  m_iuserid = 0;

  /** Shows a player. The user's own row also offers the award. */
  SetValue({ place, gold, nick, ...person }: Ranked, isOwnRow = false, award: number = AWARD.none) {
    const isUser = person.userid === ownId();
    const isRanked = place > 0;
    this.m_iuserid = person.userid;
    this.m_pImgBack.picture = isUser ? listRow('gold') : rankRow(place);
    this.m_pImgHead.show({ ...person, faceid: person.head, right: person.uright ?? 0 });
    this.m_pImgTop3.picture = isRanked && place <= 3 ? medal(place) : null;
    this.m_pTextRank.text = place > 3 ? place : '';
    writeClipped(this.m_pTextNickName, nick, longestName);
    this.m_pTextgold.text = rankAmount(gold);
    this.own.active = isOwnRow;
    this.amount.active = isRanked;
    this.m_pImgUnknow.active = this.m_pImgOutRank.active = !isRanked;
    this.showAward(award);
  }

  showAward(award: number) {
    this.m_pBtnGetAward.active = award === AWARD.waits;
    this.m_pImgGotFlag.active = award === AWARD.taken;
    this.amount.x = award === AWARD.none ? amountAt.end : amountAt.beforeAward;
  }

  onClick(_button: unknown, data: string) {
    if (data === 'OnItemClick') {
      const news = new NotifyData(NotifyType.NONE, this.m_iuserid);
      NotificationCenter.postNotification(MSG_REVIEW_USER_INFORMATION, news);
    } else if (data === 'OnButtonGetAward') {
      LobbyAudioUtils.playMusic('button');
      this.node.bubble('getaward');
    }
  }
}
