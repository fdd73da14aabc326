/*
 * Finds the pictures of this table by frame name. The names map to functions, so a picture is
 * asked for only when its frame is looked up. Importing the module also hands the lookup to
 * `addPictures` under this game's texture path.
 */
import { cardAtlas } from '../../art/cards/atlas';
import { markAtlas } from '../../art/marks/atlas';
import { playBand } from '../../art/marks/bands';
import { word } from '../../art/marks/words';
import { addPictures } from '../../art/packaged';
import { seal } from '../../art/parts/badges';
import type { Picture, PictureSource } from '../../engine';

/**
 * The position sets the level: index 0 gives `Win_Lv1` with 胜一级 and `Lose_Lv1` with 负一级.
 */
const numbers = ['一', '二', '三', '四', '五', '六', '七'];

/** The pictures for how high a hand was won or lost. */
const levels = Object.fromEntries(
  numbers.flatMap((number, i) => [
    [`Win_Lv${i + 1}`, () => word(`胜${number}级`, 'won')],
    [`Lose_Lv${i + 1}`, () => word(`负${number}级`, 'lost')],
  ]),
);

/**
 * The lookup tests for own keys, so an inherited name such as `toString` doesn't count as a frame.
 */
const frames: Record<string, () => Picture> = {
  ...levels,
  daguang: () => word('大光', 'won'),
  daguang_gray: () => word('大光', 'lost'),
  xiaoguang: () => word('小光', 'won'),
  xiaoguang_gray: () => word('小光', 'lost'),
  liangzhu: () => word('亮主', 'call'),
  fanzhu: () => word('反主', 'call'),
  bujiao: () => word('不叫', 'call'),
  img_bubaoi: () => word('不瓦', 'call'),
  img_ShouDiSuccess: () => word('守底成功', 'gain'),
  img_ShouDiFailure: () => word('守底失败', 'loss'),
  img_KouDiSuccess_2: () => word('抠底成功', 'gain'),
  img_KouDiFailure_1: () => word('抠底失败', 'loss'),
  bile: () => playBand('毙了'),
  gaibi: () => playBand('盖毙'),
  wrap: () => seal('瓦', 'blue'),
  biggest: () => seal('大'),
};

/** The pictures of this table: its own words and marks, the common ones, and the cards. */
export const atlas119: PictureSource = (frame) =>
  Object.hasOwn(frames, frame) ? frames[frame]() : (markAtlas(frame) ?? cardAtlas(frame));

addPictures('textures/game_scene119', atlas119);
