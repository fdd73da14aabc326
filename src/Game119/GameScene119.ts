import { fromGbk } from '../base/tools/encodings';
import { handLines } from '../cards/widgets/spots';
import { type Button, type Component, Label, type Node, type Sprite } from '../engine';
import { Popup } from '../Public/Popup';
import { reader } from '../table/Concern';
import { TableScene } from '../table/TableScene';
import { AudioUtils } from './AudioUtils119';
import { atlas119 } from './art/atlas119';
import type { CardMgr119 } from './CardMgr119';
import { g_GameData } from './common/GameData119';
import { BUTTON_POWER_CHANGETABLE, BUTTON_POWER_START } from './common/GameDef119';
import { g_GameLogic } from './common/GameLogic119';
import * as ids from './common/GameMessage119';
import type { OutCardNode } from './OutCardNode119';
import { Bottom } from './parts/Bottom';
import { Calling } from './parts/Calling';
import { Clocks } from './parts/Clocks';
import { Deal } from './parts/Deal';
import { Handover } from './parts/Handover';
import { OwnTurn } from './parts/OwnTurn';
import { Results } from './parts/Results';
import { Roles } from './parts/Roles';
import { Stakes } from './parts/Stakes';
import { Tricks } from './parts/Tricks';
import { traits } from './traits';
import type { ClockNode, EndLayer, HeadNodeUI, ToolbarLayer } from './widgets';

/** Middle of the answers above the hand, and with a question beside them. */
const ANSWERS = 87;
const ANSWERS_BESIDE = 318;

/** The scene of the trump game. */
export class GameScene119 extends TableScene {
  static override id = 'GameScene119';
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils;
  override readonly traits = traits;
  readonly logic = g_GameLogic;

  // By view.
  m_pHeadNode: HeadNodeUI[] = [];
  m_pImgReady: Node[] = [];
  m_pClockNode: ClockNode[] = [];
  m_pOutCardNode: OutCardNode[] = [];
  m_pOutCardLastNode: OutCardNode[] = [];
  m_pImageAni: Sprite[] = [];
  m_pImageBaoFanFlag: Sprite[] = [];
  // By suit.
  m_pCheckBoxColor: Button[] = [];
  m_pTextColorFont: Label[] = [];

  m_pCardLayer!: CardMgr119;
  m_pBaseCardPanel!: Node;
  m_pImageChoseZhuBg!: Node;
  m_pAskPanel!: Node;
  m_pActionPanel!: Node;
  m_pBottomPanel!: Node;
  m_pEndLayer!: EndLayer;
  m_pToolbarLayer!: ToolbarLayer;
  /** The rules of a friend table. */
  m_friendinfotext = '';

  readonly deal = this.own(new Deal(this));
  readonly calling = this.own(new Calling(this));
  readonly roles = this.own(new Roles(this));
  readonly bottom = this.own(new Bottom(this));
  readonly tricks = this.own(new Tricks(this));
  readonly ownTurn = this.own(new OwnTurn(this));
  readonly clocks = this.own(new Clocks(this));
  readonly handover = this.own(new Handover(this));
  readonly stakes = this.own(new Stakes(this));
  readonly results = this.own(new Results(this));
  protected readonly betweenHands = this.own({
    plays: {
      [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power: buttons }) =>
        this.gettingReady.offer(
          (buttons & BUTTON_POWER_START) !== 0,
          (buttons & BUTTON_POWER_CHANGETABLE) !== 0,
        ),
      ),
    },
  });

  /** Resets the data, which may be from an earlier table. */
  override onLoad() {
    this.data.Reset();
    this.data.m_bTuoGuan.fill(false);
    this.data.m_bDiss = false;
    super.onLoad();
  }

  override start() {
    g_pGameScene = this;
  }

  override onDestroy() {
    super.onDestroy();
    if (g_pGameScene === this) g_pGameScene = null;
  }

  override Clear() {
    this.prompt();
    super.Clear();
  }

  /** Reads the rules. The hand follows in messages of the game. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    this.data.m_bDiss = false;
    super.on_game_scene_message(status, isLookingOn, view, size);
    reader(ids.CMD_S_StatusFree, ({ szRoomInfo }) => {
      this.m_friendinfotext = fromGbk(szRoomInfo);
      this.showRules();
    })(view, size);
    this.sounds.stopBgMusic();
    this.playBgMusic();
    return true;
  }

  /** At a table for gold the name of the room says enough, but a replay doesn't know it. */
  showRules() {
    const { m_friendinfotext: rules } = this;
    const roomName = fromGbk(this.get_room_data()._str_name) || rules;
    this.rules.show(rules, () => (this.isFriendTable ? this.rules.withRoom(rules) : roomName));
  }

  /** Has the server play for the user. */
  override ActionTuoGuan() {
    this.trustee.request(true);
  }

  override endHand() {
    this.results.endPlay();
  }

  // Used by several parts

  /** Whether the user takes part; false for onlookers and in replays. */
  get mayPlay() {
    return !this.isOnlooker && !this.isReplay;
  }

  /** Shows a line on the felt: beside the answers, in the middle above them, or in their place. */
  prompt(words = '', place: 'beside' | 'middle' | 'alone' = 'alone') {
    const plate = this.child('Text_Choose_Color');
    const label = this.part(Label, 'Text_Choose_Color/text');
    label.text = words;
    plate.active = words !== '';
    plate.width = label.node.width + 40;
    plate.align = {
      centerX: { beside: -132, middle: 0, alone: 10 }[place],
      bottom: handLines.twoRows.buttons + (place === 'middle' ? 77 : 10),
    };
    plate.realign();
  }

  /** Shows the panel with the answers. */
  openAnswers(panel: Node, isBeside = false) {
    panel.x = isBeside ? ANSWERS_BESIDE : ANSWERS;
    panel.active = true;
  }

  /** Shows a word before a seat. Without a word it hides those of all seats. */
  say(chair = -1, frame?: string) {
    const flag = this.m_pImageBaoFanFlag[this.viewOf(chair)];
    if (!frame) for (const { node } of this.m_pImageBaoFanFlag) node.active = false;
    if (!frame || !flag) return;
    flag.picture = atlas119(frame);
    flag.node.active = true;
  }

  write(path: string, words: string | number) {
    this.part(Label, path).text = words;
  }

  // Overrides of the common table

  get seats() {
    return this.m_pHeadNode.map((m_pHeadNode, view) => ({
      m_pHeadNode,
      m_pImgReady: this.m_pImgReady[view],
    }));
  }

  override seatOf(chair: number) {
    return this.seats[this.viewOf(chair)];
  }

  /** Whether an empty chair can be pressed: at friend tables to invite, and for onlookers to sit down. */
  override isOffered(chair: number) {
    return super.isOffered(chair) && (this.isFriendTable || this.isOnlooker);
  }

  override get ownClock() {
    return this.m_pClockNode[this.traits.ownView];
  }

  override get isSettling() {
    return this.m_pEndLayer.part(Popup).isOpen;
  }

  /** The server's list of games may have no name for this one. */
  override get gameName() {
    return super.gameName ?? 'DuvikTorvan打十';
  }

  override get rulesText() {
    return this.m_friendinfotext;
  }

  // Other modules call the parts by these names.
  onEventColor(button: Component | null, command: string) {
    this.OnClickEvent(button, command);
  }
  on_touch_cards_event() {
    this.bottom.check();
    this.ownTurn.check();
  }

  // Scripts may call these names; the client itself needs none of them.
  SetButtonDisable(button: Button | null, isDisabled: boolean) {
    if (button) button.interactable = !isDisabled;
  }
  SendChooseZhuStyle = this.calling.SendChooseZhuStyle.bind(this.calling);
  OnFlyOneCardEnd = this.calling.OnFlyOneCardEnd.bind(this.calling);
  SendTakeFirstEnd = this.deal.SendTakeFirstEnd.bind(this.deal);
  show_base_cards = this.bottom.show_base_cards.bind(this.bottom);
  check_have_hint_cards = this.ownTurn.check_have_hint_cards.bind(this.ownTurn);
  play_outcards_sound = this.tricks.play_outcards_sound.bind(this.tricks);
  play_out_ani = this.tricks.play_out_ani.bind(this.tricks);
  on_start_time_over = this.clocks.on_start_time_over;
  on_event_game_start = this.message(ids.SUB_S_GAMESTART);
  on_event_game_end = this.message(ids.SUB_S_GAMEEND);
  OnSubMessage = this.message(ids.SUB_S_MESSAGE);
  OnSubBasePoint = this.message(ids.SUB_S_BASEPOINT);
  on_event_friendroom_gameend = this.message(ids.SUB_S_GAMEEND3);
  on_event_call_zhu = this.message(ids.SUB_C_CALL_ZHU);
  on_event_kou_di = this.message(ids.SUB_C_KOU_DI);
  on_event_no_bao = this.message(ids.SUB_C_NO_CAL);
  on_event_wrap_cards = this.message(ids.SUB_C_WRAP_CARDS);
  on_event_game_config = this.message(ids.SUB_S_GAME_CONFIG);
  on_event_button_power = this.message(ids.SUB_S_BUTTON_POWER);
  on_event_hand_cards = this.message(ids.SUB_S_HAND_CARDS);
  on_event_out_cards = this.message(ids.SUB_S_OUT_CARDS);
  on_event_max_cards = this.message(ids.SUB_S_MAX_CARDS);
  on_event_base_cards = this.message(ids.SUB_S_BASE_CARDS);
  on_event_game_clock = this.message(ids.SUB_S_GAME_CLOCK);
  on_event_user_identity = this.message(ids.SUB_S_USER_IDENTITY);
  on_event_game_finish = this.message(ids.SUB_S_GAME_FINISH);
  on_event_user_trust = this.message(ids.SUB_S_USER_TRUST);
  on_event_award = this.message(ids.SUB_S_AWARD);
  on_event_refresh_table_score = this.message(ids.SUB_S_REFRESH_TABLE_SCORE);
  on_event_take_first = this.message(ids.SUB_S_TAKE_FIRST);
  on_event_call_state = this.message(ids.SUB_S_CALL_STATE);
  on_event_call_fail = this.message(ids.SUB_S_CALL_ZHU_Fail);
  on_event_game_state = this.message(ids.SUB_S_GAME_STATE);
  on_event_clear_outcards = this.message(ids.SUB_S_GAME_CLEAR_COUT_CARDS);
  on_event_bi_type = this.message(ids.SUB_S_GAME_SOUND_BI);
  on_event_last_out_cards = this.message(ids.SUB_S_LAST_OUT_CARDS);
  on_event_ming_cards = this.message(ids.SUB_S_MING_CARDS);
  on_event_bi_zhuang = this.message(ids.SUB_S_SHOW_BI_ZHUANG);
  on_event_zhu_cnt = this.message(ids.SUB_S_SHOW_ZHU_CNT);
}

/** The scene on the stage, for scripts that look for it here. */
export let g_pGameScene: GameScene119 | null = null;
