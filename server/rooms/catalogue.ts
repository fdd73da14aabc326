import { edition205 } from '../../src/base/editions/edition205';
import { FRIEND_STATION } from '../../src/base/facts/lobbyEnums';
import { ROOMMODE_FRIEND, ROOMMODE_NOCHEAT, ROOMMODE_NORMAL } from '../../src/base/GlobalDef';
import { games } from '../../src/base/games';
import type { GameKind } from '../games/TableGame';

interface Level {
  /** Room id within its game. Its last digit is the second one in the numbers of friend tables. */
  id: number;
  station: number;
  name: string;
  mode: number;
  /** Gold for one point. */
  base: number;
  minGold: number;
  /** 0 if there is no upper bound. */
  maxGold: number;
}

export interface RoomInfo extends Level {
  game: GameKind;
  /** The port that clients connect to; here it is the path of the WebSocket. */
  port: number;
}

export const nameOf = ({ kind, name = games[kind]!.name }: GameKind) => name;

/** The rooms of each game. */
const LEVELS: Level[] = [
  { id: 1, station: 1, name: '初级场', mode: ROOMMODE_NORMAL, base: 10, minGold: 1000, maxGold: 1_000_000 },
  { id: 2, station: 2, name: '中级场', mode: ROOMMODE_NORMAL, base: 100, minGold: 20_000, maxGold: 0 },
  { id: 3, station: 3, name: '高级场', mode: ROOMMODE_NORMAL, base: 500, minGold: 100_000, maxGold: 0 },
  { id: 4, station: 4, name: '防作弊场', mode: ROOMMODE_NOCHEAT, base: 50, minGold: 5000, maxGold: 0 },
  { id: 5, station: FRIEND_STATION, name: '好友房', mode: ROOMMODE_FRIEND, base: 1, minGold: 0, maxGold: 0 },
];

const FREE: Level[] = [
  { id: 1, station: 1, name: '免费场', mode: ROOMMODE_NORMAL, base: 1, minGold: 0, maxGold: 0 },
];

/** The first digit of its friend rooms' numbers, from which clients know the game; -1 if it has no such rooms. */
export const firstDigit = ({ kind }: GameKind) => edition205.roomDigits.lastIndexOf(kind);

function levelsOf(game: GameKind) {
  if (game.isFree) return FREE;
  if (game.neverEnds) return LEVELS.filter(({ mode }) => mode === ROOMMODE_NORMAL);
  return firstDigit(game) < 0 ? LEVELS.filter(({ mode }) => mode !== ROOMMODE_FRIEND) : LEVELS;
}

export const roomsOf = (games: GameKind[]): RoomInfo[] =>
  games.flatMap((game) =>
    levelsOf(game).map((level) => ({
      ...level,
      game,
      port: 10_000 + game.kind * 10 + level.id,
    })),
  );
