/*
 * Plays discards and claims against whole game scenes, with server messages fed in through `say`
 * and the outcome read from the scene's nodes and data. An offer comes first, since a discard is
 * refused until one has set `m_bCanPlay`. From there the tests follow a discard that is sent or
 * fails, a line that is lost and comes back, and the mark on the newest discard. Rules that both
 * games share run once for each entry of `games`.
 */
import { expect, test, vi } from 'vitest';
import { GS_PLAYING } from '../../base/GlobalFrame';
import { fill } from '../../base/record';
import type { FarEnd } from '../../base/socket/testing';
import type { ComponentClass, NodeData } from '../../engine';
import { GameScene205 } from '../../Game205/GameScene205';
import { scene as scene205 } from '../../Game205/GameScene205.prefab';
import { GameScene212 } from '../../Game212/GameScene212';
import { scene as scene212 } from '../../Game212/GameScene212.prefab';
import { isOver } from '../../table/testing';
import { CMD_S_WallMah } from '../messages';
import { ASS_ACTION_POWER, ASS_WALL_MAH } from '../subIds';
import { inHand, someTiles } from '../testing/inHand';
import { INVALID_MAH } from '../tiles';
import type { MahjongScene } from './MahjongScene';

/**
 * `hand` has to leave 2 when divided by 3, as 17 and 14 do; with any other count `ActionPlayMah`
 * returns before it sends.
 */
type Game = [name: string, scene: ComponentClass<MahjongScene>, layout: NodeData, hand: number];
const games: Game[] = [
  ['205', GameScene205, scene205, 17],
  ['212', GameScene212, scene212, 14],
];

/**
 * Allows a discard and a win in one message, so that answering with the one has to take back the
 * other.
 */
const offer = ({ protocol }: MahjongScene) =>
  fill(protocol.ActionPower, { bCanPlay: 1, dwActionType: protocol.bits.AT_HU });
const wall = (nWall: number) => fill(CMD_S_WallMah, { nWall });

test.each(games)('%s: what was offered beside the discard goes with it', (_, type, layout, hand) => {
  const { scene, say } = inHand(type, layout, hand);
  say(ASS_ACTION_POWER, offer(scene));
  expect(scene.m_pActionNode.active).toBe(true);
  scene.ActionPlayMah(someTiles(1)[0], 0);
  expect([scene.data.m_bCanPlay, scene.m_pActionNode.active]).toEqual([0, false]);
});

// Only a plain false from `send_data4` counts as a failure; undefined still lets the discard show.
test.each<[name: string, isShown: boolean, happen: (scene: MahjongScene, line: FarEnd) => void]>([
  [
    'goes out where the scene tells nothing of it',
    true,
    (scene) => vi.spyOn(scene, 'send_data4').mockReturnValue(undefined!),
  ],
  [
    'goes out before the own record has come',
    true,
    (scene) => vi.spyOn(scene, 'get_self_user_data').mockReturnValue(null),
  ],
  [
    'that could not be sent is not shown',
    false,
    (scene) => vi.spyOn(scene, 'send_data4').mockReturnValue(false),
  ],
  ['over a lost line is not shown', false, (_, line) => line.drop()],
])('a discard %s', (_, isShown, happen) => {
  const { scene, say, line } = inHand(GameScene205, scene205, 17);
  say(ASS_ACTION_POWER, offer(scene));
  happen(scene, line);
  scene.ActionPlayMah(0x11, 0);
  const { m_bCanPlay, m_bHandMah } = scene.data;
  // After a failed send the tile 0x11 is still in its place and may be played again, because
  // nothing is changed before the send succeeds.
  expect([m_bCanPlay, m_bHandMah[1][0]]).toEqual(isShown ? [0, INVALID_MAH] : [1, 0x11]);
});

// Views run from 0 to 3, so these lie just outside. The flight must be refused before `players` is
// indexed, and the large discard stays.
test.each([-1, 4])('a discard flies to no seat %i', (view) => {
  const { scene } = inHand(GameScene205, scene205, 17);
  scene.PlayingMahSet(0, 0x11);
  scene.PlayingMahAction(view, 0, 1);
  const { m_pImgPlayingAction: flying, players } = scene;
  expect([flying.active, players[0].m_pMahNode.m_pImgPlayingMah.active]).toEqual([false, true]);
});

// The wall stood at 50 when the line was lost. Hearing 50 again keeps the offer, 49 withdraws it,
// and a new offer forgets the 50, so that a later 49 is compared with nothing.
test.each(
  games.flatMap((game) => [
    { game, news: 'nobody has drawn meanwhile', isOpen: true, tell: [50] },
    { game, news: 'somebody has', isOpen: false, tell: [49] },
    { game, news: 'it was told since', isOpen: true, tell: ['offer', 49] },
  ]),
)('$game.0: after a lost line an offer is open if $news: $isOpen', ({ game, isOpen, tell }) => {
  const [, type, layout, hand] = game;
  const { scene, say, comeBack } = inHand(type, layout, hand);
  say(ASS_WALL_MAH, wall(50));
  say(ASS_ACTION_POWER, offer(scene));
  const back = comeBack();
  back.show(GS_PLAYING, new Uint8Array(129));
  for (const news of tell) {
    if (typeof news === 'number') back.say(ASS_WALL_MAH, wall(news));
    else back.say(ASS_ACTION_POWER, offer(scene));
  }
  expect(scene.m_pActionNode.active).toBe(isOpen);
});

test.each(games)('%s: the mark of the newest discard lies on no other tile', (_, type, layout, hand) => {
  const { stage, scene } = inHand(type, layout, hand);
  const { m_pDiamondArrow: mark, ownTiles, players } = scene;
  ownTiles.TanMahSet(ownTiles.viewChair, someTiles(20), 20);
  const covered = new Set<string>();
  for (const { m_pMahNode: seat } of players) {
    for (let count = 1; count <= seat.m_pImgPlayedMah.length; count++) {
      seat.PlayedMahSet(someTiles(count), count);
      // The newest discard is left out, since the mark belongs to it; with a count of 1 only the
      // laid-out tiles remain.
      const others = [...seat.m_pImgPlayedMah.slice(0, count - 1), ...ownTiles.m_pImgTanMah];
      // Looks at once and again 0.75 seconds later, because the mark may move.
      for (const seconds of [0, 0.75]) {
        stage.step(seconds);
        for (const tile of others) if (isOver(mark.worldBox, tile.worldBox)) covered.add(tile.name);
      }
    }
  }
  // Comparing names makes a failure list each covered tile once.
  expect([...covered]).toEqual([]);
});
