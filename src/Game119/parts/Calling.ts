/*
 * Handles the calling of trump between server, player and the suit buttons in TrumpChoice. The
 * server's invitation or button bits open the choice, a click sends a call or a refusal, and the
 * server's message about it updates the table for everyone. The call state and the user's refusal
 * are kept in the table's data, where later steps read them: the state as each dealt card lands,
 * the refusal at the next invitation.
 */
import { fill } from '../../base/record';
import { frameName } from '../../cards/cards';
import { Sprite } from '../../engine';
import { toast } from '../../Public/speech';
import { type Concern, reader } from '../../table/Concern';
import { atlas119 } from '../art/atlas119';
import { ENUM_GAME_FLAY_END_ONE_CARD } from '../common/GameData119';
import {
  BUTTON_POWER_KOUDI,
  BUTTON_POWER_NO_CALL,
  BUTTON_POWER_SURE_ZHU,
  CARD_COLOR,
  CARD_SIZE,
  CARD_SIZE_10,
  CallState,
  GAME_STATUS_CHOOSE_ZHU,
  GAME_STATUS_KOUDI,
  GAME_STATUS_WAICALLZHU,
  GAME_STAUS_SENDCARDS,
  MAKE_CARD,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';
import { suits, TrumpChoice } from './TrumpChoice';

const { Fail_Not_first, Fail_Not_Power } = ids.FailCallEnum;
const isTen = (card: number) => CARD_SIZE(card) === CARD_SIZE_10;

/**
 * Calling trump: a player shows a ten, during the deal or later, or a player who plays alone chooses freely.
 */
export class Calling implements Concern {
  /**
   * The initialiser reads `this.table`, so it needs the constructor's parameter property to be
   * assigned first. TypeScript does so unless it emits native class fields.
   */
  private readonly choice = new TrumpChoice(this.table);

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_TAKE_FIRST]: () => this.choice.open(),
    [ids.SUB_S_CALL_STATE]: reader(ids.struct_call_state, ({ _int_call_state }) => {
      this.table.data._int_call_state = _int_call_state;
      this.choice.title(_int_call_state === CallState.Call_State_Show_Zhu ? 'liangzhu' : 'fanzhu');
    }),
    [ids.SUB_C_CALL_ZHU]: reader(ids.struct_c_call_zhu, (call) => {
      // One message has two meanings: with a card above 0 it reports a call, otherwise it asks for
      // one.
      if (call._byte_call_card > 0) this.hear(call);
      else this.invite(call);
    }),
    [ids.SUB_S_CALL_ZHU_Fail]: reader(ids.struct_call_zhu_fail, (why) => this.explain(why)),
    [ids.SUB_C_NO_CAL]: reader(ids.struct_c_no_call, ({ int_chair_id, bool_no_call }) =>
      this.refused(int_chair_id, bool_no_call !== 0),
    ),
    [ids.SUB_S_SHOW_BI_ZHUANG]: reader(ids.struct_bi_zhuang, ({ bool_show }) => this.force(bool_show !== 0)),
    [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power }) =>
      this.offer(_int_visible_power),
    ),
    [ids.SUB_S_GAME_STATE]: reader(ids.struct_game_state, ({ _int_game_state }) => {
      if (_int_game_state >= GAME_STATUS_KOUDI) this.choice.close();
    }),
  };
  /**
   * The method is handed over unbound, unlike the arrow functions around it, so the caller has to
   * supply this object as `this`.
   */
  readonly hears = { [ENUM_GAME_FLAY_END_ONE_CARD]: this.OnFlyOneCardEnd };
  /**
   * The keys are the commands of the buttons in `trumpChoice`, and the numbers are the suits.
   */
  readonly obeys = {
    checkFang: () => this.SendChooseZhuStyle(0),
    checkMei: () => this.SendChooseZhuStyle(1),
    checkHong: () => this.SendChooseZhuStyle(2),
    checkHei: () => this.SendChooseZhuStyle(3),
    checkNoBao: () => this.refuse(),
  };

  load() {
    this.clear();
  }

  clear() {
    this.choice.close();
    this.force(false);
    this.table.child('Image_score_bg/Image_call_card').active = false;
    this.choice.clear();
  }

  /** Counts a card that has reached the hand during the deal. */
  OnFlyOneCardEnd(card: number) {
    const { data } = this.table;
    const suit = CARD_COLOR(card);
    // Counts before the check below, so cards outside the four suits are counted in the data as
    // well, though they have no button.
    data._int_color_cnt[suit]++;
    if (!suits.includes(suit)) return;
    this.choice.count(suit, data._int_color_cnt[suit]);
    // A ten opens its button on landing only while a first call is wanted. When a shown ten is to
    // be countered, holding one is not enough here.
    if (data._int_call_state !== CallState.Call_State_Show_Zhu || !isTen(card)) return;
    this.choice.enable(suit, true);
    this.choice.title('liangzhu');
  }

  /**
   * The default card is the ten of the chosen suit, so 3 sends `MAKE_CARD(3, CARD_SIZE_10)`.
   */
  SendChooseZhuStyle(_int_check_color: number, _byte_call_card = MAKE_CARD(_int_check_color, CARD_SIZE_10)) {
    const { table } = this;
    const _int_chair_id = table.data.GetMyChair();
    const call = fill(ids.struct_c_call_zhu, { _int_chair_id, _byte_call_card, _int_check_color });
    const isSent = table.sendPlay(ids.SUB_C_CALL_ZHU, call);
    // Outside the free choice the buttons stay until the server confirms the call and `hear`
    // closes them. If sending fails, they stay in either case.
    if (!isSent || table.get_game_status() !== GAME_STATUS_CHOOSE_ZHU) return;
    this.choice.close();
    table.bottom.close();
  }

  private refuse() {
    const int_chair_id = this.table.data.GetMyChair();
    const refusal = fill(ids.struct_c_no_call, { int_chair_id, bool_no_call: 1 });
    // Just disables the button; the choice closes when the server's answer reaches `refused`.
    if (this.table.sendPlay(ids.SUB_C_NO_CAL, refusal)) this.choice.enableRefusal(false);
  }

  private hear({ _int_chair_id, _byte_call_card, _int_call_times, _bool_relink }: ids.struct_c_call_zhu) {
    const { table } = this;
    // While the banker buries cards, this panel holds that question and must stay open.
    if (table.get_game_status() !== GAME_STATUS_KOUDI) table.m_pAskPanel.active = false;
    this.choice.close();
    this.force(false);
    table.stakes.multiply(_int_call_times);
    const card = table.child('Image_score_bg/Image_call_card');
    card.getComponent(Sprite)!.picture = atlas119(frameName(_byte_call_card));
    card.active = true;
    const user = table.get_user_data(_int_chair_id);
    // After a reconnection the card and the stakes are restored, but the call is not spoken again.
    if (!user || _bool_relink) return;
    // A call with times 2 is spoken by its suit, so a card of suit 3 plays sound 3; other calls
    // play sound 10.
    table.sounds.PlayGameEffect(
      user.cbGender,
      _int_call_times === 2 ? String(CARD_COLOR(_byte_call_card)) : '10',
    );
  }

  /** Asks the user to show a ten, or to counter the one that was shown. */
  private invite({ _int_chair_id, _boo_bi_zhuang }: ids.struct_c_call_zhu) {
    const { table } = this;
    const status = table.get_game_status();
    const isOpen = status === GAME_STAUS_SENDCARDS || status === GAME_STATUS_WAICALLZHU;
    // Outside the deal and the calling phase only a forced invitation passes. A refusal already
    // stored stops both kinds.
    if ((!isOpen && !_boo_bi_zhuang) || table.data._bool_no_call) return;
    this.choice.open();
    const hand = this.choice.countHand();
    // Enables just the suits whose ten is in the hand, unlike `offer`, which frees all four.
    for (const suit of suits) this.choice.enable(suit, hand.includes(MAKE_CARD(suit, CARD_SIZE_10)));
    if (!_boo_bi_zhuang) return;
    if (_int_chair_id === table.data.GetMyChair()) this.choice.title('liangzhu');
    this.choice.enableRefusal(false);
  }

  private offer(buttons: number) {
    const { table } = this;
    const status = table.get_game_status();
    if (status === GAME_STAUS_SENDCARDS || status === GAME_STATUS_WAICALLZHU) {
      this.choice.enableRefusal((buttons & BUTTON_POWER_NO_CALL) !== 0);
    }
    // The free choice takes precedence over burying if both bits are set. In the burying case the
    // prompt is not cleared here, because Bottom writes its own from the same message.
    if (buttons & BUTTON_POWER_SURE_ZHU) {
      this.choice.open();
      this.choice.countHand();
      this.choice.enableRefusal(false);
      for (const suit of suits) this.choice.enable(suit, true);
      table.prompt('请选择任意一种花色为主牌。', 'middle');
    } else if (buttons & BUTTON_POWER_KOUDI) this.choice.close();
    else table.prompt();
  }

  private explain({
    _int_fail_flag: why,
    _int_color_color: suit,
    _int_call_chair,
  }: ids.struct_call_zhu_fail) {
    // The server's suit picks a button, so it must be one of the four, and failures of other
    // players are ignored.
    if (this.table.viewOf(_int_call_chair) !== VIEW_INDEX_SELF || !suits.includes(suit)) return;
    if (why === Fail_Not_first) toast('请先报3');
    if (why === Fail_Not_Power) toast('不符合反主条件');
    // Lacking the power to counter disables the suit; after other failures the player may try it
    // again.
    this.choice.enable(suit, why !== Fail_Not_Power);
  }

  private refused(chair: number, isRefused: boolean) {
    const { table } = this;
    // Chair -1 stands for no single player: the choice closes and no refusal is stored.
    if (chair === -1) {
      this.choice.close();
      table.say();
      return;
    }
    const isOwn = chair === table.data.GetMyChair();
    // Stores false as well, so a later message can lift a refusal and let `invite` ask again.
    if (isOwn) table.data._bool_no_call = isRefused;
    if (!isRefused) return;
    if (isOwn) this.choice.close();
    table.say(chair, 'bujiao');
  }

  /** Shows that a player has to call, because all have declined. */
  private force(on: boolean) {
    this.table.child('Image_bizhuang').active = on;
  }
}
