/*
 * Joins the shared mahjong scene with what this game adds: the wild tile, the dice, the ready
 * hints and the horses, each a part registered through own. Handlers in plays are found by message
 * id, and reader turns a message into a record before the handler sees it. The parts and widgets
 * work on the same data object. From start to onDestroy the scene can also be reached as
 * g_pGameScene.
 */
import { set } from '../base/record';
import type { Label, Node } from '../engine';
import { MahjongScene } from '../mahjong/table/MahjongScene';
import { reader } from '../table/Concern';
import { isMatch } from '../table/rooms';
import { AudioUtils } from './AudioUtils212';
import type { BuyHorseLayer } from './BuyHorseLayer';
import { type CGameClientData, g_GameData } from './common/GameClientData212';
import * as messages from './common/GameMessage212';
import type { EndLayer } from './EndLayer212';
import { Dice } from './parts/Dice';
import { Horses } from './parts/Horses';
import { ReadyHints } from './parts/ReadyHints';
import { WildTile } from './parts/WildTile';
import { protocol, traits } from './traits';
import type { PlayerUI212 } from './widgets';

const { CMD_S_MingMah_Replay, CMD_S_MissionInfo2, CMD_S_PlayingChairs } = messages;

/** The table of four-player mahjong with a wild tile. */
export class GameScene212 extends MahjongScene {
  static override id = 'GameScene212';
  /**
   * The result layer and other widgets read g_GameData directly, so the scene must use this same
   * object and not one of its own.
   */
  override readonly data: CGameClientData = g_GameData;
  override readonly sounds = AudioUtils;
  override readonly traits = traits;

  /**
   * Only the type is narrowed. Without declare this would be a field of its own, which could reset
   * the value from the base class to undefined.
   */
  declare players: PlayerUI212[];
  m_pEndLayer!: EndLayer;
  m_pBuyHorseLayer!: BuyHorseLayer;
  /** The wild tile, and the tile that was turned over to find it. */
  m_pPnlCaishenShowBlock!: Node;
  m_pImgMahOpen!: Node;
  m_pImgMahCaishen!: Node;
  m_pImgMahBack!: Node;
  m_pTxtCaishenTip!: Label;

  constructor() {
    super(protocol);
  }

  /**
   * Fields are set in the order in which they are written. The parts must stay above SetCaishen
   * and SendDoDice, which are bound to them.
   */
  readonly wildTile = this.own(new WildTile(this));
  readonly dice = this.own(new Dice(this));
  readonly readyHints = this.own(new ReadyHints(this));
  readonly horses = this.own(new Horses(this));
  protected readonly handNews = this.own({
    plays: {
      [messages.ASS_PLAYING_CHAIRS]: reader(CMD_S_PlayingChairs, ({ playing }) => {
        // The numbers become flags, so 1, 1, 0, 1 leaves chair 2 out. UpdateUser has to follow,
        // because the heads depend on these flags.
        this.data.m_bPlayingChair = playing.map(Boolean);
        this.UpdateUser();
      }),
      [messages.ASS_TAKE_FIRST]: () => this.sounds.playMusic('take_first'),
      [messages.ASS_MISSION_INFO2]: reader(CMD_S_MissionInfo2, ({ nTSJGift, nZAGGift, nTQXGift }) => {
        set(this.data.m_tMissionInfo2, { nTSJGift, nZAGGift, nTQXGift });
      }),
      // Only replays show the other players' hands.
      [messages.ASS_MING_MAH_REPLAY]: reader(CMD_S_MingMah_Replay, (hand) => {
        if (this.isReplay) this.tiles.showWhole(hand);
      }),
      [messages.SUB_S_GAMEEND]: () => this.sounds.playMusic('win_self'),
    },
  });

  override start() {
    super.start();
    // An exported let is a live binding, so importers see the new scene without importing again.
    // They find null before the first start.
    g_pGameScene = this;
  }

  override onDestroy() {
    super.onDestroy();
    // Another scene may have started before this one is destroyed. The comparison keeps the old
    // scene from erasing the reference to the new one.
    if (g_pGameScene === this) g_pGameScene = null;
  }

  override endHand() {
    super.endHand();
    this.dice.clear();
  }

  override get namesRoom() {
    // A match names its room even where the base class would not; InfoNode212 writes the count of
    // hands into that name.
    return super.namesRoom || isMatch();
  }

  get playing() {
    return this.data.m_bPlayingChair;
  }

  // Scripts may call these names; the client itself needs none of them.
  SetCaishen = this.wildTile.SetCaishen.bind(this.wildTile);
  SendDoDice = this.dice.SendDoDice.bind(this.dice);
  OnSubOpenMah = this.message(messages.ASS_OPEN_MAH);
  OnSubJiaoInfo = this.message(messages.ASS_JIAO_INFO);
  OnSubHuaMah = this.message(messages.ASS_HUA_MAH);
  OnSubFanPaiMah = this.message(messages.ASS_FANPAI_MAH);
  OnSubDirection = this.message(messages.ASS_DIRECTION);
  OnSubMingMahReplay = this.message(messages.ASS_MING_MAH_REPLAY);
  OnSubDoMah = this.message(messages.ASS_REQ_DO_MAH);
  OnSubTakeFirst = this.message(messages.ASS_TAKE_FIRST);
  OnSubDicePower = this.message(messages.ASS_DICE_POWER);
  OnSubDice2 = this.message(messages.ASS_DICE2);
  OnSubMaiMa = this.message(messages.ASS_MAI_MA);
  OnSubPlayingChairs = this.message(messages.ASS_PLAYING_CHAIRS);
}

/** The scene on the stage, for scripts that look for it here. */
export let g_pGameScene: GameScene212 | null = null;
