import type { TableGame } from '../../../server/games/TableGame';
import * as bombs from '../../../src/cards/bombs/messages';
import * as landlord from '../../../src/cards/landlord/subIds';
import * as ids115 from '../../../src/Game115/common/GameMessage115';
import * as ids119 from '../../../src/Game119/common/GameMessage119';
import * as ids121 from '../../../src/Game121/logic/GameMessageGUANPAI';
import * as ids205 from '../../../src/Game205/common/GameMessage';
import * as ids212 from '../../../src/Game212/common/subIds';
import { expectSameTable as sameBombs } from '../bombs/sameTable';
import { expectSameTable as sameLandlord } from '../landlord/sameTable';
import { expectSameTable as same205 } from '../mahjong205/sameTable';
import { expectSameTable as same212 } from '../mahjong212/sameTable';
import type { Screen } from '../support/screens';
import { expectSameTable as sameTrump } from '../trump/sameTable';

/** What habits have to know about a game: messages by their sub ids, and how to compare a screen with the server. */
export interface Manners {
  /** The message that begins a hand. */
  start: number;
  clock: number;
  /** What ends a hand, and the bill of friends. */
  results: readonly number[];
  bill: number;
  /** What may be told once to each player, and not again for each hand. */
  settings: readonly number[];
  /** Messages whose size has to be exact. */
  exact: readonly number[];
  /** Whether the size of the table's state has to be exact. */
  exactState?: boolean;
  /** All that a server has to tell again after a lost line. */
  retold: readonly number[];
  /** Messages that replace each other, whichever chair they name. */
  shared?: readonly number[];
  /** What players may answer before they are asked. */
  early?: readonly number[];
  compare(game: TableGame, screen: Screen): void;
}

// Each game has a view of its own, which its screen is.
const by = (compare: (game: never, screen: never) => void) => compare as unknown as Manners['compare'];

const landlordManners: Manners = {
  start: landlord.SUB_S_SEND_CARD,
  clock: landlord.SUB_S_CLOCK,
  results: [landlord.SUB_S_GAME_END],
  bill: landlord.SUB_S_GAMEEND2,
  settings: [landlord.SUB_S_BASEPOINT, landlord.SUB_S_ALLOW_SANDAIER],
  exact: [],
  exactState: true,
  retold: [],
  shared: [landlord.SUB_S_TUOGUAN],
  compare: by(sameLandlord),
};

const bombManners: Manners = {
  start: bombs.SUB_S_GAMESTART,
  clock: bombs.SUB_S_GAME_CLOCK,
  results: [bombs.SUB_S_GAME_FINISH, bombs.SUB_S_GAMEEND],
  bill: bombs.SUB_S_GAMEEND3,
  settings: [bombs.SUB_S_GAME_CONFIG, bombs.SUB_S_BASEPOINT, ids115.SUB_S_GAME_PLAYER],
  exact: [],
  retold: [
    bombs.SUB_S_BUTTON_POWER,
    bombs.SUB_S_HAND_CARDS,
    bombs.SUB_S_HAND_CARDS_COUNT,
    bombs.SUB_S_GAME_CLOCK,
  ],
  shared: [bombs.SUB_S_MAX_CARDS, ids115.SUB_S_ONE_ROUND_SCORE],
  compare: by(sameBombs),
};

const mahjongRetold = [
  ids205.ASS_HAND_MAH,
  ids205.ASS_HAND_MAH2,
  ids205.ASS_PLAYED_MAH,
  ids205.ASS_COMBO_MAH,
  ids205.ASS_WALL_MAH,
  ids205.ASS_BANKER,
  ids205.ASS_HU_STATE,
  ids205.ASS_TUOGUAN_STATE,
  ids205.SUB_S_CLOCK,
  ids205.ASS_ACTION_POWER,
];

export const manners: Readonly<Record<number, Manners>> = {
  102: landlordManners,
  110: landlordManners,
  108: bombManners,
  115: bombManners,
  119: {
    start: ids119.SUB_S_GAMESTART,
    clock: ids119.SUB_S_GAME_CLOCK,
    results: [ids119.SUB_S_GAME_FINISH, ids119.SUB_S_GAMEEND],
    bill: ids119.SUB_S_GAMEEND3,
    settings: [ids119.SUB_S_GAME_CONFIG, ids119.SUB_S_BASEPOINT],
    exact: [],
    retold: [
      ids119.SUB_S_GAME_STATE,
      ids119.SUB_S_BUTTON_POWER,
      ids119.SUB_S_HAND_CARDS,
      ids119.SUB_S_HAND_CARDS_COUNT,
      ids119.SUB_S_OUT_CARDS,
      ids119.SUB_C_CALL_ZHU,
      ids119.SUB_S_MAX_CARDS,
      ids119.SUB_S_GAME_CLOCK,
    ],
    early: [ids119.SUB_C_CALL_ZHU, ids119.SUB_C_NO_CAL],
    compare: by(sameTrump),
  },
  121: {
    start: ids121.SUB_S_121_GAMESTART,
    clock: ids121.SUB_S_121_GAME_CLOCK,
    results: [ids121.SUB_S_121_GAME_FINISH, ids121.SUB_S_121_GAMEEND],
    bill: ids121.SUB_S_121_GAMEEND3,
    settings: [ids121.SUB_S_121_GAME_CONFIG, ids121.SUB_S_121_BASEPOINT],
    exact: [ids121.SUB_S_121_HAND_CARDS, ids121.SUB_S_121_RED_THREE],
    retold: [
      ids121.SUB_S_121_BUTTON_POWER,
      ids121.SUB_S_121_HAND_CARDS,
      ids121.SUB_S_121_REMAIN_CARDS,
      ids121.SUB_S_121_GAME_CLOCK,
    ],
    shared: [ids121.SUB_S_121_MAX_CARDS],
    compare: by(sameBombs),
  },
  205: {
    start: ids205.SUB_S_GAMESTART,
    clock: ids205.SUB_S_CLOCK,
    results: [ids205.SUB_S_GAMEEND],
    bill: ids205.SUB_S_GAMEEND3,
    settings: [ids205.ASS_BASE_POINT],
    exact: [],
    retold: [...mahjongRetold, ids205.ASS_USER_STATUS, ids205.ASS_BASE_POINT],
    shared: [ids205.ASS_PLAYING_MAH],
    compare: by(same205),
  },
  212: {
    start: ids212.SUB_S_GAMESTART,
    clock: ids212.SUB_S_CLOCK,
    results: [ids212.SUB_S_GAMEEND],
    bill: ids212.SUB_S_GAMEEND3,
    settings: [ids212.ASS_BASE_POINT, ids212.ASS_DIRECTION],
    exact: [],
    retold: [...mahjongRetold, ids212.ASS_FANPAI_MAH, ids212.ASS_DICE, ids212.ASS_PLAYING_MAH],
    compare: by(same212),
  },
};
