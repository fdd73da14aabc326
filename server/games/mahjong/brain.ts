import type { WireRecord } from '../../../src/base/record';
import { fill } from '../../../src/base/record';
import { CMD_C_Action, CMD_C_PlayingMah } from '../../../src/mahjong/messages';
import { ASS_ACTION, ASS_PLAYING_MAH } from '../../../src/mahjong/subIds';
import type { MahjongKind, Power } from './MahjongKind';
import { copies, without } from './tileLists';

/** What a player knows when it is time to decide. */
export interface Situation {
  chair: number;
  hand: readonly number[];
  /** The tile that the player may claim. */
  offered: number;
  unseen(tile: number): number;
  /** Number of tiles that a hand still has to exchange. */
  distance(hand: readonly number[]): number;
}

export type Move = [sub: number, record: WireRecord];

export const answer = (dwAction: number, bMah: number): Move => [
  ASS_ACTION,
  fill(CMD_C_Action, { dwAction, bMah }),
];

/**
 * Chooses the move that needs the fewest further tiles, and of equal ones that with the most tiles to wait
 * for.
 */
export function chooseMove(kind: MahjongKind, situation: Situation, power: Power): Move {
  const { AT_HU } = kind.actions;
  const { offered } = situation;
  if (power.dwActionType & AT_HU) return answer(AT_HU, offered);
  return power.bCanPlay
    ? moveOnOwnTurn(kind, situation, power)
    : answer(claim(kind, situation, power), offered);
}

function moveOnOwnTurn(kind: MahjongKind, situation: Situation, power: Power): Move {
  const { hand, distance } = situation;
  const { AT_AKONG, AT_BKONG } = kind.actions;
  const tile = bestDiscard(kind, situation);
  const lacking = distance(without(hand, tile));
  const kong = power.bKong
    .slice(0, power.nKong)
    .find((kong) => distance(hand.filter((other) => other !== kong)) <= lacking);
  if (kong) return answer(copies(hand, kong) === 1 ? AT_BKONG : AT_AKONG, kong);
  return [ASS_PLAYING_MAH, fill(CMD_C_PlayingMah, { bMah: tile })];
}

/** Claims a tile only if that brings the hand nearer to its end. */
function claim({ actions }: MahjongKind, { hand, offered, distance }: Situation, { dwActionType }: Power) {
  const { AT_NONE, AT_PENG, AT_MKONG } = actions;
  const lacking = distance(hand);
  const rest = hand.filter((other) => other !== offered);
  if (dwActionType & AT_MKONG && distance(rest) <= lacking) return AT_MKONG;
  const afterPung = without(without(hand, offered), offered);
  const isNearer = () => [...new Set(afterPung)].some((next) => distance(without(afterPung, next)) < lacking);
  return dwActionType & AT_PENG && isNearer() ? AT_PENG : AT_NONE;
}

function bestDiscard({ waits }: MahjongKind, { hand, unseen, distance }: Situation) {
  const choices = [...new Set(hand)].map((tile) => {
    const rest = without(hand, tile);
    return { tile, rest, lacking: distance(rest) };
  });
  const least = Math.min(...choices.map(({ lacking }) => lacking));
  // A tile without a neighbour in the hand can't improve it.
  const isNear = (tile: number) => (other: number) => Math.abs(other - tile) <= 2;
  const help = (rest: readonly number[]) =>
    waits
      .filter((tile) => rest.some(isNear(tile)) && distance([...rest, tile]) < least)
      .reduce((total, tile) => total + unseen(tile), 0);
  const [best] = choices
    .filter(({ lacking }) => lacking === least)
    .map(({ tile, rest }) => ({ tile, help: help(rest) }))
    .sort((a, b) => b.help - a.help);
  return best.tile;
}
