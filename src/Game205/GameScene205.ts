import type { Node, NodeData, Sprite } from '../engine';
import { MahjongScene } from '../mahjong/table/MahjongScene';
import { reader } from '../table/Concern';
import { AudioUtils } from './AudioUtils';
import { type CGameClientData, g_GameData } from './common/GameClientData';
import * as messages from './common/GameMessage';
import type { EndLayer } from './EndLayer';
import { LayingOut } from './parts/LayingOut';
import { Missions } from './parts/Missions';
import { ReadyHints } from './parts/ReadyHints';
import { WindlessHands } from './parts/WindlessHands';
import { Wins } from './parts/Wins';
import { protocol, traits } from './traits';
import type { GetGiftNode, MissionNode, PlayerUI } from './widgets';

const { CMD_S_ComboMah2, CMD_S_MingMah2, CMD_S_PlayingUser, CMD_S_PlayStyle } = messages;

/** The table of three-player mahjong. */
export class GameScene205 extends MahjongScene {
  static override id = 'GameScene205';
  override readonly data: CGameClientData = g_GameData;
  override readonly sounds = AudioUtils;
  override readonly traits = traits;

  declare players: PlayerUI[];
  m_pEndLayer!: EndLayer;
  m_pMissionNode!: MissionNode;
  /** By view. */
  m_pGetGiftNode: GetGiftNode[] = [];
  /** The panel with the buttons that end the choice of a set. */
  m_pImgTanBack!: Sprite;
  /**
   * The panel with the tiles on which the hand would win without the raised one, and the tree of one cell.
   */
  m_pImgHuTipBack: Node | null = null;
  m_pHuPrefab: NodeData | null = null;

  constructor() {
    super(protocol);
  }

  readonly layingOut = this.own(new LayingOut(this));
  readonly readyHints = this.own(new ReadyHints(this));
  readonly windlessHands = this.own(new WindlessHands(this));
  readonly missions = this.own(new Missions(this));
  readonly wins = this.own(new Wins(this));
  protected readonly handRules = this.own({
    plays: {
      [messages.ASS_PLAY_STYLE]: reader(CMD_S_PlayStyle, ({ nPlayStyle }) => {
        this.data.m_nPlayStyle = nPlayStyle;
      }),
      [messages.ASS_PLAYTING_USER]: reader(CMD_S_PlayingUser, ({ bPlaying }) => {
        this.data.m_bPlayingUser = bPlaying.map(Boolean);
        this.UpdateUser();
      }),
    },
  });
  /** Handlers of the other players' hands, which only replays show. */
  protected readonly replays = this.own({
    plays: {
      [messages.ASS_MING_MAH2]: reader(CMD_S_MingMah2, (hand) => {
        if (this.isReplay) this.tiles.showWhole(hand);
      }),
      [messages.ASS_COMBO_MAH2]: reader(CMD_S_ComboMah2, (melds) => {
        if (this.isReplay) this.tiles.showMelds(melds);
      }),
    },
  });

  override start() {
    super.start();
    g_pGameScene = this;
  }

  override onDestroy() {
    super.onDestroy();
    if (g_pGameScene === this) g_pGameScene = null;
  }

  override offerEnds() {
    this.layingOut.stopChoosing();
  }

  get playing() {
    return this.data.m_bPlayingUser;
  }

  override get ownTiles() {
    return super.ownTiles as PlayerUI['m_pMahNode'];
  }

  override seatAt(chair: number, count = 0, places = count) {
    return super.seatAt(chair, count, places) as PlayerUI | undefined;
  }

  // Other modules call the parts by these names.
  OnClickMah = this.layingOut.OnClickMah.bind(this.layingOut);
  ActionTanMah = this.layingOut.ActionTanMah.bind(this.layingOut);

  // Scripts may call these names; the client itself needs none of them.
  OnClickTanOK = this.layingOut.OnClickTanOK.bind(this.layingOut);
  OnClickTanCancel = this.layingOut.OnClickTanCancel.bind(this.layingOut);
  on_wfmah_timeout = this.windlessHands.on_wfmah_timeout;
  PlayHuSound = this.wins.PlayHuSound.bind(this.wins);
  PlayHuAnim = this.wins.PlayHuAnim.bind(this.wins);
  OnSubTanMah = this.message(messages.ASS_TAN_MAH);
  OnSubWFMah = this.message(messages.ASS_WF_MAH);
  OnSubMingMah2 = this.message(messages.ASS_MING_MAH2);
  OnSubComboMah2 = this.message(messages.ASS_COMBO_MAH2);
  OnSubWaitTanMah = this.message(messages.ASS_WAIT_TAN_MAH);
  OnSubPlayStyle = this.message(messages.ASS_PLAY_STYLE);
  OnSubPlayingUser = this.message(messages.ASS_PLAYTING_USER);
  OnSubMissionShowBtn = this.message(messages.ASS_MISSION_INFO3);
  OnSubJiaoInfo2 = this.message(messages.ASS_JIAO_INFO2);
}

/** The scene on the stage, for scripts that look for it here. */
export let g_pGameScene: GameScene205 | null = null;
