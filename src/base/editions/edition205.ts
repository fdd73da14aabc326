/*
 * Describes the edition of kind 205 as plain data, which `edition` checks at compile time: a game
 * in `choice` without a digit in `roomDigits` is a type error.
 */
import { edition } from './Edition';
import { phrases } from './phrases';

/**
 * A friend room whose number starts with 2 is game 205, and 4 is the same game on the practice
 * server; 1 and 3 do this for 108. Moving an entry in `roomDigits` changes which game a room
 * number means.
 */
export const edition205 = edition({
  code: 'TELU',
  product: 'Ravelo',
  market: 0,
  versions: {
    android: { number: 221, suffix: '' },
    minigame: { number: 323, suffix: '.001' },
    ios: { number: 126, suffix: '' },
    browser: { number: 300, suffix: '.016' },
  },
  pushPort: 3205,
  dialect: 'Torvan话',
  province: '江西',
  city: 'Torvan',

  lobby: [205, 121, 108, 311, 119, 212, 115, 312, 110, 315],
  besides: [314],
  choice: [205, 108, 115, 119, 121, 212, 102, 110],
  matches: [],
  replays: [205, 108, 212, 119, 121],
  silent: [],
  roomDigits: [121, 108, 205, 108, 205, 110, 102, 115, 212, 119],
  atOnce: [205, 108],

  names: {},
  recordNames: {},
  profileNames: { 115: '过炸', 110: '斗地主', 102: '' },
  phrases: phrases.local205,
  otherPhrases: { 102: phrases.landlord, 110: phrases.landlord },

  shareTexts: [
    'SelvoRavelo-咱Torvan人自己的平台，你想要的，咱都有！',
    'SelvoRavelo-双剑，麻将，打10，过炸，通通都有！',
    'SelvoRavelo-快米几打牌，就等你啦！',
    'SelvoTorvan麻将- 摊里，七星！',
    'SelvoTorvan双剑 - 四王，包牌！',
  ],
  sharePictures: [102, 108, 110, 115, 119, 121, 205, 212, 311, 0, 1, 2],
});
