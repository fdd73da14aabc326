import { GS_FREE, GS_PLAYING } from '../../base/CMD_Frame';
import { CMD_S_GameDice, struct_play_chat, struct_play_emotion } from '../messages';
import { MahjongTurns } from './MahjongTurns';

/** From here on a payment is announced with a sound. */
const MARKED_PAYMENT = 10;

type Handler = (view: DataView, size: number) => void;

/** Base of the mahjong tables: how a hand begins, who wins it, and which message does what. */
export abstract class MahjongTable extends MahjongTurns {
  /** By their ids. Messages that are not named here are none of the table's business. */
  protected abstract readonly messages: Readonly<Record<number, Handler | undefined>>;

  /** Nothing in a packet ends the line, whether the table understands it or not. */
  override on_game_message(sub: number, view: DataView, size: number) {
    this.messages[sub]?.call(this, view, size);
    return true;
  }

  /** A hand begins. */
  OnSubBegin() {
    this.m_pClockNode.KillClock();
    this.set_game_status(GS_PLAYING);
    this.playBgMusic();
  }

  /** The dice are thrown. Whoever only watches sees the last hand until now. */
  OnSubGameStart(view: DataView, size: number) {
    this.take(CMD_S_GameDice, view, size, ({ nDice1, nDice2 }) => {
      if (this.isReplay || this.isOnlooker) {
        this.m_pEndLayer.node.active = false;
        this.Clear();
      }
      if (this.isReplay) this.m_pToolbarLayer.node.active = false;
      this.UpdateUserEx();
      this.rememberPlayers();
      this.UpdateButton();
      Object.assign(this.data, { m_bDice1: nDice1, m_bDice2: nDice2 });
      this.m_pAniNode.node.active = true;
      this.m_pAniNode.PlayAnimate({ x: 0, y: 0 }, 'ShaiZiClip', 1, this, this.OnDiceEnd);
    });
  }

  OnDiceEnd() {
    this.m_pInfoNode.node.active = true;
    this.m_pInfoNode.SetDice(this.data.m_bDice1, this.data.m_bDice2);
  }

  OnSubHuState(view: DataView, size: number) {
    this.take(this.protocol.HuState, view, size, ({ bHu }) => {
      this.data.m_bHu = bHu;
      for (const chair of this.chairs.filter((chair) => this.playing[chair])) {
        const seat = this.seatAt(chair);
        seat?.m_pMahNode.ShowHu(bHu[chair]);
        seat?.m_pHeadNode.ShowHu(bHu[chair]);
      }
      this.ownTiles.HandMahUpdate();
    });
  }

  /** A winner's hand. The player's own stays as it is, with the winning tile beside it. */
  OnSubHuMah(view: DataView, size: number) {
    this.take(this.protocol.HuMah, view, size, ({ bMah, nCount, nChair }) => {
      const seat = this.seatAt(nChair, nCount, bMah.length);
      if (!seat) return;
      this.keepHand(nChair, bMah, nCount);
      if (seat.m_pMahNode !== this.ownTiles) return this.layOpen(nChair);
      if (nCount > 0) this.ownTiles.MingMahSet(this.viewOf(nChair), [bMah[nCount - 1]], 1);
    });
  }

  /** The hand is over: everybody shows their tiles. */
  OnSubMingMah(view: DataView, size: number) {
    this.take(this.protocol.MingMah, view, size, ({ bMah, nCount }) => {
      for (const chair of this.chairs) {
        if (!this.seatAt(chair, nCount[chair], bMah[chair].length)) continue;
        this.keepHand(chair, bMah[chair], nCount[chair]);
        this.layOpen(chair);
      }
    });
  }

  OnSubPlayEmotion(view: DataView, size: number) {
    this.take(struct_play_emotion, view, size, (said) =>
      this.PlayEmotion(said._int_chair_id, said._int_index),
    );
  }

  OnSubPlayChat(view: DataView, size: number) {
    this.take(struct_play_chat, view, size, (said) => this.PlayChat(said._int_chair_id, said._int_index));
  }

  /** What is thrown travels with the frame's messages. */
  OnSubSendGift(_view: DataView, _size: number) {}

  protected hearPayment(type: number) {
    if (type >= MARKED_PAYMENT) this.sounds.playMusic('triplet');
  }

  /** The hand or the whole table is over: nobody is waited for. */
  protected endPlay() {
    this.m_pClockNode.KillClock();
    const own = this.data.GetMyChair();
    if (own < this.traits.chairs) this.data.m_bTuoGuan[own] = false;
    this.set_game_status(GS_FREE);
    this.UpdateButton();
  }
}
