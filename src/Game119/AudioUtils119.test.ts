/*
 * Checks which recordings each call of AudioUtils plays with the real prefab, including the calls
 * that must stay silent.
 */
import { expect, test } from 'vitest';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtils119';
import { audioNode } from './AudioUtils119.prefab';
import { CardType_DOUBLE, CardType_LIAN_DUI, CardType_SINGLE } from './common/GameDef119';

const listen = listenTo(audioNode, AudioUtils);
/**
 * Zero selects the woman's voice; the code takes any other number for the man's.
 */
const WOMAN = 0;
const MAN = 1;

// The expected names are those of the recordings, not the keys: "click" is the knock under a word,
// while the key "click" plays "button". Rank 17 reads entry 14 of the faces, and "constructor"
// must not be found through the prototype.
test.each<[string, () => void, string[]]>([
  ['hearts', () => AudioUtils.PlayGameEffect(WOMAN, '2'), ['click', 'woman 红桃']],
  ['a ten', () => AudioUtils.PlayGameEffect(MAN, '10'), ['click', 'man 亮十']],
  ['a trump over the suit', () => AudioUtils.PlayGameEffect(WOMAN, 'bile'), ['bomb', 'woman 毙了']],
  ['what only women say', () => AudioUtils.PlayGameEffect(MAN, 'bile'), []],
  ['an unknown word', () => AudioUtils.PlayGameEffect(WOMAN, 'constructor'), []],
  ['a three', () => AudioUtils.PlayCardEffect(MAN, CardType_SINGLE, 3), ['card', 'man 三']],
  ['two big jokers', () => AudioUtils.PlayCardEffect(MAN, CardType_DOUBLE, 17), ['card', 'man 对大王']],
  ['a tractor by its rank', () => AudioUtils.PlayCardEffect(MAN, CardType_LIAN_DUI, 5), []],
  ['a button', () => AudioUtils.playBtnClick(), ['button']],
  ['a button by its name here', () => AudioUtils.playMusic('click'), ['button']],
  ['a button by its name in other games', () => AudioUtils.playMusic('btn'), []],
])('%s', (_, play, expected) => {
  play();
  expect(listen()).toEqual(expected);
});
