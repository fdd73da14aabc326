import type { WireRecord } from '../../../src/base/record';
import { g_pTingMahs, PlayerAction } from '../../../src/Game205/common/GameData';
import {
  ASS_ACTION,
  ASS_PLAYING_MAH,
  ASS_TAN_MAH,
  CMD_C_Action,
  CMD_C_PlayingMah,
  type CMD_S_ActionPower,
  CMD_TanMah,
} from '../../../src/Game205/common/GameMessage';
import { fill } from '../../wire/packet';
import { distance } from '../mahjong/distance';

/** What a player knows when it is time to decide. */
export interface Situation {
  chair: number;
  hand: readonly number[];
  /** The tile that can be claimed. */
  offered: number;
  unseen(tile: number): number;
}

type Power = Pick<CMD_S_ActionPower, 'bCanPlay' | 'dwActionType' | 'bKong' | 'nKong' | 'bTing' | 'nTing'>;
export type Move = [sub: number, record: WireRecord];

const { AT_NONE, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_HU, AT_TAN1, AT_TAN2 } = PlayerAction;

const answer = (dwAction: number, bMah: number): Move => [ASS_ACTION, fill(CMD_C_Action, { dwAction, bMah })];

/** Plays for whoever does not: towards a complete hand by the shortest way, and then the widest. */
export function chooseMove(situation: Situation, power: Power): Move {
  const { hand, offered } = situation;
  if (power.dwActionType & AT_HU) return answer(AT_HU, offered);
  return power.bCanPlay ? moveOnOwnTurn(situation, power) : answer(claim(hand, offered, power), offered);
}

function moveOnOwnTurn(situation: Situation, power: Power): Move {
  const { chair, hand } = situation;
  const layOuts = power.bTing.slice(0, power.nTing);
  if (power.dwActionType & AT_TAN1) {
    const bMah = [...new Set(layOuts)];
    return [ASS_TAN_MAH, fill(CMD_TanMah, { nChair: chair, nCount: bMah.length, bMah })];
  }
  const single = layOuts.find((tile) => copies(hand, tile) === 1);
  if (power.dwActionType & AT_TAN2 && single) return answer(AT_TAN2, single);

  const tile = bestDiscard(situation);
  const lacking = distance(without(hand, tile));
  const kong = power.bKong
    .slice(0, power.nKong)
    .find((kong) => distance(hand.filter((other) => other !== kong)) <= lacking);
  if (kong) return answer(copies(hand, kong) === 1 ? AT_BKONG : AT_AKONG, kong);
  return [ASS_PLAYING_MAH, fill(CMD_C_PlayingMah, { bMah: tile })];
}

/** Only what brings the hand nearer to its end. */
function claim(hand: readonly number[], tile: number, { dwActionType }: Power) {
  const lacking = distance(hand);
  const rest = hand.filter((other) => other !== tile);
  if (dwActionType & AT_MKONG && distance(rest) <= lacking) return AT_MKONG;
  const afterPung = without(without(hand, tile), tile);
  const isNearer = () => [...new Set(afterPung)].some((next) => distance(without(afterPung, next)) < lacking);
  return dwActionType & AT_PENG && isNearer() ? AT_PENG : AT_NONE;
}

function bestDiscard({ hand, unseen }: Situation) {
  const choices = [...new Set(hand)].map((tile) => {
    const rest = without(hand, tile);
    return { tile, rest, lacking: distance(rest) };
  });
  const least = Math.min(...choices.map(({ lacking }) => lacking));
  // A tile with no neighbour in hand helps nobody.
  const isNear = (tile: number) => (other: number) => Math.abs(other - tile) <= 2;
  const help = (rest: readonly number[]) =>
    g_pTingMahs
      .filter((tile) => rest.some(isNear(tile)) && distance([...rest, tile]) < least)
      .reduce((total, tile) => total + unseen(tile), 0);
  const [best] = choices
    .filter(({ lacking }) => lacking === least)
    .map(({ tile, rest }) => ({ tile, help: help(rest) }))
    .sort((a, b) => b.help - a.help);
  return best.tile;
}

const copies = (hand: readonly number[], tile: number) => hand.filter((other) => other === tile).length;
const without = (hand: readonly number[], tile: number) => hand.toSpliced(hand.indexOf(tile), 1);
