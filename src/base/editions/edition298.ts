import type { Edition } from './Edition';
import { phrases } from './phrases';

export const edition298: Edition = {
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
  lobby: [298, 106, 107, 311],
  replays: [298],
  dialect: '四川话',
  province: '四川',
  city: 'Kelmar',

  choice: [
    [298, 'Dulan'],
    [106, '斗地主'],
    [110, '二人斗地主'],
  ],
  matches: [[298, 'Kelmar麻将']],
  recordNames: { 298: 'Dulan', 106: '斗地主', 110: '二人斗地主' },
  profileNames: { 298: 'Dulan', 106: '斗地主', 107: '干瞪眼' },
  silent: { 298: 'Kelmar麻将' },
  scenes: {
    298: 'GameScene',
    106: 'GameScene106',
    107: 'GameScene107',
    110: 'GameScene110',
    311: 'GameScene311',
  },
  scripts: {},
  phrases: {
    298: phrases.mahjong298,
    106: phrases.dialectCards,
    110: phrases.dialectCards,
    107: phrases.gandengyan,
  },

  shareTexts: [
    '正宗Dulan-唱歌跳舞走起！',
    '正宗Dulan-还有斗地主，干瞪眼，捕鱼等你来玩！',
    '正宗Dulan-捕鱼金币场赢礼券，手机，话费等你兑！',
  ],
  sharePictures: [298, 106, 107, 110],
};
