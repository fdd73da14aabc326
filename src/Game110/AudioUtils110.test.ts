/*
 * Checks which sounds a call starts, and in which order. Each row holds a name, a call and the
 * expected list, which is compared with what the listener has recorded. In these rows a third
 * argument of 1 gives the man's voice, 0 the woman's.
 */
import { expect, test } from 'vitest';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtils110';
import { audioNode } from './AudioUtils110.prefab';
import { Audio_Type, CARD_TYPE, Opt_Type } from './logic/GameDefine110';

const { Audio_Card, Audio_Warn, Opt_Card } = Audio_Type;
const listen = listenTo(audioNode, AudioUtils);

test.each<[string, () => void, string[]]>([
  [
    'three with a pair',
    () => AudioUtils.playEffect(Audio_Card, CARD_TYPE.CT_THREE_TAKE_TWO, 1, 5),
    ['card', 'man 三带二'],
  ],
  ['a grab', () => AudioUtils.playEffect(Opt_Card, Opt_Type.Opt_Qiang, 0, 0), ['click', 'woman 抢地主']],
  ['the last two cards', () => AudioUtils.playEffect(Audio_Warn, 2, 1, 0), ['click', 'man 我只剩两张牌了']],
  ['one of the last seconds', () => AudioUtils.playSecond(), ['second']],
])('%s', (_, play, expected) => {
  play();
  expect(listen()).toEqual(expected);
});
