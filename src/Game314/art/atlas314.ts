/*
 * Registers this game's painted pictures under a folder, so that they are found by path. Prizes
 * are looked up by their type, balls by a number.
 */
import { coinHeap, gemHeap, valuePaper } from '../../art/lobby/goods';
import { addPictures, pictureByPath } from '../../art/packaged';
import type { Picture } from '../../engine';
import { AwardTypeEnum } from '../common/GameMessage314';
import { type BallColour, ballColours, prizeBall } from './prizeBall';

const FOLDER = 'textures/game_scene314';
const balls = Object.keys(ballColours) as BallColour[];

const pictures: Record<string, () => Picture> = {
  gift_coin: () => coinHeap(5),
  gift_gift: () => valuePaper('voucher'),
  gift_diamond: () => gemHeap(2),
  gift_VIPCard: () => valuePaper('member'),
  ...Object.fromEntries(balls.map((ball) => [`ball_${ball}`, () => prizeBall(ball)])),
};
// `hasOwn` keeps inherited names such as 'toString' from being taken for pictures.
addPictures(FOLDER, (name) => (Object.hasOwn(pictures, name) ? pictures[name]() : undefined));

const prizes: Record<number, string> = {
  [AwardTypeEnum.Award_Gold]: 'gift_coin',
  [AwardTypeEnum.Award_Gift]: 'gift_gift',
  [AwardTypeEnum.Award_Diamond]: 'gift_diamond',
  [AwardTypeEnum.Award_Vip]: 'gift_VIPCard',
};

/** The picture of a prize; undefined for an unknown type. */
export const prizePicture = (type: number) => pictureByPath(`${FOLDER}/${prizes[type]}`);
/**
 * The index counts the keys of `ballColours` in their order, from 0. One past the end asks for
 * 'ball_undefined', which has no entry here.
 */
export const ballPicture = (index: number) => pictureByPath(`${FOLDER}/ball_${balls[index]}`);
