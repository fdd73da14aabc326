import type { Move } from '../../../server/games/mahjong/brain';
import type { MahjongKind, PowerRecord } from '../../../server/games/mahjong/MahjongKind';
import type { Packet } from '../../../server/wire/packet';
import { assign } from '../../../src/base/lobby_define';
import { fill, type WireRecord } from '../../../src/base/record';
import type { MahjongData } from '../../../src/mahjong/MahjongData';
import * as shared from '../../../src/mahjong/messages';
import * as ids from '../../../src/mahjong/subIds';
import { INVALID_MAH } from '../../../src/mahjong/tiles';
import type { HeadlessPlayer } from './PlayerSeat';

export type Take = (packet: Packet) => void;

export const on =
  <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
  (packet) =>
    take(assign(packet.read(type)));

/**
 * A player without a screen. Keeps the table in the client's own records and data, and plays what the server
 * offers.
 */
export abstract class MahjongPlayer<Data extends MahjongData> implements HeadlessPlayer {
  /** Sizes of the other players' hands, which the client's data does not keep. */
  readonly shown: number[] = [];
  /** The ids of all messages so far. */
  heard = '';
  /** The tile that the player may claim. */
  offered = INVALID_MAH;
  private isAsleep = false;
  private readonly handlers: Record<number, Take | undefined>;

  constructor(
    readonly data: Data,
    private readonly kind: MahjongKind,
    chair: number,
    /** Random numbers, by which the player is sometimes slow, or lets the server play. */
    protected readonly random: () => number,
  ) {
    this.data.SetMyChair(chair);
    this.handlers = { ...this.sharedHandlers(), ...this.ownHandlers() };
  }

  protected abstract ownHandlers(): Record<number, Take>;
  /** The move of a sensible player who knows only this data. */
  protected abstract decide(): Move;

  get mayAct() {
    return this.data.m_bCanPlay !== 0 || this.data.m_dwActionPower !== 0;
  }

  receive(packet: Packet) {
    this.heard += ` ${packet.sub}`;
    this.handlers[packet.sub]?.(packet);
  }

  move(): Move | undefined {
    if (this.data.m_bTuoGuan[this.data.GetMyChair()])
      return this.random() < 0.1 ? this.trustee(0) : undefined;
    if (!this.mayAct) return undefined;
    const chance = this.random();
    if (chance < 0.01) return this.trustee(1);
    // Makes no move, so that the server has to when the time is up.
    if (chance < 0.02) this.isAsleep = true;
    if (this.isAsleep) return undefined;
    const move = this.decide();
    this.forget();
    return move;
  }

  protected showHand({ bMah, nCount, nChair }: { bMah: number[]; nCount: number; nChair: number }) {
    this.data.m_bHandMah[nChair] = bMah;
    this.data.m_nHandCount[nChair] = this.shown[nChair] = nCount;
  }

  protected takePower(power: PowerRecord) {
    const { data } = this;
    this.isAsleep = false;
    this.offered = data.m_bPlayingMah;
    data.m_bCanPlay = power.bCanPlay;
    data.m_dwActionPower = power.dwActionType;
    data.m_bGangMah = power.bKong;
    data.m_nGangCount = power.nKong;
    data.m_bTingList = power.bTing;
    data.m_nTingList = power.nTing;
  }

  /** Lets the server play, or takes the game back. */
  private trustee(bTuoGuan: number): Move {
    return [ids.ASS_TUOGUAN, fill(shared.CMD_C_TuoGuan, { bTuoGuan })];
  }

  /**
   * Forgets the offers: like on the real client, nothing can be touched after a move until the server asks
   * again.
   */
  private forget() {
    this.data.m_bCanPlay = 0;
    this.data.m_dwActionPower = this.kind.actions.AT_NONE;
  }

  private sharedHandlers(): Record<number, Take> {
    const { data, shown } = this;
    const { messages } = this.kind;
    return {
      [ids.SUB_S_GAMESTART]: () => data.Reset(),
      [ids.ASS_BANKER]: on(shared.CMD_S_Banker, ({ nBanker }) => {
        data.m_nBanker = nBanker;
      }),
      [ids.ASS_WALL_MAH]: on(shared.CMD_S_WallMah, ({ nStart, nEnd, nWall }) => {
        Object.assign(data, { m_nStart: nStart, m_nEnd: nEnd, m_nWallCount: nWall });
        data.UpdateWall();
      }),
      [ids.ASS_HAND_MAH]: on(messages.CMD_S_HandMah, ({ bMah, nCount }) =>
        this.showHand({ bMah, nCount, nChair: data.m_bMyChair }),
      ),
      [ids.ASS_HAND_MAH2]: on(shared.CMD_S_HandMah2, ({ nCount, nChair }) => {
        shown[nChair] = nCount;
      }),
      [ids.ASS_HU_MAH]: on(messages.CMD_S_HuMah, (hand) => this.showHand(hand)),
      [ids.ASS_MING_MAH]: on(messages.CMD_S_MingMah, ({ bMah, nCount }) => {
        for (const [nChair, hand] of bMah.entries())
          this.showHand({ bMah: hand, nCount: nCount[nChair], nChair });
      }),
      [ids.ASS_COMBO_MAH]: on(messages.CMD_S_ComboMah, ({ bMah, nCount, nChair }) => {
        data.m_comboMah[nChair] = bMah;
        data.m_nComboCount[nChair] = nCount;
      }),
      [ids.ASS_PLAYED_MAH]: on(shared.CMD_S_PlayedMah, ({ bMah, nCount, nChair }) => {
        data.m_bPlayedMah[nChair] = bMah;
        data.m_nPlayedCount[nChair] = nCount;
      }),
      [ids.ASS_PLAYING_MAH]: on(shared.CMD_S_PlayingMah, ({ bMah }) => {
        data.m_bPlayingMah = bMah;
      }),
      [ids.ASS_HU_STATE]: on(messages.CMD_S_HuState, ({ bHu }) => {
        data.m_bHu = bHu;
      }),
      [ids.ASS_TUOGUAN_STATE]: on(shared.CMD_S_TuoGuan, ({ bTuoGuan }) => {
        data.m_bTuoGuan = bTuoGuan.map(Boolean);
      }),
      [ids.ASS_ACTION_POWER]: on(messages.CMD_S_ActionPower, (power) => this.takePower(power)),
    };
  }
}
