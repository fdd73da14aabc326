/*
 * Plays the server for the scenes of eight games and checks what they do around the end of a hand:
 * the wait for the next one, leaving, trusteeship, and the bill of friends. Tables keyed by the
 * game's number hold the messages in which the games differ, and the tests run over `games`,
 * filtered where a table covers just some. Typically a test seats the player, uses `show` to put
 * the scene into play, says the messages and lets `stage` run the time. The hints shown on leaving
 * gather in `told`, which is emptied before each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GR_TableStatus,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_STANDUP_REQ,
} from '../../src/base/CMD_Game';
import { HINTKICKUSERMESSAGE } from '../../src/base/class_global_data';
import { ROOMMODE_NOCHEAT, US_OFFLINE, US_PLAY, US_READY, US_SIT } from '../../src/base/GlobalDef';
import { SUB_GF_USER_READY } from '../../src/base/GlobalFrame';
import { NotificationCenter } from '../../src/base/NotificationCenter';
import { fill } from '../../src/base/record';
import { changes, ME } from '../../src/base/room/testing';
import { toGbk } from '../../src/base/tools/encodings';
import { BUTTON_POWER_START } from '../../src/cards/bombCodes';
import { LandlordScene } from '../../src/cards/landlord/table/LandlordScene';
import { Button, Label, type Node, type NodeData, Sprite, stage as tree } from '../../src/engine';
import * as ids108 from '../../src/Game108/common/GameMessage108';
import { GameScene108 } from '../../src/Game108/GameScene108';
import { scene as scene108 } from '../../src/Game108/GameScene108.prefab';
import ERDDZScene from '../../src/Game110/ERDDZScene';
import { scene as scene110 } from '../../src/Game110/GameScene110.prefab';
import * as ids110 from '../../src/Game110/logic/GameMessage110';
import * as ids115 from '../../src/Game115/common/GameMessage115';
import { GameScene115 } from '../../src/Game115/GameScene115';
import { scene as scene115 } from '../../src/Game115/GameScene115.prefab';
import { GAME_STATUS_OUTCARD } from '../../src/Game119/common/GameDef119';
import * as ids119 from '../../src/Game119/common/GameMessage119';
import { GameScene119 } from '../../src/Game119/GameScene119';
import { scene as scene119 } from '../../src/Game119/GameScene119.prefab';
import { scene as scene121 } from '../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../src/Game121/GameSceneGuanPai121';
import * as ids121 from '../../src/Game121/logic/GameMessageGUANPAI';
import * as ids205 from '../../src/Game205/common/GameMessage';
import { GameScene205 } from '../../src/Game205/GameScene205';
import { scene as scene205 } from '../../src/Game205/GameScene205.prefab';
import * as ids212 from '../../src/Game212/common/GameMessage212';
import { GameScene212 } from '../../src/Game212/GameScene212';
import { scene as scene212 } from '../../src/Game212/GameScene212.prefab';
import * as ids102 from '../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { scene as scene102 } from '../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../src/GameSRDDZ/SRDDZScene';
import {
  CMD_S_Clock,
  CMD_S_GameDice,
  CMD_S_PlayedMah,
  CMD_S_TuoGuan,
  IDC_START,
} from '../../src/mahjong/messages';
import { ASS_DICE, ASS_PLAYED_MAH, ASS_TUOGUAN_STATE, SUB_S_CLOCK } from '../../src/mahjong/subIds';
import { MahjongScene } from '../../src/mahjong/table/MahjongScene';
import { isOver, sitAt, visible } from '../../src/table/testing';

/**
 * The chair of the player in the messages below, so a clock or a turn with OWN is the player's
 * own.
 */
const OWN = 1;
const told: string[] = [];
/**
 * Stands in for the lobby as observer. Adding and removing have to name the same object.
 */
const lobby = {};
beforeEach(() => {
  // Emptied in place, because the tests hold on to this one array.
  told.length = 0;
  NotificationCenter.addObserver(HINTKICKUSERMESSAGE, lobby, (text: string) => told.push(text));
});
afterEach(() => NotificationCenter.removeObserver(HINTKICKUSERMESSAGE, lobby));

/**
 * Just `say` is asked for, so a test can pass a filtered one and hold back part of what ends a
 * hand.
 */
type Table = Pick<ReturnType<typeof sitAt>, 'say'>;
/** In mahjong games the server starts the clock. */
const timed = ({ say }: Table) =>
  say(SUB_S_CLOCK, fill(CMD_S_Clock, { nID: IDC_START, nSec: 15, nChair: OWN }));
/**
 * The scene classes are unrelated in type, so each is passed off as GameScene108, and the tests
 * use what the classes have in common. Station 1 is the ordinary room here; the tests about
 * friends use 5.
 */
const sitDown = (type: unknown, layout: NodeData) =>
  sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 1 });

/**
 * The first test reads both paths: '/foot/' tells it that the clock lies on a result layer, and
 * the first name in the path tells which layer.
 */
const result = 'ImageBack/foot/buttons/ReadyBtn/clock';
const handResult = 'EndLayer/ImageBack/foot/buttons/ButtonReady/clock';
/** The games, with the message that ends a hand, and the node that then shows the time left to get ready. */
const games: [string, unknown, NodeData, playing: number, end: (table: Table) => void, clock: string][] = [
  [
    '102',
    SRDDZScene,
    scene102,
    ids102.GS_WK_PLAYING,
    ({ say }) => say(ids102.SUB_S_GAME_END, new ids102.CMD_S_GameEnd()),
    `SettlementLayer/${result}`,
  ],
  [
    '110',
    ERDDZScene,
    scene110,
    ids110.GS_WK_PLAYING,
    ({ say }) => say(ids110.SUB_S_GAME_END, new ids110.CMD_S_GameEnd()),
    `SettlementLayer/${result}`,
  ],
  [
    '108',
    GameScene108,
    scene108,
    ids108.GS_WK_PLAYING,
    ({ say }) => {
      // The result comes with a record, the end of the hand without one. The test on trusteeship
      // uses this difference to stop between the two.
      say(ids108.SUB_S_GAME_FINISH, new ids108.struct_game_finish());
      say(ids108.SUB_S_GAMEEND);
    },
    'Player_2/Clock',
  ],
  [
    '115',
    GameScene115,
    scene115,
    ids115.GS_WK_PLAYING,
    ({ say }) => {
      say(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 2 }));
      say(ids115.SUB_S_GAME_FINISH, new ids115.struct_game_finish());
      say(ids115.SUB_S_GAMEEND);
    },
    handResult,
  ],
  [
    '119',
    GameScene119,
    scene119,
    100,
    ({ say }) => {
      // With 20 seconds, 17 are left after the 3 that the first test runs, above its limit of 10,
      // and the time is over when 23 have passed.
      say(ids119.SUB_S_GAME_CONFIG, fill(ids119.struct_game_config, { _int_start_time: 20 }));
      say(ids119.SUB_S_GAME_FINISH, new ids119.struct_game_finish());
      say(ids119.SUB_S_GAMEEND);
    },
    '',
  ],
  [
    '121',
    GameSceneGuanPai121,
    scene121,
    100,
    ({ say }) => {
      say(ids121.SUB_S_121_PLAYING_USER, fill(ids121.struct_playing_user, { bPlaying: [1, 1, 1] }));
      say(ids121.SUB_S_121_GAME_FINISH, new ids121.struct_game_finish());
      say(ids121.SUB_S_121_GAMEEND);
    },
    handResult,
  ],
  [
    '205',
    GameScene205,
    scene205,
    100,
    (table) => {
      // The result first and the clock after it. The test with friends turns this order round.
      table.say(ids205.SUB_S_GAMEEND, new ids205.CMD_S_GameEnd());
      timed(table);
    },
    handResult,
  ],
  [
    '212',
    GameScene212,
    scene212,
    100,
    (table) => {
      table.say(ids212.SUB_S_GAMEEND, new ids212.CMD_S_GameEnd());
      timed(table);
    },
    handResult,
  ],
];

/**
 * A node is seen when it and its ancestors are active and visible. The null above the root ends
 * the recursion with true, so a null passed in directly counts as seen as well.
 */
const isSeen = (node: Node | null): boolean =>
  node === null || (node.active && node.visible && isSeen(node.parent));

test.each(games)(
  '%s: a player reads after a hand how long the next one waits, and why others leave',
  (...game) => {
    const [, type, layout, playing, end, clock] = game;
    const table = sitDown(type, layout);
    const { stage, line, scene, show } = table;
    // A bare scene is enough, as the tests just look at the name of the scene they end in.
    tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
    // Each game gets the status record of 108, whatever its own looks like; the number in
    // `playing` is what differs.
    show(playing, new ids108.CMD_S_StatusFree());
    end(table);
    // A moment later the room tells that the hand is over.
    line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, { wTableID: 2 }));
    stage.run(3);
    // Game 119 has an empty path, so no clock is looked for there.
    if (clock) expect(isSeen(scene.child(clock))).toBe(true);
    if (clock.includes('/foot/')) {
      // For 102 the path gives 'SettlementLayer'. The place among the children decides what covers
      // what, so the layer has to come after GameRankLayer.
      const [rankButton, result] = ['GameRankLayer', clock.split('/')[0]].map((name) =>
        scene.node.children.findIndex((child) => child.name === name),
      );
      expect(rankButton, 'the result covers the rank button').toBeLessThan(result);
    }
    // Three seconds have run. The mahjong games were given 15, so 12 should be left.
    expect(scene.gettingReady.secondsLeft).toBeGreaterThan(10);
    // 23 seconds in all, more than the time to get ready. The player must then be in the lobby,
    // with one hint and with the request to stand up as the last message sent.
    stage.run(20);
    expect([tree.sceneName, told]).toEqual(['LobbyScene', [expect.stringContaining('长时间未准备')]]);
    expect(line.last).toMatchObject({ main: MDM_GR_USER, sub: SUB_GR_USER_STANDUP_REQ });
  },
);

test.each(games)(
  '%s: who lacks the gold for another hand has time to buy it; the game itself is over',
  (...game) => {
    const [name, type, layout, playing, end] = game;
    const table = sitDown(type, layout);
    const { stage, line, scene, show } = table;
    tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
    show(playing, new ids108.CMD_S_StatusFree());
    end(table);
    // First a close without a reason, then one that tells of too little gold, because the scenes
    // treat the two differently.
    scene.on_game_close('');
    // Without a reason, 102 and 121 close the line at once and the other six keep it.
    expect(line.isClosed).toBe(['102', '121'].includes(name));
    scene.on_game_close('金币不足(100)[8000]');
    expect(line.isClosed).toBe(true);
    // Longer than the 15 and 20 seconds that `games` sets for getting ready. A scene that is still
    // there has therefore not sent the player away.
    stage.run(21);
    // One game has nothing to sell.
    expect(tree.sceneName).toBe(name === '110' ? 'LobbyScene' : scene.constructor.name);
  },
);

// Picks the games whose scene class descends from MahjongScene, without creating a scene.
test.each(games.filter(([, type]) => (type as typeof GameScene205).prototype instanceof MahjongScene))(
  '%s: friends have as long to get ready, also if the clock comes before the result, and keep their place',
  (...game) => {
    const [, type, layout, playing, end] = game;
    const table = sitAt(type as typeof GameScene205, layout, US_PLAY, { _int_station: 5 });
    const { stage, line, scene, say, show } = table;
    tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
    show(playing, new ids108.CMD_S_StatusFree());
    // The clock comes before the result here, and `end` below is kept from sending it again.
    timed(table);
    // `end` sends its messages through this filter, which swallows the clock and lets the result
    // pass.
    end({ say: (sub, record) => sub !== SUB_S_CLOCK && say(sub, record) });
    stage.run(3);
    expect(scene.gettingReady.secondsLeft).toBeGreaterThan(10);
    stage.run(20);
    expect([tree.sceneName, told]).toEqual(['LobbyScene', [expect.stringContaining('长时间未准备')]]);
    // The player goes to the lobby as in an ordinary room, but without a request to stand up,
    // which is how the place at the friends' table is kept.
    expect(line.last).not.toMatchObject({ main: MDM_GR_USER, sub: SUB_GR_USER_STANDUP_REQ });
  },
);

test.each(
  games.flatMap(([name, type, layout, playing]) =>
    [1, 5].map((station) => ({ name, type, layout, playing, station })),
  ),
)(
  '$name, room $station: after a hand that the room annuls the player can get ready for the next one',
  ({ type, layout, playing, station }) => {
    const table = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: station });
    const { stage, line, scene, show } = table;
    show(playing, new ids108.CMD_S_StatusFree());
    // The room tells that the table no longer plays, though no result came before. That is how an
    // annulled hand looks to the scene.
    line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, { wTableID: 2 }));
    const ready = scene.nodeOf('ready')!;
    // The scene gives the hand up about one second after the room's message: at 0.9 seconds it is
    // still on, at 1.1 it is left and the button to get ready is seen.
    stage.run(0.9);
    const early = scene.hand.isOn;
    stage.run(0.2);
    expect([early, scene.hand.isLeft, isSeen(ready)]).toEqual([true, true, true]);
    stage.tap(ready.path);
    // The tap both ends the state of a left hand and sends the message that the player is ready.
    expect([scene.hand.isLeft, line.last.sub]).toEqual([false, SUB_GF_USER_READY]);
  },
);

test.each(games.flatMap(([name, ...game]) => [1, ROOMMODE_NOCHEAT].map((mode) => ({ name, mode, game }))))(
  '$name, room of mode $mode: who gets ready on the result finds no other 准备 before the server has answered',
  ({ mode, game: [type, layout, playing, end] }) => {
    const room = { _int_station: 1, _int_room_mode: mode };
    const table = sitAt(type as typeof GameScene108, layout, US_PLAY, room);
    const { stage, line, scene, show } = table;
    show(playing, new ids108.CMD_S_StatusFree());
    end(table);
    // The server seats the player again after the hand.
    changes(line, ME, { wTableID: 2, wChairID: OWN, cbUserStatus: US_SIT });
    stage.run(3);
    // Finds the labels by their words, whichever layer they lie on, and returns the nodes around
    // them, which can be tapped.
    const offers = () => {
      const words = scene.node
        .getComponentsBelow(Label)
        .filter(({ text, node }) => text === '准备' && isSeen(node));
      return words.map(({ node }) => node.parent!);
    };
    // Remembers how many messages the server had, so the difference below shows that a single one
    // was sent.
    const { length } = line.received;
    stage.tap(offers().at(-1)!.path);
    // Another player gets ready in the meantime. This news must not bring the button back while
    // the own answer is outstanding.
    const [friend] = scene.chairs.filter((chair) => chair !== OWN);
    const place = { wTableID: 2, wChairID: friend, cbUserStatus: US_READY };
    changes(line, scene.playerAt(friend)!.dwUserID, place);
    stage.run(1);
    expect([offers().map(({ path }) => path), line.received.length - length]).toEqual([[], 1]);
    stage.run(5);
    // The server has been silent for 6 seconds by now. In mode 1 the button is offered again so
    // the player can retry; with ROOMMODE_NOCHEAT it is not.
    expect(offers(), 'after a silence').toHaveLength(mode === 1 ? 1 : 0);
  },
);

test.each([
  ['108', ids108.SUB_S_BUTTON_POWER, ids108.struct_button_power],
  ['115', ids115.SUB_S_BUTTON_POWER, ids115.struct_button_power],
  ['119', ids119.SUB_S_BUTTON_POWER, ids119.struct_button_power],
  ['121', ids121.SUB_S_121_BUTTON_POWER, ids121.struct_button_power],
])('%s: 准备 stays away after the press also when the offer of it comes late', (name, sub, record) => {
  const [, type, layout, playing, end] = games.find(([game]) => game === name)!;
  const table = sitDown(type, layout);
  const { stage, line, scene, say, show } = table;
  show(playing, new ids108.CMD_S_StatusFree());
  end(table);
  changes(line, ME, { wTableID: 2, wChairID: OWN, cbUserStatus: US_SIT });
  stage.run(3);
  // Each call sends the offer anew before it looks, so it tests whether the scene accepts an offer
  // at that moment.
  const isOffered = () => {
    // `withButtons` is declared further down. That works because the tests run after the whole
    // module has been evaluated.
    say(sub, fill(record, withButtons(BUTTON_POWER_START)));
    return isSeen(scene.nodeOf('ready')!);
  };
  const before = isOffered();
  // The press goes straight to the handler and no answer from the server follows.
  scene.OnClickEvent(null, '准备');
  const after = isOffered();
  stage.run(5);
  // Offered before the press, refused right after it, and accepted again once 5 seconds have
  // passed without an answer.
  expect([before, after, isOffered()]).toEqual([true, false, true]);
});

type Say = Table['say'];
/** Games that show the result for some seconds before the hand ends, with the message that begins it. */
const looks: Record<string, (say: Say) => void> = {
  // Number keys of an object are strings, so they match the names in `games`.
  108: (say) => say(ids108.SUB_S_GAME_FINISH, new ids108.struct_game_finish()),
  115: (say) => say(ids115.SUB_S_GAME_FINISH, new ids115.struct_game_finish()),
  119: (say) => say(ids119.SUB_S_GAME_FINISH, new ids119.struct_game_finish()),
  121: (say) => say(ids121.SUB_S_121_GAME_FINISH, new ids121.struct_game_finish()),
  212: (say) => say(ids212.ASS_MAI_MA, new ids212.CMD_MaiMa_Mah()),
};

test.each(games.filter(([name]) => name in looks))(
  '%s: a hand lasts as long as its result is looked at, though the room tells before that nobody plays',
  (...game) => {
    const [name, type, layout, playing] = game;
    const { stage, line, scene, say, show } = sitDown(type, layout);
    show(playing, new ids108.CMD_S_StatusFree());
    looks[name](say);
    // Sent while the result is being looked at, and the message that ends the hand has not come.
    line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, { wTableID: 2 }));
    // Without a result the scene leaves the hand about one second after the room's message, so 3
    // seconds are well past that point.
    stage.run(3);
    expect(scene.hand.isOn).toBe(true);
  },
);

/**
 * One message for each of chairs 0 to 2. The record of 108 serves the four games that tell it this
 * way.
 */
const oneByOne = (sub: number) => (say: Say) => {
  for (const _int_chair_id of [0, 1, 2])
    say(sub, fill(ids108.struct_user_trust, { _int_chair_id, _bool_trust: 1 }));
};
/**
 * One message for the whole table, with an entry for each chair; the last one stays 0.
 */
const together = (say: Say) => say(ASS_TUOGUAN_STATE, fill(CMD_S_TuoGuan, { bTuoGuan: [1, 1, 1, 0] }));
/** How each game tells that the server plays for the players. */
const trusts: Record<string, (say: Say) => void> = {
  102: (say) => say(ids102.SUB_S_TUOGUAN, fill(ids102.CMD_S_TuoGuan, { bTuoGuan: [1, 1, 1] })),
  110: (say) => say(ids110.SUB_S_TUOGUAN, fill(ids110.CMD_S_TuoGuan, { bTuoGuan: [1, 1] })),
  108: oneByOne(ids108.SUB_S_USER_TRUST),
  115: oneByOne(ids115.SUB_S_USER_TRUST),
  119: oneByOne(ids119.SUB_S_USER_TRUST),
  121: oneByOne(ids121.SUB_S_121_USER_TRUST),
  205: together,
  212: together,
};

test.each(games)(
  '%s: from the result of a hand on the server plays for nobody, until it tells so again',
  (...game) => {
    const [name, type, layout, playing, end] = game;
    const { scene, say, show } = sitDown(type, layout);
    // This game is told the number of players first; 3 matches the chairs that `oneByOne` names.
    if (name === '115')
      say(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 3 }));
    show(playing, new ids108.CMD_S_StatusFree());
    // One player is offline as well, so the test sees that clearing the trusteeship leaves this
    // other mark in place.
    scene.playerAt(0)!.cbUserStatus = US_OFFLINE;
    // Sums up two things: whether the player can take over from the server, and which pictures
    // mark the heads. A set is enough, as the number of heads with a mark doesn't matter.
    const seen = () => {
      const marks = scene.seats.map(({ m_pHeadNode }) => m_pHeadNode.stateMark).filter(isSeen);
      const pictures = marks.map((mark) => mark.getComponent(Sprite)!.picture!.name);
      return { mayStop: scene.nodeOf('cancelTrustee')!.active, marks: new Set(pictures) };
    };
    const offline = 'seat state offline';
    // Landlord games mark no head.
    const marks = new Set(scene instanceof LandlordScene ? [offline] : [offline, 'seat state trustee']);
    trusts[name](say);
    expect(seen()).toEqual({ mayStop: true, marks });
    // The last message, which has no record, may come seconds after the result.
    end({ say: (sub, record) => record && say(sub, record) });
    // The result alone has to clear the trusteeship; the offline mark remains.
    expect(seen()).toEqual({ mayStop: false, marks: new Set([offline]) });
    // The clearing must not be for good, so a new message has to bring back the button and the
    // marks.
    trusts[name](say);
    expect(seen()).toEqual({ mayStop: true, marks });
  },
);

test.each(games)(
  '%s: who comes back to the same hand can take over from the server, but in the next one it plays for nobody',
  (...game) => {
    const [name, type, layout, playing] = game;
    const { scene, stage, comeBack, ...table } = sitDown(type, layout);
    // Begins or resumes a hand: dwTablePlayRanderTimes tells its number, by which the scene can
    // know the same hand from the next. The result is whether the button to take over is there.
    const begin = ({ line, show }: Pick<typeof table, 'line' | 'show'>, dwTablePlayRanderTimes: number) => {
      const status = { wTableID: 2, bPlayStatus: 1, dwTablePlayRanderTimes };
      line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, status));
      show(playing, new ids108.CMD_S_StatusFree());
      stage.run(4);
      return scene.nodeOf('cancelTrustee')!.active;
    };
    if (name === '115')
      table.say(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 3 }));
    begin(table, 1);
    trusts[name](table.say);
    // The server played for the player in hand 1. Coming back twice to hand 1 keeps the button,
    // coming back to hand 2 finds it gone.
    expect([1, 1, 2].map((hand) => begin(comeBack(), hand))).toEqual([true, true, false]);
    // The server may have given the hand back while the line was lost, and then answers nothing.
    const back = comeBack();
    begin(back, 2);
    trusts[name](back.say);
    begin(comeBack(), 2);
    const cancel = scene.nodeOf('cancelTrustee')!;
    // Nothing answers this tap, so the scene has to hide the button by itself.
    stage.tap(cancel.path);
    expect(cancel.active).toBe(false);
  },
);

/**
 * Runs through 0x11 to 0x19 and starts again: index 8 gives 0x19, index 9 gives 0x11. `discard`
 * announces 9 tiles, so the rest is filling.
 */
const tiles = Array.from({ length: 30 }, (_, i) => 0x11 + (i % 9));
const discard = (say: Say) =>
  say(ASS_PLAYED_MAH, fill(CMD_S_PlayedMah, { nChair: 0, nCount: 9, bMah: tiles }));
const dice = (say: Say) => say(ASS_DICE, fill(CMD_S_GameDice, { nDice1: 1, nDice2: 2 }));
/** Games in which players clear the table by getting ready: a play, the first message of a hand, and the bill of friends. */
const cleared: Record<
  string,
  [plays: (say: Say) => void, begins: (say: Say) => void, bill: (say: Say) => void]
> = {
  102: [
    (say) =>
      say(
        ids102.SUB_S_OUT_CARD,
        fill(ids102.CMD_S_OutCard, { bCardData: [3], wOutCardUser: 0, wCurrentUser: 1 }),
      ),
    (say) => say(ids102.SUB_S_SEND_CARD, fill(ids102.CMD_S_SendCard, { wCurrentUser: 0 })),
    (say) => say(ids102.SUB_S_GAMEEND2, new ids102.CMD_S_GameEnd2()),
  ],
  110: [
    (say) =>
      say(
        ids110.SUB_S_OUT_CARD,
        fill(ids110.CMD_S_OutCard, { bCardData: [3], wOutCardUser: 0, wCurrentUser: 1 }),
      ),
    (say) => say(ids110.SUB_S_SEND_CARD, fill(ids110.CMD_S_SendCard, { wCurrentUser: 0 })),
    (say) => say(ids110.SUB_S_GAMEEND2, new ids110.CMD_S_GameEnd2()),
  ],
  205: [discard, dice, (say) => say(ids205.SUB_S_GAMEEND3, new ids205.CMD_S_GameEnd3())],
  212: [discard, dice, (say) => say(ids212.SUB_S_GAMEEND3, new ids212.CMD_S_GameEnd3())],
};

test.each(games.filter(([name]) => name in cleared))(
  '%s: a hand that does not wait for the player is dealt onto an empty table',
  (...game) => {
    const [name, type, layout, playing, end] = game;
    const { stage, scene, say, show } = sitDown(type, layout);
    const [plays, begins] = cleared[name];
    show(playing, new ids108.CMD_S_StatusFree());
    // Lists what is visible after 2 seconds, in which movements can finish. Three nodes are left
    // out by name, so a difference in them doesn't count.
    const seen = () => {
      stage.run(2);
      return visible(scene).filter(([name]) => !['TextTime', 'first', 'second'].includes(name));
    };
    begins(say);
    // The picture to return to: a hand has begun and nothing is played yet.
    const empty = seen();
    plays(say);
    // Without a visible change by the play, the last comparison would prove nothing.
    expect(seen()).not.toEqual(empty);
    end({ say });
    stage.run(2);
    // The next hand begins though the player never got ready, so its first message has to clear
    // the table.
    begins(say);
    expect(seen()).toEqual(empty);
  },
);

test.each(games.filter(([name]) => name in cleared))(
  '%s: whatever comes, the last result of friends keeps its way to the bill',
  (...game) => {
    const [name, type, layout, playing, end] = game;
    const { scene, say, show } = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 5 });
    const [, begins, bill] = cleared[name];
    show(playing, new ids108.CMD_S_StatusFree());
    end({ say });
    bill(say);
    // The message that clears the table in an ordinary hand comes last, when it could do the most
    // harm. The result must stay and the table must still count as ended.
    begins(say);
    expect([scene.isSettling, scene.data.m_bDiss]).toEqual([true, true]);
  },
);

/**
 * The messages carry this text as GBK bytes, not as a string.
 */
const szRoomInfo = toGbk('8局');
/** How each game tells friends their rules, if they stand on the felt with the number of the hand. */
const rules: Record<string, (table: ReturnType<typeof sitAt>) => void> = {
  108: ({ say }) => say(ids108.SUB_S_FRIEND_RULE, fill(ids108.CMD_S_Friend_Rule, { szRoomInfo })),
  110: ({ say }) => say(ids110.SUB_S_GAMERULEMESSAGE, fill(ids110.CMD_S_Message, { szMessage: szRoomInfo })),
  115: ({ say }) => say(ids115.SUB_S_GAME_CONFIG, new ids115.struct_game_config()),
  // Games 119 and 121 get their rules with the status of the table, not by a message of their own,
  // hence `show`.
  119: ({ show }) => show(GAME_STATUS_OUTCARD, fill(ids119.CMD_S_StatusFree, { szRoomInfo })),
  121: ({ show }) => show(100, fill(ids121.CMD_S_StatusFree, { szRoomInfo })),
};

test.each(games.filter(([name]) => name in rules))(
  '%s: friends read the number of the hand, also if it comes after the rules',
  (name, type, layout) => {
    const table = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 5 });
    rules[name](table as never);
    // The rules are there first, and then the number of the hand comes twice. The second line must
    // read 第2局, so the text has to be written anew with each number.
    const lines = [1, 2].map((dwTablePlayRanderTimes) => {
      const status = { wTableID: 2, bPlayStatus: 1, dwTablePlayRanderTimes };
      table.line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, status));
      return table.scene.nodeOf('rules')!.getComponent(Label)!.text;
    });
    expect(lines).toEqual([1, 2].map((hand) => expect.stringContaining(`第${hand}局`)));
  },
);

const NORMAL = 0;
const DISSOLVED = 1;
const USER_LEFT = 2;
/** The bill of a friend table in each game. In some it tells why the table has ended. */
const bills: Record<string, (say: Say, nReason: number) => void> = {
  102: (say, nReason) => say(ids102.SUB_S_GAMEEND2, fill(ids102.CMD_S_GameEnd2, { nReason })),
  110: (say, nReason) => say(ids110.SUB_S_GAMEEND2, fill(ids110.CMD_S_GameEnd2, { nReason })),
  // Games 108, 119, 121 and 205 leave the reason out of the record, so for them `nReason` changes
  // nothing.
  108: (say) => say(ids108.SUB_S_GAMEEND3, new ids108.CMD_S_GameEnd3()),
  115: (say, nReason) => say(ids115.SUB_S_GAMEEND3, fill(ids115.CMD_S_GameEnd3, { nReason })),
  119: (say) => say(ids119.SUB_S_GAMEEND3, new ids119.CMD_S_GameEnd3()),
  121: (say) => say(ids121.SUB_S_121_GAMEEND3, new ids121.CMD_S_GameEnd3()),
  205: (say) => say(ids205.SUB_S_GAMEEND3, new ids205.CMD_S_GameEnd3()),
  212: (say, nReason) => say(ids212.SUB_S_GAMEEND3, fill(ids212.CMD_S_GameEnd3, { nReason })),
};

const asked = { _int_chair_id: OWN, _int_clock: 15 };
/**
 * The same bits for visible and enabled, so the buttons shown can also be pressed.
 */
const withButtons = (power: number) => ({ _int_visible_power: power, _int_enable_power: power });
/** Games in which the player is asked for a move when the table ends. */
const sudden: [string, unknown, NodeData, asks: (say: Say) => void][] = [
  [
    '102',
    SRDDZScene,
    scene102,
    (say) => {
      // The last two messages of an entry have to be the one that brings the buttons and then the
      // clock, because the first test below takes them off the end and swaps them.
      say(ids102.SUB_S_SEND_CARD, new ids102.CMD_S_SendCard());
      say(ids102.SUB_S_GAME_START, fill(ids102.CMD_S_GameStart, { wCurrentUser: OWN }));
      say(ids102.SUB_S_CLOCK, fill(ids102.CMD_S_Clock, { nSec: 15, nChair: OWN }));
    },
  ],
  [
    '110',
    ERDDZScene,
    scene110,
    (say) => {
      say(ids110.SUB_S_SEND_CARD, new ids110.CMD_S_SendCard());
      say(ids110.SUB_S_GAME_START, fill(ids110.CMD_S_GameStart, { wCurrentUser: OWN }));
      say(ids110.SUB_S_CLOCK, fill(ids110.CMD_S_Clock, { nSec: 15, nChair: OWN }));
    },
  ],
  [
    '108',
    GameScene108,
    scene108,
    (say) => {
      say(ids108.SUB_S_BUTTON_POWER, fill(ids108.struct_button_power, withButtons(12)));
      say(ids108.SUB_S_GAME_CLOCK, fill(ids108.struct_game_clock, asked));
    },
  ],
  [
    '115',
    GameScene115,
    scene115,
    (say) => {
      say(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 2 }));
      say(ids115.SUB_S_BUTTON_POWER, fill(ids115.struct_button_power, withButtons(80)));
      say(ids115.SUB_S_GAME_CLOCK, fill(ids115.struct_game_clock, asked));
    },
  ],
  [
    '119',
    GameScene119,
    scene119,
    (say) => {
      say(ids119.SUB_S_GAME_STATE, fill(ids119.struct_game_state, { _int_game_state: GAME_STATUS_OUTCARD }));
      say(ids119.SUB_S_BUTTON_POWER, fill(ids119.struct_button_power, withButtons(80)));
      say(ids119.SUB_S_GAME_CLOCK, fill(ids119.struct_game_clock, asked));
    },
  ],
  [
    '121',
    GameSceneGuanPai121,
    scene121,
    (say) => {
      say(ids121.SUB_S_121_BUTTON_POWER, fill(ids121.struct_button_power, withButtons(112)));
      say(ids121.SUB_S_121_GAME_CLOCK, fill(ids121.struct_game_clock, asked));
    },
  ],
];

/**
 * Scenes without btnNode, such as that of 119, keep their answers on m_pActionPanel.
 */
const answersOf = (scene: GameScene108) =>
  (scene.btnNode ?? (scene as never as GameScene119).m_pActionPanel).children.filter(isSeen);

test.each(sudden)('%s: the clock of a turn lies on no button, also if it comes before them', (...game) => {
  const [, type, layout, asks] = game;
  const { scene, say, show, stage } = sitAt(type as typeof GameScene108, layout, US_PLAY);
  show(100, new ids108.CMD_S_StatusFree());
  // The messages are collected here instead of being said, so that their order can be changed.
  const news: Parameters<Say>[] = [];
  asks((...one) => news.push(one));
  // splice takes the last two out of `news`, which leaves the preparing messages to be said first.
  const [buttonsCome, clockComes] = news.splice(-2);
  for (const one of [...news, clockComes, buttonsCome]) say(...one);
  stage.step(0.1);
  const clock = scene.ownClock.node;
  const buttons = answersOf(scene);
  // Checked before the overlap, which could not occur with a hidden clock or without buttons.
  expect([isSeen(clock), buttons.length > 1]).toEqual([true, true]);
  // Compares the boxes on the screen, as the clock and the buttons may have different parents.
  expect(buttons.some(({ worldBox }) => isOver(worldBox, clock.worldBox))).toBe(false);
});

test.each(sudden)('%s: a friend table that ends during a turn shows the bill and asks nothing', (...game) => {
  const [name, type, layout, asks] = game;
  const { scene, say, show } = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 5 });
  show(100, new ids108.CMD_S_StatusFree());
  // Two separate signs of being asked, the answers and the clock. Both have to be there before the
  // bill and gone after it.
  const isAsked = () => [answersOf(scene).length > 0, isSeen(scene.ownClock.node)];
  asks(say);
  expect(isAsked()).toEqual([true, true]);
  bills[name](say, DISSOLVED);
  // Where a scene has no m_pBillLayer, its m_pEndLayer shows the bill.
  const bill = scene.m_pBillLayer ?? (scene as never as GameScene119).m_pEndLayer;
  expect([...isAsked(), isSeen(bill.node)]).toEqual([false, false, true]);
});

/** Games in which the last result leads to the bill: the reasons with which it waits for that. */
const patient: Record<string, number[]> = {
  102: [NORMAL, USER_LEFT],
  110: [NORMAL, USER_LEFT],
  115: [NORMAL],
};

// Three games with three reasons each give 9 cases. The name and the reason stand in front for the
// title, and the whole game follows for the body.
test.each(
  games
    .filter(([name]) => name in patient)
    .flatMap((game) => [NORMAL, DISSOLVED, USER_LEFT].map((nReason) => [game[0], nReason, game] as const)),
)(
  '%s, reason %i: unless friends break up, the last result leads to their bill, which opens by itself if none comes',
  (name, nReason, [, type, layout, playing, end]) => {
    const waits = patient[name].includes(nReason);
    const isOpen = () => {
      // The scene is looked up at each call, because `seenAfter` seats a new table each time.
      const { m_pBillLayer, m_pEndLayer } = tree.scene!.getComponent(type as typeof GameScene115)!;
      return isSeen((m_pBillLayer ?? m_pEndLayer).node);
    };
    type News = (table: ReturnType<typeof sitAt>) => void;
    /** Whether the bill is seen at once, a moment later, and then. */
    const seenAfter = (...news: News[]) => {
      const table = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 5 });
      table.say(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 2 }));
      table.show(playing, new ids108.CMD_S_StatusFree());
      for (const one of news) one(table as never);
      // The times add up to 0, 0.9 and 1.1 seconds, just before and just after the one second in
      // which a waiting bill opens by itself.
      return [0, 0.9, 0.2].map((seconds) => {
        table.stage.run(seconds);
        return isOpen();
      });
    };
    const bill: News = ({ say }) => bills[name](say, nReason);
    // Clears the result off the table, so that it can no longer lead to the bill.
    const getReady: News = ({ scene }) => scene.Clear();
    // No result is on the table in either case. Game 102 with NORMAL waits and gives false, false,
    // true; with DISSOLVED the bill is open from the start.
    for (const news of [[bill], [end, getReady, bill]]) {
      expect(seenAfter(...news)).toEqual([!waits, !waits, true]);
    }
    // With a result on the table, in either order, a patient game keeps the bill closed until the
    // player asks for it. A reason without waiting has no such case.
    for (const news of waits
      ? [
          [bill, end],
          [end, bill],
        ]
      : []) {
      expect(seenAfter(...news)).toEqual([false, false, false]);
      const words = tree.scene!.getComponentsBelow(Label).filter(({ node }) => isSeen(node));
      // The label is only the writing; the button sits on the node around it.
      words
        .find(({ text }) => text === '查看账单')!
        .node.parent!.getComponent(Button)!
        .press();
      // No time runs between the press and this check, so the bill has to open at once.
      expect(isOpen()).toBe(true);
    }
  },
);

test.each(games)(
  '%s: from the last result of friends the back key leads to their bill, and from there to the lobby, as the buttons do',
  (...game) => {
    const [name, type, layout, playing, end] = game;
    /** What is seen after each step on the way to the lobby, and what the server has heard last. */
    const way = (press: (scene: GameScene108, button: Button) => void) => {
      const table = sitAt(type as typeof GameScene108, layout, US_PLAY, { _int_station: 5 });
      // Both ways start from a table of their own, so the run with the buttons can't affect the
      // one with the back key.
      const { stage, line, scene, say, show } = table;
      tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
      show(playing, new ids108.CMD_S_StatusFree());
      end(table);
      bills[name](say, NORMAL);
      stage.run(3);
      const steps = [];
      // Ends after three steps at the latest, so a way that goes in circles shows up as a wrong
      // list and not as an endless loop.
      while (tree.sceneName !== 'LobbyScene' && steps.length < 3) {
        const words = tree.scene!.getComponentsBelow(Label).filter(({ node }) => isSeen(node));
        // The pattern covers the whole text of the label, so a longer text with one of these words
        // in it isn't taken for the button.
        const onward = words.find(({ text }) => /^(查看账单|返回大厅|解散房间)$/.test(text))!;
        // Noted before the press, which may replace the scene and the label with it.
        steps.push(onward.text);
        press(scene, onward.node.parent!.getComponent(Button)!);
        stage.run(1);
      }
      // The last message counts as well, so the back key has to tell the server the same as the
      // buttons do.
      return { steps, last: line.last.sub };
    };
    const byButtons = way((_, button) => button.press());
    // Two games show the bill alone.
    expect(byButtons.steps.length).toBe(['108', '119'].includes(name) ? 1 : 2);
    // The button found is ignored here; it serves just to name the step, and the back key has to
    // lead through the same ones.
    expect(way((scene) => scene.OnKeyBackPress())).toEqual(byButtons);
  },
);
