import { CMD_GF_DiamondFee, GS_FREE, SUB_GF_DIAMOND_FEE } from '../../base/CMD_Frame';
import { ROOMMODE_FRIEND, type tagUserData } from '../../base/GlobalDef';
import type { WireRecord } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import type { RecordType } from '../../base/socket/bodies';
import { fromGbk } from '../../base/tools/encodings';
import type { Node, PictureSource, Point } from '../../engine';
import { Popup } from '../../Public/Popup';
import { reader } from '../../table/Concern';
import { TableScene } from '../../table/TableScene';
import type { TableSounds } from '../../table/TableTraits';
import type { TableTools } from '../../table/widgets/TableTools';
import type { MahjongData } from '../MahjongData';
import { CMD_C_ClientVerison, CMD_S_StatusFree, CV_NEEDGIFTMISSION2 } from '../messages';
import { INVALID_MAH } from '../tiles';
import { ViewDirection } from '../views';
import type { Seat } from '../widgets/Seat';
import type { Settlement } from '../widgets/Settlement';
import type { TableAnimations } from '../widgets/TableAnimations';
import type { TableInfo } from '../widgets/TableInfo';
import type { TurnClock } from '../widgets/TurnClock';
import type { MahjongProtocol } from './protocol';

export interface MahjongSounds extends TableSounds {
  playMusic(name: string): void;
  playBgMusic(track: number): void;
  playMahEffect(gender: number, value: number, suit: number): void;
  PlayActionEffect(gender: number, action: number, tile: number): void;
}

/** What stands on every mahjong table, who plays at it, and how it is cleared. */
export abstract class MahjongParts extends TableScene {
  abstract override readonly data: MahjongData;
  abstract override readonly sounds: MahjongSounds;
  protected abstract readonly protocol: MahjongProtocol;
  /** By chair: who takes part in the hand. */
  protected abstract get playing(): boolean[];
  abstract m_pEndLayer: Settlement;

  /** By view. */
  players: Seat[] = [];
  m_pPlayingMahAtlas!: PictureSource;
  m_pActionNode!: Node;
  m_pImgPlayingAction!: Node;
  m_pAniNode!: TableAnimations;
  m_pInfoNode!: TableInfo;
  m_pClockNode!: TurnClock;
  m_pToolbarLayer!: TableTools;
  /** Hangs over the newest discard. */
  m_pDiamondArrow!: Node;
  /** The discard that everybody looks at, and the view it came from. */
  m_bPlayingMah = 0;
  m_enPlayingDir = -1;

  protected readonly fee = this.own({
    reads: {
      [SUB_GF_DIAMOND_FEE]: reader(CMD_GF_DiamondFee, (fee) => {
        this.m_pEndLayer.node.active = true;
        this.m_pEndLayer.ShowDiamondFee(fee);
      }),
    },
    obeys: {
      换桌: () => {
        if (this.get_game_status() === GS_FREE) this.playing.fill(true);
      },
    },
  });

  override onLoad() {
    super.onLoad();
    this.m_pDiamondArrow = this.child('diamond_arrow');
    this.m_pDiamondArrow.active = this.m_pActionNode.active = this.m_pImgPlayingAction.active = false;
    this.m_pToolbarLayer.node.active = true;
    this.m_pToolbarLayer.child('bar/ButtonSet').active = this.m_pSetLayer !== null;
    this.data.Reset();
    this.playing.fill(true);
  }

  /** Where words and gifts of each view appear. */
  get m_vAnimPos(): Point[] {
    return this.players.map(({ m_pImgReady: { x, y } }) => ({ x, y }));
  }

  override start() {
    this.playBgMusic();
  }

  playBgMusic() {
    this.sounds.stopBgMusic();
    this.sounds.playBgMusic(this.get_game_status() > GS_FREE ? 1 : 0);
  }

  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    super.on_game_scene_message(status, isLookingOn, view, size);
    this.take(CMD_S_StatusFree, view, size, ({ szRoomInfo }) => this.rules.show(fromGbk(szRoomInfo)));
    if (status === GS_FREE) {
      this.request(this.protocol.version, new CMD_C_ClientVerison(), { version: CV_NEEDGIFTMISSION2 });
      if (g_the_game_room._the_room_data._int_room_mode === ROOMMODE_FRIEND && this.handsPlayed > 0) {
        this.rememberPlayers();
        // A chair that only an onlooker holds stays as it was.
        for (const chair of this.chairs) {
          if (this.playerAt(chair)) this.playing[chair] = true;
          else if (!this.get_user_data(chair)) this.playing[chair] = false;
        }
      }
    } else {
      this.rememberPlayers();
      this.UpdateUserEx();
    }
    return true;
  }

  override on_game_user_data(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_data(user, chair, isOnlooker);
    // What was won is booked while the result is already there.
    if (this.m_pEndLayer.node.active) this.m_pEndLayer.updateScore();
  }

  /** Hides the heads of chairs that nobody sits on. */
  UpdateUserEx() {
    for (const chair of this.chairs) {
      const seat = this.seatOf(chair);
      if (seat && !this.get_user_data(chair)) seat.m_pHeadNode.node.active = false;
    }
  }

  override Clear() {
    super.Clear();
    this.m_pClockNode.KillClock();
    this.m_bPlayingMah = INVALID_MAH;
    this.m_pInfoNode.Clear();
    this.m_pAniNode.Clear();
    this.m_pActionNode.active = this.m_pImgPlayingAction.active = this.m_pDiamondArrow.active = false;
    for (const { m_pHeadNode, m_pMahNode } of this.players) {
      m_pHeadNode.Clear();
      m_pMahNode.Clear();
    }
    this.data.Reset();
  }

  get seats() {
    return this.players;
  }

  override viewOf(chair: number) {
    const hasChair = chair >= 0 && chair < this.traits.chairs;
    return hasChair ? this.data.GetDirectionFromChair(chair) : ViewDirection.enDirectionError;
  }

  override chairOf(view: number) {
    return this.data.GetChairFromDirection(view);
  }

  override hasVote(chair: number) {
    return this.playing[chair];
  }

  override isOffered(chair: number) {
    return super.isOffered(chair) && (this.playing[chair] || this.get_user_data(chair) !== null);
  }

  override get isSettling() {
    return this.m_pEndLayer.part(Popup).isOpen;
  }

  /** Whoever has won may go: nobody waits for them. */
  override get isInHand() {
    return super.isInHand && !this.data.m_bHu[this.data.GetMyChair()];
  }

  playClick() {
    this.sounds.playMusic('btn');
  }

  protected rememberPlayers() {
    this.places.remember(this.data);
  }

  /** Reads a packet's body. One that is too short to be this message changes nothing. */
  protected take<R extends WireRecord>(
    type: RecordType<R>,
    view: DataView,
    size: number,
    use: (record: R) => void,
  ) {
    reader(type, use)(view, size);
  }
}
