import { fill, type Packet } from '../../../server/wire/packet';
import { assign } from '../../../src/base/lobby_define';
import type { WireRecord } from '../../../src/base/record';
import { CGameClientData } from '../../../src/Game205/common/GameClientData';
import { INVALID_MAH, PlayerAction } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import type { HeadlessPlayer, Move } from '../support/PlayerSeat';
import { decide, type TableView } from './TableView';

type Take = (packet: Packet) => void;

/** Sees the table as the client does, through its own records and state, and plays what the server offers. */
export class Player205 implements HeadlessPlayer, TableView {
  readonly data = new CGameClientData();
  /** Sizes of the others' hands, which the client shows and does not keep. */
  readonly shown: number[] = [];
  /** The ids of all messages. */
  heard = '';
  /** The tile that the player may claim. */
  offered = INVALID_MAH;
  private isAsleep = false;
  private readonly handlers: Record<number, Take | undefined>;

  constructor(
    chair: number,
    /** Now and then the player is slow, or leaves the game to the server. */
    private readonly random: () => number,
  ) {
    this.data.SetMyChair(chair);
    this.handlers = this.makeHandlers();
  }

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
    // Too slow: the clock acts.
    if (chance < 0.02) this.isAsleep = true;
    if (this.isAsleep) return undefined;
    const move = decide(this);
    this.forget();
    return move;
  }

  /** The server takes back what it offered. */
  private trustee(bTuoGuan: number): Move {
    return [ids.ASS_TUOGUAN, fill(ids.CMD_C_TuoGuan, { bTuoGuan })];
  }

  /** Once something was sent, the client lets the player touch nothing until the server asks again. */
  private forget() {
    this.data.m_bCanPlay = 0;
    this.data.m_dwActionPower = PlayerAction.AT_NONE;
  }

  private makeHandlers(): Record<number, Take> {
    const { data, shown } = this;
    const on =
      <R extends WireRecord>(type: new () => R, take: (record: R) => void): Take =>
      (packet) =>
        take(assign(packet.read(type)));
    const showHand = ({ bMah, nCount, nChair }: ids.CMD_S_HuMah) => {
      data.m_bHandMah[nChair] = bMah;
      data.m_nHandCount[nChair] = shown[nChair] = nCount;
    };
    return {
      [ids.SUB_S_GAMESTART]: () => data.Reset(),
      [ids.ASS_PLAYTING_USER]: on(ids.CMD_S_PlayingUser, ({ bPlaying }) => {
        data.m_bPlayingUser = bPlaying.map(Boolean);
      }),
      [ids.ASS_BANKER]: on(ids.CMD_S_Banker, ({ nBanker }) => {
        data.m_nBanker = nBanker;
      }),
      [ids.ASS_WALL_MAH]: on(ids.CMD_S_WallMah, ({ nStart, nEnd, nWall }) => {
        Object.assign(data, { m_nStart: nStart, m_nEnd: nEnd, m_nWallCount: nWall });
        data.UpdateWall();
      }),
      [ids.ASS_HAND_MAH]: on(ids.CMD_S_HandMah, ({ bMah, nCount }) =>
        showHand({ bMah, nCount, nChair: data.m_bMyChair } as ids.CMD_S_HuMah),
      ),
      [ids.ASS_HAND_MAH2]: on(ids.CMD_S_HandMah2, ({ nCount, nChair }) => {
        shown[nChair] = nCount;
      }),
      [ids.ASS_HU_MAH]: on(ids.CMD_S_HuMah, showHand),
      [ids.ASS_MING_MAH]: on(ids.CMD_S_MingMah, ({ bMah, nCount }) =>
        bMah.forEach((hand, nChair) => {
          showHand({ bMah: hand, nCount: nCount[nChair], nChair } as ids.CMD_S_HuMah);
        }),
      ),
      [ids.ASS_COMBO_MAH]: on(ids.CMD_S_ComboMah, ({ bMah, nCount, nChair }) => {
        data.m_comboMah[nChair] = bMah;
        data.m_nComboCount[nChair] = nCount;
      }),
      [ids.ASS_PLAYED_MAH]: on(ids.CMD_S_PlayedMah, ({ bMah, nCount, nChair }) => {
        data.m_bPlayedMah[nChair] = bMah;
        data.m_nPlayedCount[nChair] = nCount;
      }),
      [ids.ASS_TAN_MAH]: on(ids.CMD_TanMah, ({ bMah, nCount, nChair }) => {
        data.m_bTanMah[nChair] = bMah;
        data.m_nTanCount[nChair] = nCount;
      }),
      [ids.ASS_PLAYING_MAH]: on(ids.CMD_S_PlayingMah, ({ bMah }) => {
        data.m_bPlayingMah = bMah;
      }),
      [ids.ASS_WAIT_TAN_MAH]: on(ids.CMD_S_WaitTanMah, ({ bMah }) => {
        data.m_bWaitTanMah = bMah;
      }),
      [ids.ASS_USER_STATUS]: on(ids.CMD_S_UserStatus, ({ dwUserStatus }) => {
        data.m_dwUserStatus = dwUserStatus;
      }),
      [ids.ASS_HU_STATE]: on(ids.CMD_S_HuState, ({ bHu }) => {
        data.m_bHu = bHu;
      }),
      [ids.ASS_TUOGUAN_STATE]: on(ids.CMD_S_TuoGuan, ({ bTuoGuan }) => {
        data.m_bTuoGuan = bTuoGuan.map(Boolean);
      }),
      [ids.ASS_ACTION_POWER]: on(ids.CMD_S_ActionPower, (power) => {
        this.isAsleep = false;
        this.offered = data.m_bWaitTanMah === INVALID_MAH ? data.m_bPlayingMah : data.m_bWaitTanMah;
        data.m_bWaitTanMah = INVALID_MAH;
        data.m_bCanPlay = power.bCanPlay;
        data.m_dwActionPower = power.dwActionType;
        data.m_bGangMah = power.bKong;
        data.m_nGangCount = power.nKong;
        data.m_bTingList = power.bTing;
        data.m_nTingList = power.nTing;
        if (!(power.dwActionType & PlayerAction.AT_TING)) data.m_tJiaoInfo2.reset();
      }),
      [ids.ASS_JIAO_INFO2]: (packet) => {
        data.m_tJiaoInfo2 = packet.read(ids.CMD_S_JiaoInfo2);
      },
      [ids.SUB_S_GAMEEND]: (packet) => {
        data.m_tEnd = packet.read(ids.CMD_S_GameEnd);
        data.m_bEnd = true;
      },
      [ids.SUB_S_GAMEEND3]: (packet) => {
        data.m_tEnd3 = packet.read(ids.CMD_S_GameEnd3);
        data.m_bDiss = true;
      },
    };
  }
}
