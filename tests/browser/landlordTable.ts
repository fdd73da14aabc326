import type { Player } from './driver';
import { takeSeat } from './ways';

export const result = 'Canvas/SettlementLayer';

/**
 * Runs on the page: the touches of a player who wants to be the landlord, follows every hint, leads the
 * lowest card, and after a hand gets ready for the next.
 */
export function nextTouches() {
  const { stage, canBePressed } = window.engineHook;
  const isShown = (path: string) => stage.find(`Canvas/${path}`)?.activeInHierarchy === true;
  const buttons = ['BtnFen3', 'BtnJiaBei', 'BtnJiao', 'BtnQiang', 'out', 'hint'];
  const offers = [
    'Canvas/SettlementLayer/ImageBack/foot/buttons/ReadyBtn',
    ...buttons.map((name) => `Canvas/btnNode/${name}`),
  ];
  const offer = offers.find(canBePressed);
  if (offer) return [offer];
  const hand = Array.from({ length: 20 }, (_, place) => `pokerui/hand/card${place}`).filter(isShown);
  return isShown('btnNode/out') && !isShown('NoOutCard') ? [`Canvas/${hand.at(-1)}`] : [];
}

/** Waits until the hand is dealt. */
export const holdsCards = (player: Player) => player.shows('Canvas/pokerui/hand/card0');

/**
 * Takes a seat. The table for three is found on the page of the game for two; its tile has no text to press,
 * only a picture.
 */
export async function sitDown(player: Player, players: 2 | 3) {
  if (players === 2) return takeSeat(player, '二人斗地主');
  await player.press('二人斗地主');
  const find = () => {
    const isForThree = (one: object) =>
      'm_RoomData' in one && (one.m_RoomData as { _int_game_id: number })._int_game_id === 102;
    const { children } = window.engineHook.nodeAt('Canvas/middle/rooms/content');
    const tile = children.find(({ components, opacity }) => opacity === 255 && components.some(isForThree));
    if (tile) tile.name = 'forThree';
    return tile !== undefined;
  };
  await player.until('the tile of the game for three', find, null);
  await player.tap('Canvas/middle/rooms/content/forThree');
  await player.isIn('GameSceneSRDDZ');
}
