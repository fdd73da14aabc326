/*
 * Drives the chat drawer on a test stage, with a small table that records what it is sent. Before
 * each test the drawer is built anew and opened; the tests then tap, write and let time pass. Two
 * clocks matter: `stage.run` moves the engine's time, while `Date.now` returns `now`, which moves
 * only in `send`. The last group needs no drawer: it shows a single seat bubble, and checks where
 * emotions start.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { ROOMMODE_NOCHEAT, tagUserData } from '../../base/GlobalDef';
import { fill } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import { fromGbk } from '../../base/tools/encodings';
import { Component, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { runOn } from '../../platform/profile';
import type { TalkSource } from './ChatLayer2';
import { ChatNode } from './ChatNode';
import { chatNode } from './ChatNode.prefab';
import { ChatNode2 } from './ChatNode2';
import { startOfEmotion } from './emotionPlaces';
import { GameChatLayer } from './GameChatLayer';
import { gameChatLayer } from './GameChatLayer.prefab';

/**
 * The user's id. Chat rows from this id count as the user's own.
 */
const ME = 7;

/** A table that records what is sent to it, and returns it on request. */
class Table extends Component implements TalkSource {
  static override id = 'test/TalkTable';
  heard: unknown[] = [];
  /**
   * When false, `send_user_chat` records nothing and reports failure.
   */
  hasLine = true;

  SendEmotion(index: number) {
    this.heard.push(['emotion', index]);
  }
  SendChat(index: number) {
    this.heard.push(['phrase', index]);
  }
  send_user_chat(text: string) {
    // The words arrive in GBK; they are decoded so that tests can compare plain text.
    if (this.hasLine) this.heard.push(fromGbk(text));
    return this.hasLine;
  }
}

let stage: ReturnType<typeof testStage>;
let table: Table;
let chat: GameChatLayer;
/**
 * Not reset between tests, so it only grows.
 */
let now = 0;

beforeEach(() => {
  stage = testStage();
  g_config.init_parameter(205);
  g_the_global_data._the_user_data._int_user_id = ME;
  // Reads `now` at each call, so a later change takes effect without another mock.
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  const scene = stage.show({
    name: 'Canvas',
    size: [1280, 720],
    components: [use(Table)],
    children: [gameChatLayer],
  });
  table = scene.getComponent(Table)!;
  chat = scene.getComponentBelow(GameChatLayer)!;
  chat.SetSourcePtr(table, 205);
  open();
});
afterEach(() => {
  vi.restoreAllMocks();
  runOn('browser');
  // This data is global and outlives the stage; without the reset, the room mode set by one case
  // would reach the tests after it.
  g_the_game_room._the_room_data._int_room_mode = 0;
});

const panel = 'Canvas/GameChatLayer/ChatLayer2/panel';
const field = `${panel}/pages/ChatLayer/field`;

function open() {
  chat.ShowLayer(true);
  stage.run(0.3);
}

const choose = (page: string) => stage.tap(`${panel}/tabs/CheckBox_${page}`);
const user = (dwUserID: number) => fill(tagUserData, { dwUserID, wFaceID: 3 });
const typed = () => chat.history.m_pTFChat.text;

function send(text: string) {
  // Two seconds pass before each sending, so that a second `send` does not count as a quick
  // repeated touch.
  now += 2000;
  stage.write(field, text);
  stage.tap(`${panel}/pages/ChatLayer/ButtonSend`);
}

test('a face or a phrase goes to the table by its number, and the drawer gives the table free', () => {
  stage.tap(`${panel}/pages/EmotionLayer/ImageEmotion_12`);
  stage.run(0.3);
  expect(chat.panel.node.active).toBe(false);
  open();
  choose('Talk');
  expect(stage.text(`${panel}/pages/TalkLayer/ImageChat_2`)).toBe('哎呀，一手烂牌');
  stage.tap(`${panel}/pages/TalkLayer/ImageChat_2`);
  expect(table.heard).toEqual([
    ['emotion', 12],
    ['phrase', 2],
  ]);
});

describe('typed words', () => {
  beforeEach(() => choose('Chat'));

  test('leave the field when they are sent, once for two quick touches', () => {
    send('大家好');
    stage.write(field, '大家好');
    // Tapped directly and not through `send`, because the clock must stand still here. The second
    // text is not sent and stays in the field.
    stage.tap(`${panel}/pages/ChatLayer/ButtonSend`);
    expect([table.heard, typed()]).toEqual([['大家好'], '大家好']);
  });

  test.each([
    ['the line is gone', '大家好', () => (table.hasLine = false)],
    [
      'players of the room may not write',
      '大家好',
      () => (g_the_game_room._the_room_data._int_room_mode = ROOMMODE_NOCHEAT),
    ],
    ['the table has no letter for them', '大家好😀', () => {}],
  ])('stay when %s', (_, text, happen) => {
    // Runs only now, because `table` is made anew before each test.
    happen();
    send(text);
    expect([table.heard, typed()]).toEqual([[], text]);
  });

  test('come back when the table never says them', () => {
    send('第一句');
    send('第二句');
    chat.history.AddChat(user(8), '别人说的');
    // Only the user's own row confirms a text. The first one is confirmed; the second is still
    // waiting after 11 seconds and returns in front of what has been typed since.
    chat.history.AddChat(user(ME), '第一句');
    stage.write(field, '，还有');
    stage.run(11);
    expect(typed()).toBe('第二句，还有');
  });

  test('go nowhere in the mini game, which says so', () => {
    runOn('minigame');
    // The chat page was already chosen before the platform changed, so the test leaves it and
    // chooses it again.
    choose('Emotion');
    choose('Chat');
    expect(chat.history.node.active).toBe(false);
  });
});

test('the history keeps the last twenty: others on the left, the own ones on the right, all as plain text', () => {
  choose('Chat');
  // Odd numbers are the user's own. With the voice there are 23 entries, so 0, 1 and 2 drop out
  // and the first row left is 3, on the right.
  for (let i = 0; i < 22; i++) chat.history.AddChat(user(i % 2 ? ME : 8), `<b>${i}</b>`);
  chat.history.AddVoice(user(8), 'https://host/a.mp3', 12);
  const rows = chat.history.m_pSVChat.rows.map((row) => row.getComponent(ChatNode2)!);
  const [theirs, own, voice] = rows.slice(-3) as [ChatNode2, ChatNode2, ChatNode2];
  expect([rows.length, rows[0].m_pTextRight.text]).toEqual([20, '<b>3</b>']);
  expect([theirs.m_pTextLeft.text, own.m_pTextRight.text]).toEqual(['<b>20</b>', '<b>21</b>']);
  expect([theirs.m_bSelf, own.m_bSelf, voice.m_strPath]).toEqual([false, true, 'https://host/a.mp3']);
  expect(voice.m_pImgLeftBack.node.active).toBe(false);
});

describe('at a seat', () => {
  const show = () => stage.show({ ...chatNode, active: true }).getComponent(ChatNode)!;
  const parts = ['left', 'right', 'leftVoice', 'rightVoice', 'emotion'];
  const shown = (bubble: ChatNode) => parts.filter((name) => bubble.child(name).active);

  test('only the newest is shown, for its own time', () => {
    const bubble = show();
    bubble.SetChat(true, '你好');
    stage.run(3);
    bubble.SetVoice(false, '', 4);
    stage.run(3);
    // Six seconds after the text began, but only three into a voice of four: the text's end must
    // not hide the voice.
    expect(shown(bubble)).toEqual(['rightVoice']);
    bubble.SetEmotion(3, 5, 205);
    stage.run(1.5);
    expect(shown(bubble)).toEqual(['emotion']);
    stage.run(1);
    // An emotion's clip takes about 2.1 seconds, so it is visible at 1.5 and gone at 2.5, with no
    // action left running.
    expect([shown(bubble), stage.counts().actions]).toEqual([[], 0]);
  });

  // `blank` is what a line break replaces: nothing between Chinese characters, a space between
  // English words.
  test.each([
    ['很长的话'.repeat(60), ''],
    ['nobody wants to read all this '.repeat(9), ' '],
  ])('a long text is cut, the table stays in sight: %s', (said, blank) => {
    const bubble = show();
    bubble.SetChat(true, said);
    const { lines, text } = bubble.m_pTextLeft;
    expect([lines.length, text.at(-1)]).toEqual([3, '…']);
    expect(said.startsWith(text.slice(0, -1).replaceAll('\n', blank))).toBe(true);
  });

  // The bubble's space begins at 50 and is 260 wide. On the right, kind 205 starts at 50 + 260 -
  // 50 = 260, and kind 110 at 310, because its offset is 0. On the left, the usual start is 50 -
  // 50 = 0, and kind 102 stays at 50.
  test.each([
    [102, 0, 260, -100],
    [102, 1, 50, 100],
    [110, 0, 310, -100],
    [110, 1, 0, 100],
    [115, 4, 260, -100],
    [119, 3, 260, -100],
    [199, 0, 0, 100],
    [205, 1, 260, -100],
    [205, 2, 0, 100],
  ])('of kind %i, view %i: emotions begin at %i and go by %i', (kind, view, x, way) => {
    expect(startOfEmotion(kind, view, 50, 260)).toEqual({ x, way });
  });
});
