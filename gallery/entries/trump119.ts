/*
 * Plays made-up server messages into the trump game's scene to reach its stages, from the call to
 * the bill. Small helpers wrap one kind of message each, and larger ones chain them into a trick,
 * a finished hand or a failed throw. An entry first enters the room and starts the game, then runs
 * its own steps. Messages build on what came before, so their order matters.
 */
import { toGbk } from '../../src/base/tools/encodings';
import { cards } from '../../src/cards/testing/notation';
import * as def from '../../src/Game119/common/GameDef119';
import * as ids from '../../src/Game119/common/GameMessage119';
import { GameScene119 } from '../../src/Game119/GameScene119';
import { scene } from '../../src/Game119/GameScene119.prefab';
import { asReplay } from '../asReplay';
import { posed } from '../staged';
import { Pose, type Sitter } from '../tablePose';

/**
 * The index is the chair, which the four constants below name from the viewer's side: 清风明月 in
 * chair 1 is the viewer.
 */
const sitters: Sitter[] = [
  { name: '听雨', gold: -12 },
  { name: '清风明月', gold: -16 },
  { name: '南山客', gold: 8 },
  { name: '一叶知秋', gold: 20 },
];
const OWN = 1;
const RIGHT = 2;
const FAR = 3;
const LEFT = 0;

const handOf25 = 'RJ BJ As Ks Ks Js 9s 9s 6s 10h Ah Ah Kh Qh 8h 7h 5h Ac Kc Qc 8c 5c 10d Ad Qd';
/**
 * 33 cards: the 25 of a dealt hand and as many more as the eight in `bottom`.
 */
const handOf33 =
  'RJ BJ 10h 10d 10s Ah Ah Kh Qh 8h 7h 5h As Ks Ks Js 9s 9s 7s 6s 4s Ac Kc Qc Jc 8c 8c 5c Ad Qd Jd 7d 3d';
const handOf22 = 'RJ 10h 10d 10s Ah Kh 9h 6h 4h Ks Qs 9s 9s 7s 6s 3s Ac Qc 5c Kd Qd 8d';
const TEN_OF_HEARTS = 0x2a;

type Trump = Pose<GameScene119>;

/**
 * `run` comes after the free status, the start and the base point, so it finds a game that has
 * begun. The rules travel as GBK bytes, as the message expects.
 */
const table = (name: string, run: (pose: Trump) => void, rules = '打十好友场 8局', isFriendTable = true) =>
  posed(`trump, ${name}`, scene, (node) => {
    const pose = new Pose(node, GameScene119, sitters, isFriendTable);
    pose
      .enter(def.GAME_STATUS_FREE, ids.CMD_S_StatusFree, { szRoomInfo: toGbk(rules) })
      .say(ids.SUB_S_GAMESTART, ids.struct_game_state, {})
      .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 5 });
    run(pose);
  });

function state(pose: Trump, _int_game_state: number) {
  return pose.say(ids.SUB_S_GAME_STATE, ids.struct_game_state, { _int_game_state });
}

/**
 * Sends a complete hand, not a change to the last one. The count comes from the cards, so an empty
 * text gives an empty hand with count 0.
 */
function hold(pose: Trump, text: string, key = TEN_OF_HEARTS, type = def.HAND_CARDS_TYPE_NORMAL) {
  const hand = cards(text);
  return pose.say(ids.SUB_S_HAND_CARDS, ids.struct_hand_cards, {
    _int_chair_id: OWN,
    _byte_hand_cards: hand,
    _int_hand_cards_count: hand.length,
    _byt_key_card: key,
    _hand_card_type: type,
  });
}

function called(pose: Trump) {
  const call = { _int_chair_id: OWN, _byte_call_card: TEN_OF_HEARTS, _int_call_times: 2, _bool_relink: 1 };
  return pose.say(ids.SUB_C_CALL_ZHU, ids.struct_c_call_zhu, call);
}

/**
 * The powers are flags joined with `|`; 0 takes away all buttons.
 */
const buttons = (pose: Trump, _int_visible_power: number) =>
  pose.say(ids.SUB_S_BUTTON_POWER, ids.struct_button_power, { _int_visible_power });
const clock = (pose: Trump, _int_chair_id: number, _int_clock: number) =>
  pose.say(ids.SUB_S_GAME_CLOCK, ids.struct_game_clock, { _int_chair_id, _int_clock });
const part = (pose: Trump, _int_chair_id: number, _int_identity: number) =>
  pose.say(ids.SUB_S_USER_IDENTITY, ids.struct_user_identity, { _int_chair_id, _int_identity });

/**
 * `more` is spread last and wins over the usual fields. The count is fixed at 8, so a caller that
 * passes other cards must pass their count too.
 */
function bottom(pose: Trump, more: Partial<ids.struct_base_cards> = {}) {
  const _byte_base_cards = cards('10d 7s 4s Jc 5c 3d Jd 8h');
  const shown = { _int_chair_id: OWN, _byte_base_cards, _byte_base_cards_count: 8, _bool_ani: 1 };
  return pose.say(ids.SUB_S_BASE_CARDS, ids.struct_base_cards, { ...shown, ...more });
}

function put(pose: Trump, _int_chair_id: number, text: string, isLead = false, _int_bi_type = 0) {
  const play = cards(text);
  // The sound message goes out before the cards it belongs to, and the flag for a lead is sent as
  // 1 or 0.
  pose.say(ids.SUB_S_GAME_SOUND_BI, ids.struct_sound_bi, {
    _int_bi_type,
    _bool_same_color: 1,
    _bFirst_play: Number(isLead),
  });
  const record = { _int_chair_id, _byte_out_cards: play, _int_out_cards_count: play.length };
  return pose.say(ids.SUB_S_OUT_CARDS, ids.struct_out_cards, record);
}

/**
 * Tells who has the best play so far and what was led. The two are the same until somebody beats
 * the lead, hence the default.
 */
function lead(pose: Trump, chair: number, best: string, first = best) {
  const [max, led] = [cards(best), cards(first)];
  return pose.say(ids.SUB_S_MAX_CARDS, ids.struct_max_cards, {
    _int_chair_id: chair,
    _byte_max_cards: max,
    _int_max_cards_count: max.length,
    _byte_first_cards: led,
    _int_first_cards_count: led.length,
  });
}

/** The player opposite has led, and the one on the right has the best play. */
function play(pose: Trump) {
  // The trump call, status, hand and roles come before the first cards, so the trick is played at
  // a table that is already set up.
  called(pose);
  state(pose, def.GAME_STATUS_OUTCARD);
  hold(pose, handOf22);
  part(pose, FAR, def.USER_IDE_BANKER);
  part(pose, OWN, def.USER_IDE_PARTNER);
  pose
    .say(ids.SUB_S_SHOW_ZHU_CNT, ids.struct_zhu_cnt, { _int_chair_id: FAR, _int_zhu_cnt: 14 })
    .say(ids.SUB_S_REFRESH_TABLE_SCORE, ids.struct_refresh_table_score, { _int_table_score: 35 });
  put(pose, FAR, 'Js Js', true);
  lead(pose, FAR, 'Js Js');
  put(pose, RIGHT, 'As As', false, 1);
  // The aces beat the jacks: the best play moves to the right, while the led cards remain the two
  // jacks.
  lead(pose, RIGHT, 'As As', 'Js Js');
  put(pose, LEFT, 'Qs 7s');
  clock(pose, OWN, 12);
  return buttons(pose, def.BUTTON_POWER_OUTCARD | def.BUTTON_POWER_HINT);
}

/**
 * Ends the hand that `play` leaves open. The viewer's cards, buttons and clock are cleared before
 * the end status, then the bottom cards are shown, and the result comes last.
 */
function finish(pose: Trump) {
  play(pose);
  hold(pose, '');
  buttons(pose, 0);
  clock(pose, -1, 0);
  state(pose, def.GAME_STATUS_END);
  pose.say(ids.SUB_S_GAME_CLEAR_COUT_CARDS, ids.struct_clear_outcards, { _byte_out_chiar: 255 });
  bottom(pose, { _int_chair_id: FAR, _end_type: 1, _bool_shou_di: 1 });
  // By chair: the viewer and the player opposite, partner and banker, win 30 each, and the other
  // two lose 30 each.
  pose.say(ids.SUB_S_GAME_FINISH, ids.struct_game_finish, { _int_kind: 2, _int_gold: [-30, 30, -30, 30] });
}

/** The viewer's throw could be beaten, and the next players follow at once. */
function fail(pose: Trump) {
  called(pose);
  state(pose, def.GAME_STATUS_OUTCARD);
  hold(pose, handOf22);
  put(pose, OWN, '9s 9s', true);
  // The viewer in chair 1 pays 30, 10 to each of the others, so the sum is zero.
  pose.say(ids.SUB_S_AWARD, ids.struct_award, { _int_lose_chiar: OWN, _int_gold: [10, -30, 10, 10] });
  lead(pose, OWN, '9s 9s');
  for (const chair of [RIGHT, FAR, LEFT]) put(pose, chair, 'Qs 7s');
}

/** Shows all hands, as in a replay. */
function open(pose: Trump) {
  // Just two hands of 22 cards exist: the first is the viewer's, and the other three players share
  // the second.
  const hands = [handOf22, 'RJ 10c Ad Kd Qd 9d 8d 7d 5d 3d As Ks 8s 5s 2s Ac Kc 9c 4c 3c 2c 5h'];
  for (const chair of [OWN, LEFT, RIGHT, FAR]) {
    const hand = cards(hands[chair === OWN ? 0 : 1]);
    const open = { _int_chair_id: chair, _byte_hand_cards: hand, _byte_hand_count: hand.length };
    pose.say(ids.SUB_S_MING_CARDS, ids.struct_ming_cards, open);
  }
}

/**
 * Entries after the deal mostly begin with `called` or `play`, then add the messages of their own
 * stage.
 */
export default [
  table('calling', (pose) => {
    state(pose, def.GAME_STATUS_WAICALLZHU);
    hold(pose, handOf25, 0x4e);
    pose
      .say(ids.SUB_S_CALL_STATE, ids.struct_call_state, {
        _int_call_state: def.CallState.Call_State_Show_Zhu,
      })
      .say(ids.SUB_C_NO_CAL, ids.struct_c_no_call, { int_chair_id: LEFT, bool_no_call: 1 });
    clock(pose, OWN, 9);
    pose.say(ids.SUB_C_CALL_ZHU, ids.struct_c_call_zhu, { _int_chair_id: OWN });
    buttons(pose, def.BUTTON_POWER_NO_CALL);
  }),
  table('dealing', (pose) => {
    state(pose, def.GAME_STAUS_SENDCARDS);
    pose.say(ids.SUB_S_CALL_STATE, ids.struct_call_state, { _int_call_state: 1 });
    // A hand of the first type with key card 0, since no trump has been called at this point.
    hold(pose, handOf25, 0, def.HAND_CARDS_TYPE_FIRST);
    pose.say(ids.SUB_S_TAKE_FIRST, ids.struct_take_first, { _bool_take_first: 1 });
    buttons(pose, def.BUTTON_POWER_NO_CALL);
  }),
  table('playing alone?', (pose) => {
    called(pose);
    state(pose, def.GAME_STATUS_WRAP_CARDS);
    hold(pose, handOf25);
    pose.say(ids.SUB_C_WRAP_CARDS, ids.struct_c_wrap_cards, { _int_chair_id: FAR });
    clock(pose, OWN, 8);
    buttons(pose, def.BUTTON_POWER_WRAPCARD | def.BUTTON_POWER_NO_WRAPCARD);
  }),
  table('choosing trump', (pose) => {
    called(pose);
    part(pose, OWN, def.USER_IDE_WRAPER);
    state(pose, def.GAME_STATUS_CHOOSE_ZHU);
    hold(pose, handOf25, 0x4e);
    bottom(pose);
    clock(pose, OWN, 15);
    buttons(pose, def.BUTTON_POWER_SURE_ZHU);
  }),
  table('burying', (pose) => {
    called(pose);
    part(pose, OWN, def.USER_IDE_BANKER);
    state(pose, def.GAME_STATUS_KOUDI);
    clock(pose, OWN, 18);
    bottom(pose);
    // Comes after the bottom cards and replaces the hand with the larger one that includes eight
    // cards to bury.
    hold(pose, handOf33, TEN_OF_HEARTS, def.HAND_CARDS_TYPE_KOUDI);
    buttons(pose, def.BUTTON_POWER_KOUDI);
    // Raises eight cards, as many as must be buried, and then calls the touch handler directly so
    // that the scene takes note of the choice.
    pose.scene.m_pCardLayer.setCardsUp(cards('7s 6s 4s Jc Qd Jd 7d 3d'), true);
    pose.scene.on_touch_cards_event();
  }),
  table('own turn', play),
  table('friends play for gold', play, '打十好友场 8局 金币 底分5'),
  table('a throw that failed', fail),
  table('a throw that failed, in a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 120 }, () => {
      // These parts are entered inside the replay's callback, before the messages that need them.
      // `open` comes last, after `fail` has sent the viewer's hand.
      pose.scene.bottom.enter();
      pose.scene.clocks.enter();
      pose.scene.results.enter();
      fail(pose);
      open(pose);
    }),
  ),
  table('80 points are caught', (pose) => {
    play(pose);
    put(pose, OWN, '9s 9s');
    // The trick is worth 50, so the 35 points from `play` become 85 and pass 80.
    const caught = { _int_table_score: 85, _int_turn_score: 50, _boo_refresh_turn_score: 1, _boo_po_80: 1 };
    pose.say(ids.SUB_S_REFRESH_TABLE_SCORE, ids.struct_refresh_table_score, caught);
  }),
  table('a single row', (pose) => {
    play(pose);
    // Replaces the 22 cards from `play` with 11, few enough for one row.
    hold(pose, 'RJ 10h 10d Ah 9h Ks 9s 7s Ac Qc 5c');
  }),
  table('replay', (pose) =>
    asReplay(pose.scene, { played: 120 }, () => {
      pose.scene.bottom.enter();
      pose.scene.clocks.enter();
      // Runs the same trick as the live table, then moves the clock to the player opposite and
      // shows all hands.
      play(pose);
      clock(pose, FAR, 9);
      open(pose);
    }),
  ),
  table('trustee', (pose) => {
    play(pose);
    pose.say(ids.SUB_S_USER_TRUST, ids.struct_user_trust, { _int_chair_id: OWN, _bool_trust: 1 });
  }),
  table('result', finish),
  table(
    'result, for gold',
    (pose) => {
      finish(pose);
      // Set before the message that ends the game, so that the value is there when the scene
      // handles it.
      pose.scene.data._the_game_config._int_start_time = 19;
      pose.say(ids.SUB_S_GAMEEND, ids.struct_game_state, {});
      buttons(pose, def.BUTTON_POWER_START | def.BUTTON_POWER_CHANGETABLE);
      pose.awaits(LEFT);
    },
    '打十金币场',
    false,
  ),
  table('the result of a hand that is watched again', (pose) =>
    asReplay(pose.scene, { played: 329 }, () => finish(pose)),
  ),
  table('bill', (pose) => {
    // The bill follows an unfinished trick. Its amounts are by chair and add up to zero, with 80
    // for the viewer; the layer is pressed after they have arrived.
    play(pose);
    pose.say(ids.SUB_S_GAMEEND3, ids.CMD_S_GameEnd3, { nWinLose: [-30, 80, -30, -20] });
    pose.press('EndLayer');
  }),
];
