import type { tagUserData } from '../base/GlobalDef';
import { g_the_game_room } from '../base/room/class_game_room';
import { BombScene } from '../cards/bombs/table/BombScene';
import type { Node } from '../engine';
import { AudioUtils } from './AudioUtils115';
import type { CardMgr115 } from './CardMgr115';
import { g_GameData } from './common/GameClientData115';
import { GER_NORMAL, SORT_TYPE_A } from './common/GameDefine115';
import * as ids from './common/GameMessage115';
import { HintData } from './common/HintData115';
import { rules115 } from './common/rules115';
import type { EndLayer } from './EndLayer115';
import { AutoPass } from './parts/AutoPass';
import { Celebrations } from './parts/Celebrations';
import { OwnPiles } from './parts/OwnPiles';
import { Points } from './parts/Points';
import { Results } from './parts/Results';
import { SeatPlan } from './parts/SeatPlan';
import { traits } from './traits';
import type { BillLayer, InfoNode } from './widgets';

/** The scene of the bomb game with many decks and two to five players. */
export class GameScene115 extends BombScene {
  static override id = 'GameScene115';
  override readonly traits = traits;
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils;

  override cardMgr!: CardMgr115;
  override m_pBillLayer!: BillLayer;
  override m_pEndLayer!: EndLayer;
  override m_pInfoNode!: InfoNode;
  /** Animations for bombs of three sizes. */
  m_pAniNode: Node[] = [];
  /** Points that fly to the player who has caught them. */
  m_pTextScoreAni!: Node;
  /** The order that the next press of the sort button gives to the hand. */
  sortTag = SORT_TYPE_A;

  constructor() {
    super({ rules: rules115, hints: HintData, records: ids });
  }

  override readonly ownCards = this.own(new OwnPiles(this));
  readonly seatPlan = this.own(new SeatPlan(this));
  readonly autoPass = this.own(new AutoPass(this));
  readonly points = this.own(new Points(this));
  readonly celebrations = this.own(new Celebrations(this));
  readonly results = this.own(new Results(this));

  /** Resets the number of players, so that there are no seats until the server sends it. */
  override onLoad() {
    this.data.m_nRealGamePlayer = 0;
    super.onLoad();
  }

  /** Stops all sounds when the scene ends. */
  override onDisable() {
    super.onDisable();
    this.sounds.stopAllMusic();
  }

  override on_game_message(sub: number, view: DataView, size: number) {
    this.seatPlan.note(sub, view, size);
    return super.on_game_message(sub, view, size);
  }

  override get chairs() {
    return super.chairs.slice(0, this.data.m_nRealGamePlayer);
  }

  override viewOf(chair: number) {
    return chair < this.data.m_nRealGamePlayer ? super.viewOf(chair) : -1;
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    super.on_game_user_enter(user, chair);
    this.sounds.playMusic('enter');
  }

  protected override startHand() {
    super.startHand();
    if (this.isFriendTable) this.tellRounds();
  }

  override tellRounds() {
    this.tellStakes(this.data.m_wBasePoint);
  }

  override tellStakes(base: number) {
    this.rules.show(this.seatPlan.hasRanking ? '金币' : '', () => {
      const { gameName, isFriendTable } = this;
      const players = this.data.m_nRealGamePlayer;
      const { nJS, wTablePlayRanderTimes: played, pass } = g_the_game_room._the_table_info2;
      return isFriendTable
        ? `${gameName}好友场:${players}人,共${nJS}局/第${played}局,房号${pass},底分${base}`
        : `${gameName}金币场,${players}人,底分:${base}`;
    });
    // Without a fixed base the line is hidden, because each hand has its own.
    this.nodeOf('rules')!.parent!.active = base > 0;
  }

  override celebrate(_view: number, cards: readonly number[], isLead: boolean) {
    this.celebrations.show(cards, isLead);
  }

  override turnEnds() {
    this.autoPass.clear();
  }

  override soundPass(view: number) {
    if (view !== ids.SELFVIEWSEAT) this.sounds.playMusic('guopai');
  }

  /**
   * Shows the bill. After the last hand it waits behind the result; if the table ends early, it opens at
   * once.
   */
  override showTotals(totals: ids.CMD_S_GameEnd3) {
    const result = totals.nReason === GER_NORMAL ? this.m_pEndLayer : undefined;
    super.showTotals(totals, this.data.m_nRealGamePlayer, result);
  }

  override ActionTuoGuan = this.trustee.ask.bind(this.trustee);

  // Scripts may call these names; the client itself needs none of them.
  on_btn_sort = this.ownCards.sort.bind(this.ownCards);
  on_auto_pass = this.autoPass.on_auto_pass.bind(this.autoPass);
  on_event_game_player = this.message(ids.SUB_S_GAME_PLAYER);
  on_event_score = this.message(ids.SUB_S_SCORE);
  on_event_one_round_score = this.message(ids.SUB_S_ONE_ROUND_SCORE);
}
