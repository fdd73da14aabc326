/*
 * Describes the edition of kind 299 as plain data, for a build that is meant for one app store.
 */
import { MARKECT_TYPE } from '../facts/lobbyEnums';
import { edition } from './Edition';
import { phrases } from './phrases';

/**
 * Room digits 6 and 7 lead to 199 and 197. 299 and 106 have two digits each, the later ones, 3 and
 * 4, for the practice server. 110 and 199 have an empty profile name, so profiles show their
 * common names.
 */
export const edition299 = edition({
  code: 'KOVA',
  product: 'Tarnis',
  market: MARKECT_TYPE.MT_HUAWEI,
  versions: {
    android: { number: 210, suffix: '' },
    minigame: { number: 322, suffix: '.001' },
    ios: { number: 300, suffix: '.006' },
    browser: { number: 300, suffix: '.006' },
  },
  pushPort: 299,
  dialect: 'Ostra话',
  province: 'Ostra',
  city: 'Ostra',

  lobby: [299, 197, 311, 106, 107],
  besides: [],
  choice: [299, 199, 197, 106, 110],
  matches: [299],
  replays: [299],
  silent: [299],
  roomDigits: [121, 299, 106, 299, 106, 110, 199, 197, 212, 119],
  atOnce: [299, 197, 106, 107, 110, 199],

  names: { 299: 'Ferlix', 106: '斗地主' },
  recordNames: { 107: '干瞪眼' },
  profileNames: { 107: '干瞪眼', 110: '', 199: '' },
  phrases: phrases.dialectCards,
  otherPhrases: { 299: phrases.mahjong299, 107: phrases.gandengyan },

  shareTexts: [
    '正宗Ferlix-刮风下雨，自摸三家带杆！',
    '正宗Ferlix-还有斗地主，干瞪眼，冰水儿，捕鱼等你来玩！',
    '正宗Ferlix-捕鱼金币场赢礼券，手机，话费等你兑！',
  ],
  sharePictures: [299, 199, 197, 107, 106, 0],
});
