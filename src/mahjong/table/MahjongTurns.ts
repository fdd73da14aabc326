import { GS_FREE } from '../../base/CMD_Frame';
import { fromGbk } from '../../base/tools/encodings';
import {
  CMD_C_Action,
  CMD_C_PlayingMah,
  CMD_C_TuoGuan,
  CMD_S_Banker,
  CMD_S_BasePoint,
  CMD_S_Clock,
  CMD_S_Message,
  CMD_S_TuoGuan,
} from '../messages';
import { INVALID_MAH } from '../tiles';
import { ViewDirection } from '../views';
import { MahjongTiles } from './MahjongTiles';

const { enDirectionSouth } = ViewDirection;

/** Whose turn it is, what the player may do now, and what the player does. The server decides all else. */
export abstract class MahjongTurns extends MahjongTiles {
  OnSubBanker(view: DataView, size: number) {
    this.take(CMD_S_Banker, view, size, ({ nBanker }) => {
      const seat = this.seatAt(nBanker);
      if (!seat) return;
      this.data.m_nBanker = nBanker;
      seat.m_pHeadNode.SetBanker();
    });
  }

  OnSubBasePoint(view: DataView, size: number) {
    this.take(CMD_S_BasePoint, view, size, ({ wBasePoint }) => {
      if (this.get_game_status() > GS_FREE) this.data.m_wBasePoint = wBasePoint;
      this.m_pInfoNode.SetBase(wBasePoint);
    });
  }

  OnSubMessage(view: DataView, size: number) {
    this.take(CMD_S_Message, view, size, ({ szMessage }) => this.toast(fromGbk(szMessage)));
  }

  /** Only those who still have to get ready are timed while they do. */
  OnSubGameClock(view: DataView, size: number) {
    this.take(CMD_S_Clock, view, size, ({ nID, nSec, nChair }) => {
      if (!this.seatAt(nChair)) return;
      this.m_pClockNode.KillClock();
      if (nID === this.protocol.readyClock && !this.gettingReady.isAwaited) return;
      this.m_pClockNode.SetClock(this.viewOf(nChair), nID, nSec, this, this.OnClock);
    });
  }

  OnClock() {
    if (this.m_pClockNode._int_id === this.protocol.readyClock) this.gettingReady.timeUp();
    if (this.isFriendTable) this.m_pClockNode.node.active = true;
  }

  /** What the player may do now; the next one replaces it whole. */
  OnSubActionPower(view: DataView, size: number) {
    this.take(this.protocol.ActionPower, view, size, (power) => {
      const { data } = this;
      const { nKong, bKong, nShao, bShao, nTing, bTing } = power;
      if (nKong > bKong.length || nShao > bShao.length || nTing > bTing.length) return;
      data.m_bCanPlay = power.bCanPlay;
      data.m_dwActionPower = power.dwActionType;
      data.m_bGangMah = bKong;
      data.m_nGangCount = nKong;
      data.m_bShaoList = bShao;
      data.m_nShaoList = nShao;
      data.m_bTingList = bTing;
      data.m_nTingList = nTing;
      if (!(power.dwActionType & this.protocol.bits.AT_TING)) this.forgetReadyHints();
      this.ownTiles.m_bMulSelect = false;
      this.updateClaims();
    });
  }

  /** Somebody claims a tile, or lays tiles out. */
  OnSubActionType(view: DataView, size: number) {
    this.take(this.protocol.ActionType, view, size, ({ nChair, dwActionType, bMah }) => {
      if (!this.seatAt(nChair)) return;
      const user = this.get_user_data(nChair);
      if (user) this.sounds.PlayActionEffect(user.cbGender, dwActionType, bMah);
      this.PlayActionAnim(nChair, dwActionType);
    });
  }

  OnSubTuoGuanState(view: DataView, size: number) {
    this.take(CMD_S_TuoGuan, view, size, ({ bTuoGuan }) => {
      this.data.m_bTuoGuan = bTuoGuan.slice(0, this.traits.chairs).map(Boolean);
      this.UpdateButton();
      this.UpdateUser();
    });
  }

  PlayActionAnim(chair: number, action: number) {
    const word = this.words[action];
    if (word) this.m_pAniNode.PlayCommonAnimate(this.m_vAnimPos[this.viewOf(chair)], word);
  }

  /** The place of the tile stays empty until the server sends the new hand. */
  ActionPlayMah(tile: number, position: number) {
    const { data, ownTiles } = this;
    const chair = data.GetMyChair();
    if (!data.m_bCanPlay) return ownTiles.HandMahDownAll();
    if (data.m_nHandCount[chair] % 3 !== 2) return;
    this.request(this.protocol.play, new CMD_C_PlayingMah(), { bMah: tile });
    data.m_bCanPlay = 0;
    data.m_bHandMah[chair][position] = INVALID_MAH;
    ownTiles.HandMahSet(data.m_bHandMah[chair], data.m_nHandCount[chair]);
    this.PlayingMahSet(enDirectionSouth, tile);
  }

  /** Passing is always allowed, everything else when it was offered. */
  ActionCommon(action: number, tile: number) {
    const { AT_NONE } = this.protocol.bits;
    if (action !== AT_NONE && !(action & this.data.m_dwActionPower)) return;
    this.request(this.protocol.action, new CMD_C_Action(), { dwAction: action, bMah: tile });
    this.m_pActionNode.active = false;
  }

  /** From now on the server plays, until the player asks it to stop. */
  ActionTuoGuan() {
    this.request(this.protocol.trustee, new CMD_C_TuoGuan(), { bTuoGuan: 1 });
    this.data.m_bCanPlay = 0;
    this.data.m_dwActionPower = this.protocol.bits.AT_NONE;
    this.m_pActionNode.active = false;
  }

  /** The words that actions are announced with. */
  protected abstract readonly words: Readonly<Record<number, string>>;
  protected abstract forgetReadyHints(): void;
  /** Shows the claims that are offered now. */
  protected abstract updateClaims(): void;

  protected get ownTiles() {
    return this.players[enDirectionSouth].m_pMahNode;
  }
}
