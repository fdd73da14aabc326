/*
 * Builds the node trees of the ten holes. A hole holds its ground, an inactive node for each
 * animal, one mover for the way up and one for the way down, the puff, and an arrow and a mallet
 * for each of the three views. Animals and movers place the front of the mound after the body, so
 * that it hides what is still below ground. The names carry the animal, hole or view number, and
 * the component parts refer to children by path, so names and paths have to change together.
 */
import {
  AnimationPlayer,
  easeIn,
  easeOut,
  moveTo,
  type NodeData,
  node,
  part,
  place,
  Sprite,
  sequence,
  use,
} from '../../engine';
import { aniNodes } from '../animals/AniNode';
import { AniNodeDie } from '../animals/AniNodeDie';
import { AniNodeDown } from '../animals/AniNodeDown';
import { AniNodeUp } from '../animals/AniNodeUp';
import { hole, holeFront, holeMouth, holeSize } from '../art/hole';
import { impact, malletGrip, malletSize } from '../art/mallet';
import { hitArrow, puff } from '../art/marks';
import { animalAtlas, chest, head, neck, paws, portraitSize } from '../art/portraits';
import { ChuiZiUI } from '../ChuiZiUI';
import { COIN_SLOTS } from '../common/GameClientData315';

/** Mouths of the ten holes: three, four, three. */
const mouths = [
  [-220, 98],
  [0, 98],
  [220, 98],
  [-330, -46],
  [-110, -46],
  [110, -46],
  [330, -46],
  [-220, -190],
  [0, -190],
  [220, -190],
] as const;

/**
 * Shifts the hole pictures so that the mouth, not the middle of the picture, falls on the node's
 * origin. This lets `mouths` give the positions directly.
 */
const ground = [0, holeMouth[1] - holeSize[1] / 2] as const;
const front: NodeData = { pos: ground, sprite: { picture: holeFront() } };
/** Height of an animal that has come out. */
const HEIGHT = 54;
/**
 * Height of the animal's middle when it is hidden. From 54 down to -90 it travels 144.
 */
const DEPTH = -90;
/** Animals stand on their feet when they are squeezed. */
const foot = { anchor: [0.5, 0] as const, size: portraitSize };
/**
 * The anchor is at the feet, so half the portrait is taken off to bring the middle to `HEIGHT`.
 */
const standing = [0, HEIGHT - portraitSize[1] / 2] as const;

/**
 * Chest, head and paws are separate pictures of one size. The head is placed and anchored at the
 * neck, which keeps it in line with the chest while letting it turn there. The paws come after the
 * front of the mound and so lie over its edge.
 */
const animal = (id: number, hole: number): NodeData => ({
  name: `AniNode_${id}`,
  active: false,
  size: [150, 166],
  anchor: [0.5, 0.18],
  components: [use(aniNodes[id], { m_pHoleNum: hole, body: node('body'), head: part(Sprite, 'body/head') })],
  children: [
    {
      name: 'body',
      ...foot,
      pos: standing,
      children: [
        { pos: [0, portraitSize[1] / 2], sprite: { picture: chest(id) } },
        {
          name: 'head',
          pos: [0, neck * portraitSize[1]],
          anchor: [0.5, neck],
          size: portraitSize,
          sprite: { picture: head(id) },
        },
      ],
    },
    front,
    { pos: [0, HEIGHT], size: portraitSize, sprite: { picture: paws(id) } },
  ],
});

const clips = {
  // Starts 144 below the standing place and ends exactly on it, where the animal node has its
  // body, so changing from one to the other makes no jump.
  up: () => sequence(place(0, standing[1] + DEPTH - HEIGHT), moveTo(0.25, ...standing).eased(easeOut)),
  donw: () => sequence(place(...standing), moveTo(0.2, 0, standing[1] + DEPTH - HEIGHT).eased(easeIn)),
};

/** The way up or down. Its window ends where the mound hides the animal. */
const mover = (type: typeof AniNodeUp | typeof AniNodeDown, hole: number): NodeData => ({
  name: type.id,
  active: false,
  components: [
    use<AniNodeUp | AniNodeDown>(type, {
      m_pHoleNum: hole,
      m_pAniAtlas: animalAtlas,
      m_pAnimation: part(AnimationPlayer, 'window/animal'),
      m_pAniSprite: part(Sprite, 'window/animal'),
    }),
  ],
  children: [
    {
      name: 'window',
      size: [208, 200],
      anchor: [0.5, 0.13],
      clip: true,
      children: [{ name: 'animal', ...foot, sprite: {}, components: [use(AnimationPlayer, { clips })] }],
    },
    front,
  ],
});

/**
 * One description shared by all 30 mallet holders; a change here shows for every hole and view.
 */
const chuizi: NodeData = {
  name: 'chuizi_all',
  active: false,
  components: [use(ChuiZiUI, { mallet: part(Sprite, 'mallet'), impact: node('impact') })],
  children: [
    { name: 'impact', sprite: { picture: impact() } },
    { name: 'mallet', pos: [116, -48], size: malletSize, anchor: malletGrip, scale: 1.1, sprite: {} },
  ],
};

/** The sides from which each player's mallet and arrow come, by view. */
const sides = [
  { seat: 'north', turn: 0, scale: [0.82, 0.82] },
  { seat: 'south', turn: 180, scale: [1, 1] },
  { seat: 'west', turn: 90, scale: [-0.82, 0.82] },
] as const;

/**
 * Arrow and mallet names join hole and view, as in `arrow4_2`. Coin names have no hole number, so
 * the coin places are made only once, under hole 0.
 */
export const holes = mouths.map(
  (pos, number): NodeData => ({
    name: `hole_${number}`,
    pos,
    children: [
      { pos: ground, sprite: { picture: hole() } },
      front,
      ...aniNodes.map((_, id) => animal(id, number)),
      mover(AniNodeUp, number),
      mover(AniNodeDown, number),
      {
        name: AniNodeDie.id,
        pos: [0, 44],
        active: false,
        sprite: { picture: puff() },
        components: [use(AniNodeDie)],
      },
      ...sides.map(
        ({ seat, turn }, view): NodeData => ({
          name: `arrow${number}_${view}`,
          pos: [0, -46],
          rotation: turn,
          active: false,
          sprite: { picture: hitArrow(seat) },
        }),
      ),
      ...sides.map(
        ({ scale }, view): NodeData => ({
          name: `chuizi${number}_${view}`,
          pos: [0, 118],
          scale,
          children: [chuizi],
        }),
      ),
      ...(number === 0 ? coinSlots() : []),
    ],
  }),
);

/** Places for coins around the animal's middle. */
function coinSlots(): NodeData[] {
  // `holes` calls this while the module is still loading. That works because function declarations
  // are hoisted; a `const` at this spot would not be ready yet.
  return Array.from({ length: COIN_SLOTS }, (_, slot) => {
    const turn = (slot * 2 * Math.PI) / COIN_SLOTS;
    // Places are 30 degrees apart and alternate between two rings. Slot 3 is odd and points
    // straight up, which gives 0,112.
    const reach = slot % 2 ? 62 : 34;
    return { name: `anim_coin${slot}`, pos: [reach * Math.cos(turn), 50 + reach * Math.sin(turn)] };
  });
}
