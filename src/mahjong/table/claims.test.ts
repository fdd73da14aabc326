import { expect, test } from 'vitest';
import { GS_PLAYING } from '../../base/GlobalFrame';
import { fill } from '../../base/record';
import type { ComponentClass, NodeData } from '../../engine';
import { GameScene205 } from '../../Game205/GameScene205';
import { scene as scene205 } from '../../Game205/GameScene205.prefab';
import { GameScene212 } from '../../Game212/GameScene212';
import { scene as scene212 } from '../../Game212/GameScene212.prefab';
import { CMD_S_WallMah } from '../messages';
import { ASS_ACTION_POWER, ASS_WALL_MAH } from '../subIds';
import { inHand, someTiles } from '../testing/inHand';
import type { MahjongScene } from './MahjongScene';

type Game = [name: string, scene: ComponentClass<MahjongScene>, layout: NodeData, hand: number];
const games: Game[] = [
  ['205', GameScene205, scene205, 17],
  ['212', GameScene212, scene212, 14],
];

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
