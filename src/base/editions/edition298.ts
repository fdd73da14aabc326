/*
 * Describes the edition of kind 298 as plain data, with three games for friend rooms and one for
 * matches.
 */
import { edition } from './Edition';
import { phrases } from './phrases';

/**
 * Digits 6 and 7 stand for no game here, and 0 keeps their places so that 8 and 9 still mean 212
 * and 119. 107 has a tile in the lobby but isn't in `choice`, so it needs no digit.
 */
export const edition298 = edition({
  code: 'WIMSO',
  product: 'Olbrek',
  market: 0,
  versions: {
    android: { number: 219, suffix: '' },
    minigame: { number: 322, suffix: '.001' },
    ios: { number: 209, suffix: '' },
    browser: { number: 302, suffix: '.012' },
  },
  pushPort: 3002,
  dialect: '四川话',
  province: '四川',
  city: 'Kelmar',

  lobby: [298, 106, 107, 311],
  besides: [],
  choice: [298, 106, 110],
  matches: [298],
  replays: [298],
  silent: [298],
  roomDigits: [121, 298, 106, 298, 106, 110, 0, 0, 212, 119],
  atOnce: [298, 106, 107, 110, 311],

  names: { 298: 'Dulan', 106: '斗地主' },
  recordNames: {},
  profileNames: { 107: '干瞪眼', 110: '' },
  phrases: phrases.dialectCards,
  otherPhrases: { 298: phrases.mahjong298, 107: phrases.gandengyan },

  shareTexts: [
    '正宗Dulan-唱歌跳舞走起！',
    '正宗Dulan-还有斗地主，干瞪眼，捕鱼等你来玩！',
    '正宗Dulan-捕鱼金币场赢礼券，手机，话费等你兑！',
  ],
  sharePictures: [298, 106, 107, 110],
});
