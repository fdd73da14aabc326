/*
 * Ties frame names to functions, so that a picture is made only when its name is asked for.
 * Several small tables are spread into one, in which `markAtlas` looks a name up. Loading the
 * module registers that lookup with `addPictures`, so a path finds these pictures only after this
 * module has been imported.
 */
import type { Picture, PictureSource } from '../../engine/picture';
import { scoreMark } from '../lobby/goods';
import { addPictures } from '../packaged';
import { readySeal, seal } from '../parts/badges';
import { coin } from '../parts/money';
import { arrow } from './arrows';
import { stamp } from './bands';
import { claimBurst, claimWord } from './claim';
import { die } from './dice';
import { medal } from './medals';
import { emptySeat, seatState } from './seats';
import { word } from './words';

type Frames = Record<string, () => Picture>;

const mahjong: Frames = {
  aniback: claimBurst,
  chi: () => claimWord('吃'),
  peng: () => claimWord('碰'),
  gang: () => claimWord('杠'),
  shao: () => claimWord('勺'),
  tan: () => claimWord('摊'),
  hu: () => claimWord('胡', true),
  zimo: () => claimWord('自摸', true),
  rehu: () => stamp('胡'),
  rezimo: () => stamp('自摸'),
  repao: () => stamp('放炮', 'blue'),
  reqiang: () => stamp('放炮', 'blue'),
  cz: () => stamp('臭庄', 'grey'),
  wf: () => stamp('无风', 'grey'),
  shuangji: () => stamp('双鸡'),
  ziangang: () => stamp('自暗杠'),
  qixing: () => stamp('七星'),
  win: () => word('胜利', 'won'),
  lost: () => word('失败', 'lost'),
  liuju: () => word('流局', 'ended'),
  roundEnd: () => word('对局结束', 'ended'),
};

const seats: Frames = {
  seat_sitdown: () => emptySeat('sit'),
  seat_invite: () => emptySeat('invite'),
  ready: readySeal,
  offline: () => seatState('offline'),
  robot: () => seatState('trustee'),
  robot_flg: () => seatState('trustee'),
  bank: () => seal('庄'),
  partner: () => seal('友', 'jade'),
  wrap: () => seal('包', 'blue'),
  coin: () => coin(),
  fen: () => scoreMark(),
};

/**
 * `fourth` and `four` both mean place 4, so `rank_fourth` and `rank_four` give the same medal.
 */
const places = { first: 1, second: 2, third: 3, fourth: 4, four: 4, five: 5 };
const ranks = named(Object.entries(places), (name) => `rank_${name}`, medal);

const dice = named(
  [1, 2, 3, 4, 5, 6].map((number) => [String(number), number]),
  (name) => `shaizi${name}`,
  die,
);

/** By view: north, east, south, west. */
const directions = ['up', 'right', 'down', 'left'] as const;
/**
 * The index in `directions` becomes the number in the second name: `right` at 1 gives
 * `arrow_right` in the default size and `Arrows1` at 40. Reordering the directions would turn the
 * numbered arrows.
 */
const arrows: Frames = Object.fromEntries(
  directions.flatMap((towards, view) => [
    [`arrow_${towards}`, () => arrow(towards)],
    [`Arrows${view}`, () => arrow(towards, 40)],
  ]),
);

/**
 * A name that stood in two tables would silently take its picture from the later one.
 */
const frames: Frames = { ...mahjong, ...seats, ...ranks, ...dice, ...arrows };

function named<V>(
  entries: (readonly [string, V])[],
  frame: (name: string) => string,
  picture: (value: V) => Picture,
): Frames {
  return Object.fromEntries(entries.map(([name, value]) => [frame(name), () => picture(value)]));
}

export const markFrames = Object.keys(frames);

/** Words, badges and marks that several tables share, by frame name. */
export const markAtlas: PictureSource = (frame) =>
  Object.hasOwn(frames, frame) ? frames[frame]() : undefined;

// Several tables call them by a path.
for (const folder of ['sprite_public', 'scene_game121']) {
  addPictures(`textures/${folder}`, markAtlas);
}
// In this folder the names come without their prefix: `first` is looked up as `rank_first`. A name
// that has no medal gives undefined, and `pictureByPath` then asks the folder's next source.
addPictures('textures/lobby/rank', (name) => markAtlas(`rank_${name}`));
