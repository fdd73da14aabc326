/*
 * Lays out the small drawn marks of the game tables on a single board, so that they can be
 * compared side by side. The helpers turn a frame name, some words or an amount into node data at
 * a given spot, and the exported entry lists the results row by row. Nothing runs after staging:
 * the board is plain data, with no callback and no state.
 */
import { textButton } from '../../src/art';
import { cardPicture } from '../../src/art/cards/atlas';
import { textOn } from '../../src/art/colours';
import { digits } from '../../src/art/digits';
import { icon } from '../../src/art/icons';
import { arrow, lastDiscardMark } from '../../src/art/marks/arrows';
import { markAtlas } from '../../src/art/marks/atlas';
import { playBand } from '../../src/art/marks/bands';
import { speechBubble } from '../../src/art/marks/bubble';
import { farmerHat, landlordCrown } from '../../src/art/marks/hats';
import { medal } from '../../src/art/marks/medals';
import { emptySeat, seatState } from '../../src/art/marks/seats';
import { word } from '../../src/art/marks/words';
import { text } from '../../src/art/nodes';
import { readySeal, seal } from '../../src/art/parts/badges';
import { alarmClock } from '../../src/art/parts/clocks';
import { felt } from '../../src/art/scenery/felt';
import { cardSize } from '../../src/cards/widgets/hands/cardNodes';
import { DigitLabel, type NodeData, use } from '../../src/engine';
import { place, put, withNumber } from '../board';
import { staged } from '../staged';

/**
 * The `!` promises that the atlas knows the frame. A misspelled name is therefore not caught by
 * the type checker and fails when the entry is built.
 */
const mark = (frame: string, x: number, y: number) => put(markAtlas(frame)!, x, y);

/** The word of a claim, over the sun that appears behind it. */
const claim = (frame: string, x: number, y: number, scale = 1): NodeData => ({
  pos: place(x, y),
  scale,
  children: ['aniback', frame].map((frame) => ({ sprite: { picture: markAtlas(frame)! } })),
});

/**
 * All bubbles sit on one row and differ in width. With sound, the icon's centre lies 32 from the
 * left edge, which for a width of 108 is at 32 - 54 = -22, and the words move 17 to the right to
 * make room. Without it, the empty list adds no child and the words stay centred.
 */
const said = (words: string, x: number, width: number, hasSound = false): NodeData => ({
  ...put(speechBubble(), x, 322, [width, 54]),
  children: [
    ...(hasSound
      ? [{ pos: [32 - width / 2, 0] as const, sprite: { picture: icon('speaker-high-fill', '#196A59', 28) } }]
      : []),
    text(words, 22, textOn.paper, { pos: [hasSound ? 17 : 0, 0] }),
  ],
});

/**
 * The amount is set in pictures of digits instead of a font, so `text` may use just the characters
 * that the chosen set has. The sign is part of the string.
 */
const points = (set: 'gain' | 'loss', amount: string, x: number): NodeData => ({
  pos: place(x, 244),
  components: [use(DigitLabel, { digits: digits(set), text: amount })],
});

/** The felt of the card tables, under the lower half. */
const cardFelt: NodeData = {
  pos: [0, -272],
  size: [1600, 480],
  clip: true,
  children: [{ pos: [0, 272], sprite: { picture: felt('cards') } }],
};

/**
 * The felt comes first in the list so that the marks lie on top of it. Its box is moved down by
 * 272 and its picture up by the same amount, so the picture stays centred on the stage while the
 * clipping lets just the lower part show. Rows with even gaps compute x from the index: the claims
 * start at 92 and step by 154, giving 92, 246, 400, 554 and 708. Where the gaps differ, as for the
 * four marks beginning with `rehu`, x is looked up in a list.
 */
export default staged('marks', 'mahjong', [
  cardFelt,
  ...['chi', 'peng', 'gang', 'shao', 'tan'].map((frame, i) => claim(frame, 92 + i * 154, 96)),
  claim('hu', 896, 110, 1.05),
  claim('zimo', 1128, 110, 1.05),
  put(emptySeat('sit'), 28, 210),
  put(emptySeat('invite'), 136, 210),
  put(readySeal(), 256, 212),
  put(seatState('trustee'), 256, 260),
  put(seatState('offline'), 386, 210),
  put(seatState('watching'), 386, 260),
  ...[1, 2, 3, 4].map((rank, i) => put(medal(rank), 530 + i * 78, 216)),
  points('gain', '+1200', 956),
  points('loss', '-800', 1124),
  said('手气不错，再来一局', 42, 238),
  said('12″', 320, 108, true),
  put(seal('庄'), 461, 331),
  put(seal('房', 'blue'), 509, 331),
  put(lastDiscardMark(), 571, 334),
  put(arrow('down'), 610, 336),
  ...['rehu', 'rezimo', 'repao', 'cz'].map((frame, i) => mark(frame, [673, 764, 868, 972][i], 328)),
  ...['顺子', '连对', '飞机', '炸弹'].map((words, i) => put(playBand(words), 20 + i * 313, 412)),
  put(playBand('春天'), 20, 508),
  ...['叫分', '不叫', '不出', '加倍'].map((words, i) => put(word(words, 'call'), 352 + i * 118, 521)),
  put(landlordCrown(), 844, 520),
  put(farmerHat(), 922, 521),
  withNumber({ pos: place(1056, 552), sprite: { picture: alarmClock() } }, 'alarmClock', 12),
  withNumber({ pos: place(1146, 552), sprite: { picture: alarmClock() } }, 'alarmClockUrgent', 3),
  withNumber(
    { pos: place(1229, 548), size: cardSize(50), sprite: { picture: cardPicture(0) } },
    'cardsLeft',
    2,
  ),
  textButton('gold', '准备', { pos: place(113, 656), size: [170, 68] }),
  textButton('jade', '换桌', { pos: place(299, 656), size: [170, 68] }),
  textButton('gold', '取消托管', { pos: place(505, 656), size: [210, 68], icon: 'robot-fill' }),
  { pos: place(760, 652), scale: 0.8, sprite: { picture: word('失败', 'lost') } },
  { pos: place(1060, 652), scale: 0.86, sprite: { picture: word('对局结束', 'ended') } },
]);
