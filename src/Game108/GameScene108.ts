/*
 * Puts the table together from parts, each of which handles one concern and is given the scene.
 * Hooks such as celebrate or tellStakes override those of the shared bomb scene and pass the event
 * on to a part or to the sounds. Speech runs from soundPass and countChanged through call, which
 * chooses the voice of the player. The data of the game is a shared object outside the scene, and
 * the started scene can also be found through g_pGameScene.
 */
import type { tagUserData } from '../base/GlobalDef';
import { VIEW_INDEX_SELF } from '../cards/bombCodes';
import { BombScene } from '../cards/bombs/table/BombScene';
import type { Label, Node, PictureSource, Sprite } from '../engine';
import { reader } from '../table/Concern';
import { AudioUtils } from './AudioUtils108';
import type { CardMgr108 } from './CardMgr108';
import { g_GameData } from './common/GameClientData108';
import * as ids from './common/GameMessage108';
import { HintData } from './common/HintData108';
import { rules108 } from './common/rules108';
import { Awards } from './parts/Awards';
import { Celebrations } from './parts/Celebrations';
import { HandTools } from './parts/HandTools';
import { LaidOpen } from './parts/LaidOpen';
import { Missions } from './parts/Missions';
import { OwnRow } from './parts/OwnRow';
import { Results } from './parts/Results';
import { Roles } from './parts/Roles';
import { RuleLine } from './parts/RuleLine';
import { Wrapping } from './parts/Wrapping';
import { traits } from './traits';
import type { GetGiftNode, HeadNodeUI, InfoNode, MissionNode } from './widgets';

/** The scene of the bomb game with two decks and four players, whose partners are unknown at first. */
export class GameScene108 extends BombScene {
  static override id = 'GameScene108';
  override readonly traits = traits;
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils;

  override cardMgr!: CardMgr108;
  m_pGameSpriteAtlas!: PictureSource;
  /** Animations for a straight, a run of pairs, and bombs. */
  m_pAniNode: Node[] = [];
  m_pImgFeiji!: Node;
  override m_pInfoNode!: InfoNode;
  m_pMissionNode!: MissionNode;
  /** Gift popups by view. */
  m_pGetGiftNode: GetGiftNode[] = [];
  m_pBtnMission!: Node;
  m_pBtnBottomBomb!: Node;
  m_pBtnBottomWushik!: Node;
  m_pImgResultFlag!: Sprite;
  m_pImgPartnerflagAni!: Node;
  m_pImgMengAni!: Node;
  m_pImgeBaWang!: Node;
  m_ptr_partnercard_img!: Node;
  m_ptr_basescore_text!: Label;
  m_pImageFPBg!: Node;
  m_pImageFP: Sprite[] = [];

  constructor() {
    // The fields below are set up only after this call returns, so the base constructor can't use
    // any of the parts.
    super({ rules: rules108, hints: HintData, records: ids });
  }

  override readonly ownCards = new OwnRow(this);
  /**
   * Each part receives the scene while it is still being built. A part that reads another one in
   * its constructor would depend on the order of these lines.
   */
  readonly handTools = this.own(new HandTools(this));
  readonly wrapping = this.own(new Wrapping(this));
  readonly roles = this.own(new Roles(this));
  readonly celebrations = this.own(new Celebrations(this));
  readonly awards = this.own(new Awards(this));
  readonly missions = this.own(new Missions(this));
  readonly laidOpen = this.own(new LaidOpen(this));
  readonly results = this.own(new Results(this));
  readonly ruleLine = this.own(new RuleLine(this));
  protected readonly trustees = this.own({
    plays: {
      [ids.SUB_S_TUOGUAN_STATE]: reader(ids.CMD_S_TuoGuan, ({ bTuoGuan }) =>
        this.trustee.take(bTuoGuan.map(Boolean)),
      ),
    },
  });

  override start() {
    super.start();
    // Set only after the shared start is done, so scripts never find a scene here that has not
    // started.
    g_pGameScene = this;
  }

  /** Stops all sounds when the scene ends. */
  override onDisable() {
    super.onDisable();
    this.sounds.stopAllMusic();
  }

  override onDestroy() {
    super.onDestroy();
    // The next scene may already have started when this one is destroyed. Without the comparison
    // its entry would be lost.
    if (g_pGameScene === this) g_pGameScene = null;
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    super.on_game_user_enter(user, chair);
    this.sounds.playMusic('enter');
  }

  override tellStakes(base: number) {
    this.ruleLine.tellStakes(base);
  }

  override tellRounds() {
    this.ruleLine.tellRounds();
  }

  /** An own play may take bombs out of the hand, which the server need not repeat. */
  override celebrate(view: number, cards: readonly number[]) {
    if (view === VIEW_INDEX_SELF) this.handTools.searchAnew();
    this.celebrations.show(view, cards);
  }

  override offerSorting(on: boolean) {
    super.offerSorting(on);
    // Without sorting the bomb tools go too, by offering an empty list. Switching sorting on
    // doesn't bring them back by itself.
    if (!on) this.handTools.offer([]);
  }

  override soundPass(view: number) {
    // Picks one of the recordings 0 to 3 by chance: 0.8 gives 3.2 and so number 3.
    this.call(view, 'pass', Math.floor(4 * Math.random()));
  }

  override countChanged(chair: number, count: number) {
    const view = this.viewOf(chair);
    // The message counts by chair, but the stored counts are kept by view.
    this.data._int_remain_cards_counts[view] = count;
    // The recordings start at 0, so one card left plays number 0 and five play number 4. An empty
    // hand and more than five cards are silent.
    if (count > 0 && count <= 5) this.call(view, 'left', count - 1);
  }

  /** Speaks words in the voice of the player at a view. */
  call(view: number, words: string, index?: number) {
    const user = this.playerAt(this.chairOf(view));
    // Only a gender of 0 gets the woman's voice; any other value gets the man's. At an empty seat
    // nothing is said.
    if (user?.cbGender === 0) this.sounds.PlayWomanCardType(words, index);
    else if (user) this.sounds.PlayManCardType(words, index);
  }

  headAt(view: number) {
    return this.players[view]?.m_pHeadNode as HeadNodeUI | undefined;
  }

  override get rulesText() {
    return this.ruleLine.m_friendinfotext;
  }

  /** Figures for gains and losses, by view: one of each seat shows both. */
  get m_pBMFontWin() {
    return this.amounts.map(({ label }) => label.node);
  }
  /**
   * The same nodes under a second name, so moving a figure for losses also moves the one for
   * gains.
   */
  get m_pBMFontLose() {
    return this.m_pBMFontWin;
  }

  // Scripts may call these names; the client itself needs none of them.
  on_btn_wrap = this.wrapping.ask.bind(this.wrapping);
  /**
   * Does nothing, but the name can be called.
   */
  on_btn_wrap_cancel() {}
  /**
   * Bound while the scene is built, so these lines must stay below the fields of the parts.
   * Further up, this.wrapping would still be undefined.
   */
  on_btn_wrap_ok = this.wrapping.declare.bind(this.wrapping);
  on_btn_no_wrap = this.wrapping.decline.bind(this.wrapping);
  on_btn_sort = this.handTools.sort.bind(this.handTools);
  on_btn_bomb = this.handTools.raiseBomb.bind(this.handTools);
  on_btn_wushik = this.handTools.raiseWushik.bind(this.handTools);
  on_btn_pass = this.ownTurn.pass.bind(this.ownTurn);
  UpdateUserStatus = this.places.everybodyPlays.bind(this.places);
  OnSubTuoGuanState = this.message(ids.SUB_S_TUOGUAN_STATE);
  on_event_game_banker = this.message(ids.SUB_S_GAME_BANKER);
  on_event_user_identity = this.message(ids.SUB_S_USER_IDENTITY);
  on_event_wrap_cards = this.message(ids.SUB_S_WRAP_CARDS);
  on_event_partner_card = this.message(ids.SUB_S_PARTNER_CARD);
  on_event_mission_info = this.message(ids.SUB_S_MISSON_INFO);
  OnSubGetGift = this.message(ids.SUB_S_GET_MISSON);
  on_event_ming_cards = this.message(ids.SUB_S_MING_CARDS);
  on_event_bawang_award = this.message(ids.SUB_S_BAWANG_AWARD);
  on_event_friend_rule = this.message(ids.SUB_S_FRIEND_RULE);
  on_event_fp_cards = this.message(ids.SUB_S_LEFT_CARDS);
  on_event_replay_fp_cards = this.message(ids.SUB_S_REPLY_FP_CARDS);
}

/** The current scene, for scripts that look for it here. */
export let g_pGameScene: GameScene108 | null = null;
