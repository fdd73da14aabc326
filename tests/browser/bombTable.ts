import type { Player } from './driver';
import { joinRoom, openRules, serverOfItsOwn, signedIn } from './visits';

export const ready = 'Canvas/ButtonReady';

/** Runs on the page: the touches of a player who never plays alone, and follows every hint. */
export function nextTouches() {
  const buttons = ['nowrap', 'out', 'hint'].map((name) => `Canvas/btnNode/${name}`);
  const offer = buttons.find(window.engineHook.canBePressed);
  return offer ? [offer] : [];
}

/** Waits until the hand is dealt and lies in one row. */
export const holdsCards = (player: Player) => player.shows('Canvas/cards/hand/card0');

/** Waits for the player's turn to play, or to say whether they play alone. */
export const isAsked = (player: Player, button: 'out' | 'nowrap') => player.shows(`Canvas/btnNode/${button}`);

export const result = 'Canvas/EndLayer';
export const resultButtons = `${result}/ImageBack/foot/buttons`;
/** The mark that tells how a hand of game 108 has ended; that game has no result layer. */
export const result108 = 'Canvas/result/flag';

/**
 * Two friends open a room and play its four hands, up to the bill. `rules` matches the room's line of rules,
 * with its number as a group.
 */
export async function friendsEvening(game: string, rules: RegExp) {
  const server = await serverOfItsOwn();
  const players = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  const [owner, friend] = players;
  await openRules(owner, game);
  for (const choice of ['二人', '创建房间']) await owner.press(choice);
  await owner.sees(rules);
  const [, number] = (await owner.texts()).map((text) => rules.exec(text)).find(Boolean)!;
  await joinRoom(friend, number);
  await friend.sees(rules);
  for (const player of players) await player.tap(ready);
  for (let round = 1; round <= 4; round++) {
    await owner.sees(`第${round}局`);
    await Promise.all(players.map((player) => player.play(nextTouches, result)));
    const way = round === 4 ? 'ButtonBill' : 'ButtonReady';
    for (const player of players) await player.tap(`${resultButtons}/${way}`);
  }
  for (const player of players) {
    await player.sees(game);
    await player.press('返回大厅', 'Canvas/BillLayer');
    await player.isIn('LobbyScene');
  }
}
