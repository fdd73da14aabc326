import type { tagUserData } from '../base/GlobalDef';
import type { WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { BombScene } from '../cards/bombs/table/BombScene';
import type { Label, Node } from '../engine';
import { reader } from '../table/Concern';
import { AudioUtils } from './AudioUtilsGUANPAI';
import type CardMgrGUANPAI from './CardMgrGUANPAI';
import type { EndLayer } from './EndLayerGUANPAI';
import { commonId, isForeign, ownId } from './logic/commonIds';
import { g_GameData } from './logic/GameClientDataGUANPAI';
import { Audio_Type, VIEW_121_INDEX_SELF } from './logic/GameDefineGUANPAI';
import * as ids from './logic/GameMessageGUANPAI';
import { HintData } from './logic/HintDataGUANPAI';
import { rules121 } from './logic/rules121';
import { Handover } from './parts/Handover';
import { LaidOpen } from './parts/LaidOpen';
import { Lines } from './parts/Lines';
import { Moments } from './parts/Moments';
import { Opening } from './parts/Opening';
import { OwnRow } from './parts/OwnRow';
import { Results } from './parts/Results';
import { RuleLine } from './parts/RuleLine';
import { TurnNotice } from './parts/TurnNotice';
import type { Rules121Layer } from './Rules121Layer';
import type { SettlementLayer } from './SettlementLayerGUANPAI';
import { traits } from './traits';

/** Seconds to get ready: after sitting down at a table, and after a hand. */
const firstWait = 20;
const usualWait = 15;

/** Messages that are only accepted in this exact size. */
const exactSizes: Record<number, number | undefined> = {
  [ids.SUB_S_121_HAND_CARDS]: ids.struct_hand_cards.fieldSize,
  [ids.SUB_S_121_RED_THREE]: ids.struct_red_three.fieldSize,
};

/**
 * The scene of a game with 17 cards each, in which the first player without cards wins. Two or three can
 * play.
 */
export class GameSceneGuanPai121 extends BombScene {
  static override id = 'GameSceneGuanPai121';
  override readonly traits = traits;
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils;

  override cardMgr!: CardMgrGUANPAI;
  override m_pEndLayer!: EndLayer;
  m_pSettlementLayer!: SettlementLayer;
  m_pRules121Layer!: Rules121Layer;
  m_pTextBase!: Label;
  /** The card that decides the first lead, while it flies to its holder. */
  m_pImageThree!: Node;

  constructor() {
    super({ rules: rules121, hints: HintData, records: ids, waitsForServer: true });
  }

  override readonly ownCards = new OwnRow(this);
  readonly ruleLine = this.own(new RuleLine(this));
  readonly opening = this.own(new Opening(this));
  readonly handover = this.own(new Handover(this));
  readonly lines = this.own(new Lines(this));
  readonly turnNotice = this.own(new TurnNotice(this));
  readonly moments = this.own(new Moments(this));
  readonly laidOpen = this.own(new LaidOpen(this));
  readonly results = this.own(new Results(this));
  protected readonly help = this.own({
    obeys: { rules121: () => this.m_pRules121Layer.ShowLayer(true) },
  });
  /** Names of buttons that scripts may press; here heads, free seats and the tool bar call the scene themselves. */
  protected readonly otherButtons = this.own({
    obeys: {
      catch: () => this.m_pToolbarLayer.ShowToolbar(false),
      head0: () => this.OnClickHead(0),
      head1: () => this.OnClickHead(1),
      head2: () => this.OnClickHead(2),
      invite0: () => this.OnClickSeat(0),
      invite1: () => this.OnClickSeat(1),
      invite2: () => this.OnClickSeat(2),
    },
  });
  /** Thrown things that some servers report with a message of the game. */
  protected readonly gifts = this.own({
    plays: {
      [ids.SUB_C_121_SENDGIFT]: reader(ids.CMD_SendGift, ({ from, to, gift }) =>
        this.PlayGift(from, to, gift),
      ),
    },
  });

  // The common table uses other message ids.

  override on_game_message(sub: number, view: DataView, size: number) {
    const exact = exactSizes[sub];
    // Between two hands only the player's own clock runs.
    const isIdle = sub === ids.SUB_S_121_GAME_CLOCK && !this.hand.isOn;
    if (isIdle || isForeign(sub) || (exact !== undefined && size !== exact)) return true;
    return super.on_game_message(commonId(sub), view, size);
  }

  /** Messages are kept, and called by name, under their common ids. */
  override keep(sub: number, view: DataView, size: number) {
    return super.keep(ownId(sub), view, size);
  }

  protected override message(id: number) {
    return super.message(ownId(id));
  }

  override request(sub: number, record?: WireRecord) {
    return super.request(ownId(sub), record);
  }

  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    super.on_game_scene_message(status, isLookingOn, view, size);
    this.ruleLine.readRules(view, size);
    if (status === ids.GS_WK_FREE && !this.isNoCheatRoom) this.clocks.waitForReady(firstWait);
    return true;
  }

  /** Ends the connection, also if the server gives no reason. */
  override on_game_close(text: string) {
    this.close_game();
    super.on_game_close(text);
  }

  override get readySeconds() {
    return usualWait;
  }

  /** The rules for an invitation, which already contains the room's number. */
  override get rulesText() {
    return this.ruleLine.roomeRuleTextShow.split('|')[0];
  }

  override tellStakes(base: number) {
    this.ruleLine.tellStakes(base);
  }

  override celebrate(view: number, cards: readonly number[], _isLead: boolean, isLast = false) {
    this.data.m_bOutCard = cards;
    this.moments.show(view, cards, isLast);
    this.moments.call(view, cards);
  }

  override turnEnds() {
    this.turnNotice.clear();
  }

  override soundPass(view: number) {
    this.say(view, Audio_Type.Audio_Pass, Math.floor(4 * Math.random()));
  }

  /** Figures for the gains and losses of a bomb, by view. */
  get m_pBMFontWinLose() {
    return this.amounts.map(({ node }) => node);
  }

  handLeft(chair: number) {
    return this.results.left[chair] ?? [];
  }

  override countChanged(chair: number, count: number) {
    if (this.viewOf(chair) !== VIEW_121_INDEX_SELF)
      this.say(this.viewOf(chair), Audio_Type.Audio_LeftWarn, count);
  }

  /** Speaks in the voice of the player at a view. */
  say(view: number, kind: Audio_Type, value: number, weight = 0) {
    const user = this.playerAt(this.chairOf(view));
    if (user) this.sounds.playEffect(kind, value, user.cbGender, weight);
  }

  /**
   * Shows the bill. After the last hand it waits behind the open result; if the table ends early, it opens at
   * once.
   */
  override showTotals(totals: ids.CMD_S_GameEnd3) {
    if (this.isOnlooker) return;
    const isLast = this.handsPlayed >= g_the_game_room._the_table_info2.nJS;
    const waits = isLast && !totals.bool_dismiss && this.m_pEndLayer.node.active;
    super.showTotals(totals, this.traits.chairs, waits ? this.m_pEndLayer : undefined);
  }

  /** Leaves the table. At gold tables the server plays on for the user. */
  override on_btn_return_ok() {
    if (!this.isFriendTable) this.trustee.request(true);
    this.scheduleOnce(this.exitGame, 0.1);
  }

  readonly exitGame = () => this.waysOut.keepSeat();

  // Seats

  /**
   * Whether all three chairs are taken. Then the next player sits at the right. Two players sit with the free
   * chair between them.
   */
  private get isFull() {
    return this.chairs.every((chair) => this.get_user_data(chair));
  }

  override viewOf(chair: number) {
    const view = super.viewOf(chair);
    return this.isFull && view >= 0 ? 2 - view : view;
  }

  override chairOf(view: number) {
    return super.chairOf(this.isFull ? 2 - view : view);
  }

  override isFree(chair: number) {
    const { _int_player_count: players } = this.data._the_game_config;
    const seated = this.chairs.filter((one) => this.playerAt(one)).length;
    return super.isFree(chair) && (players <= 0 || seated < players);
  }

  override isOffered(chair: number) {
    return super.isOffered(chair) && !this.data.m_bFudongBase;
  }

  override hasVote(chair: number) {
    return this.playerAt(chair) !== null;
  }

  override UpdateUser() {
    super.UpdateUser();
    this.opening.markBanker();
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    super.on_game_user_enter(user, chair);
    this.sounds.playEffect(Audio_Type.Audio_enter, 0, 0, 0);
  }

  /** Updates the seats after the user has left, because the others may change sides. */
  override on_game_user_left(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_left(user, chair, isOnlooker);
    this.scheduleOnce(this.UpdateUser);
  }

  override ActionTuoGuan = this.trustee.ask.bind(this.trustee);

  // Scripts may call these names; the client itself needs none of them.
  UpdateUserInfo = this.UpdateUser.bind(this);
  ClearTableFlag = this.Clear.bind(this);
  onClickBtns = this.OnClickEvent.bind(this);
  OnClickCancelTuoGuan = this.trustee.obeys.cancelTuo.bind(this.trustee);
  switch_to_2view_id(chair: number) {
    return this.mirrored(this.switch_to_view_id(chair));
  }
  /** At a full table a head's chair is found by handing in the frame's chair for its view. */
  switch_to_2chair_id(view: number) {
    return this.mirrored(this.switch_to_chair_id(view));
  }
  private mirrored(place: number) {
    return this.isFull ? ([2, 1, 0][place] ?? 1) : place;
  }
  seleceCard = this.lines.seleceCard.bind(this.lines);
  on_touch_cards_event = this.ownTurn.check.bind(this.ownTurn);
  on_btn_pass = this.ownTurn.pass.bind(this.ownTurn);
  removeClock = this.clocks.stop.bind(this.clocks);
  aniClose = this.moments.aniClose.bind(this.moments);
  onReflashRule = this.ruleLine.onReflashRule.bind(this.ruleLine);
  on_event_hand_cards = this.OnSubHandCards;
  on_event_remain_cards = this.OnSubHandCount;
  on_event_game_clock = this.OnSubGameClock;
  on_event_game_end = this.OnSubGameEnd;
  on_event_user_state = this.on_event_user_status;
  override on_event_game_config = this.message(ids.SUB_S_121_GAME_CONFIG);
  on_event_take_first = this.message(ids.SUB_S_121_TAKE_FIRST);
  on_event_game_banker = this.message(ids.SUB_S_121_GAME_BANKER);
  on_event_red_three = this.message(ids.SUB_S_121_RED_THREE);
  on_event_left_cards = this.message(ids.SUB_S_121_LEFT_CARDS);
  on_event_ming_cards = this.message(ids.SUB_S_121_MING_CARDS);
  OnSubSendGift = this.message(ids.SUB_C_121_SENDGIFT);
  on_event_playing_user = this.message(ids.SUB_S_121_PLAYING_USER);
}
