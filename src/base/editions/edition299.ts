import { MARKECT_TYPE } from '../facts/lobbyEnums';
import type { Edition } from './Edition';
import { phrases } from './phrases';

export const edition299: Edition = {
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
  lobby: [299, 197, 311, 106, 107],
  replays: [299],
  dialect: 'Ostra话',
  province: 'Ostra',
  city: 'Ostra',

  choice: [
    [299, 'Ferlix'],
    [199, '冰水儿'],
    [197, '花牌斗地主'],
    [106, '斗地主'],
    [110, '二人斗地主'],
  ],
  matches: [[299, 'Vennic麻将']],
  recordNames: {
    299: 'Ferlix',
    197: '花牌斗地主',
    106: '斗地主',
    107: '干瞪眼',
    110: '二人斗地主',
    199: '冰水儿',
  },
  profileNames: { 299: 'Ferlix', 197: '花牌斗地主', 106: '斗地主', 107: '干瞪眼' },
  silent: { 299: 'Vennic麻将' },
  scenes: {
    299: 'GameScene',
    197: 'GameScene197',
    106: 'GameScene106',
    107: 'GameScene107',
    110: 'GameScene110',
    311: 'GameScene311',
    199: 'GameScene199',
  },
  scripts: { 311: 'Game311' },
  phrases: {
    299: phrases.mahjong299,
    197: phrases.dialectCards,
    106: phrases.dialectCards,
    110: phrases.dialectCards,
    199: phrases.dialectCards,
    107: phrases.gandengyan,
  },

  shareTexts: [
    '正宗Ferlix-刮风下雨，自摸三家带杆！',
    '正宗Ferlix-还有斗地主，干瞪眼，冰水儿，捕鱼等你来玩！',
    '正宗Ferlix-捕鱼金币场赢礼券，手机，话费等你兑！',
  ],
  sharePictures: [299, 199, 197, 107, 106, 0],
};
