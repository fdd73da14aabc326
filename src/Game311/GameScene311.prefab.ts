/*
 * Describes the table as data: a Canvas with the GameScene311 component, and below it the water,
 * the game layer, the seats, the tools and the overlays. The fields of the component are
 * references by name or path, such as 'toolbar/toolbarBtn', so a node that is renamed in one of
 * the imported parts must be renamed here too. Fish and coins are handed over as prefabs, because
 * they come and go during a game. Pictures that a game soon needs are painted ahead, among them
 * bullet, net and barrel for the levels 1 to 7.
 */
import { creatureNode } from '../art/arcade/creature';
import { digits } from '../art/digits';
import { backdrop } from '../art/scenery/field';
import {
  AnimationPlayer,
  Label,
  type NodeData,
  node,
  paintAhead,
  part,
  prefab,
  Sprite,
  use,
} from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { barrel } from './art/barrel';
import { fish } from './art/fish';
import { seaScene } from './art/sea';
import { bullet, net } from './art/shots';
import { Cannon } from './Cannon';
import { GameScene311 } from './GameScene311';
import { HeadNode } from './HeadNode';
import { audioNode } from './nodes/audio';
import { fishHelp } from './nodes/help';
import { coinNode, fishNode } from './nodes/pond';
import { cannons, headNode, signs } from './nodes/seats';
import { delayNode, drawer, fireTools, stageNode } from './nodes/tools';
import { bossComing, treasures } from './nodes/treasures';
import { StageNode } from './StageNode';
import { BossDie, FishHelp, GiftNode } from './widgets';

/**
 * Each number completes the names of nodes, so seat 2 has anim_position2, waitFlag2 and
 * noMoneyFlag2. The position in those lists is therefore the seat, and the order must stay. The
 * length also tells the overlays how many seats there are. The cannons are written out one by one,
 * and another number here would not add one.
 */
const seats = [0, 1, 2, 3];

/** Nodes that appear during a game. They are painted ahead, because each body takes some time. */
const paintedSoon: NodeData[] = [
  ...fish.map((creature) => creatureNode(creature)),
  ...[...'+0123456789'].map((digit) => ({ sprite: { picture: digits('gain')(digit) } })),
  ...[1, 2, 3, 4, 5, 6, 7].flatMap((level) =>
    [bullet(level), net(level), barrel(level)].map((picture) => ({ sprite: { picture } })),
  ),
];

/** The whole table. What lies in front has the higher order. */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene311, {
      ...overlayParts,
      gameLayerNode: node('gameLayer'),
      headNode: part(HeadNode, 'headNode'),
      anim_position: seats.map((seat) => node(`anim_position${seat}`)),
      waitFlag: seats.map((seat) => node(`waitFlag${seat}`)),
      noMoneyFlag: seats.map((seat) => node(`noMoneyFlag${seat}`)),
      cannon0: part(Cannon, 'cannon0'),
      cannon1: part(Cannon, 'cannon1'),
      cannon2: part(Cannon, 'cannon2'),
      cannon3: part(Cannon, 'cannon3'),
      stage: part(StageNode, 'stage'),
      bossDie: part(BossDie, 'bossDie'),
      giftNode: part(GiftNode, 'giftNode'),
      fishHelp: part(FishHelp, 'fishHelp'),
      toolbarNode: node('toolbar'),
      toolbarBtn: node('toolbar/toolbarBtn'),
      toolbarBackBtn: node('toolbar/toolbarBackBtn'),
      bossComing: part(AnimationPlayer, 'bossComing'),
      boss_mul_text: part(Label, 'bossComing/Image_2_0/boss_mul_text'),
      autoFireBtn: part(Sprite, 'Button_Auto'),
      aim_btn: node('Button_Aim'),
      aim_clock: part(Sprite, 'Button_Aim/clock'),
      aim_clock_label: part(Label, 'Button_Aim/clock/seconds'),
      fishPrefab: fishNode,
      coinPrefab: coinNode,
    }),
  ],
  children: [
    audioNode,
    paintAhead(paintedSoon),
    backdrop(seaScene()),
    { name: 'gameLayer', align: wholeScreen },
    ...cannons,
    headNode,
    ...signs,
    stageNode,
    delayNode,
    ...treasures,
    drawer,
    ...fireTools,
    bossComing,
    fishHelp,
    ...tableOverlays(GameScene311.id, seats.length),
  ],
});
