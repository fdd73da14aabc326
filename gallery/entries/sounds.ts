/*
 * Builds a board of buttons that play the game's effects, props, spoken calls and music. Lists of
 * names become rows of clips, rows become placed buttons, and a button carries a player component
 * that its click calls. Gold buttons loop until pressed again; the others play once.
 */
import { text, textButton, titledPanel } from '../../src/art';
import { textOn } from '../../src/art/colours';
import { type EffectName, effect, music } from '../../src/art/sounds';
import { effects } from '../../src/art/sounds/effects';
import { props } from '../../src/base/facts/props';
import {
  type AudioClip,
  Component,
  type NodeData,
  soundClip,
  sounds,
  spokenClip,
  to,
  use,
} from '../../src/engine';
import '../../src/table/props/GameAnimationLayer.prefab';
import type { Entry } from '../entries';

/** Plays its clip when pressed; a loop stops when pressed again. */
class Player extends Component {
  static override id = 'gallery/Player';
  clip!: AudioClip;
  isLoop = false;
  /**
   * The id of the running loop, or 0 for none. A clip that plays once is not recorded, so a second
   * press starts it again.
   */
  private playing = 0;

  OnPress() {
    // Read before `stop`, which sets the id to 0. With a loop of id 7, a press stops it and
    // returns; the next press finds 0 and starts anew.
    const wasPlaying = this.playing !== 0;
    this.stop();
    if (wasPlaying) return;
    const id = this.clip.play(1, this.isLoop);
    if (this.isLoop) this.playing = id;
  }

  /**
   * Without this a loop would play on after its button is gone.
   */
  override onDestroy() {
    this.stop();
  }

  private stop() {
    sounds.stop(this.playing);
    this.playing = 0;
  }
}

interface Row {
  title: string;
  kind: 'paper' | 'jade' | 'gold';
  clips: [words: string, clip: AudioClip][];
}

/**
 * `N` keeps the exact names, so `clipOf` can demand an `EffectName` instead of any string.
 */
const row = <N extends string>(
  title: string,
  kind: Row['kind'],
  names: readonly N[],
  clipOf: (name: N) => AudioClip,
): Row => ({ title, kind, clips: names.map((name) => [name, clipOf(name)]) });

const columns = 8;
const names = Object.keys(effects) as EffectName[];
/**
 * The index at which each row of effects starts: 20 effects would give 0, 8 and 16.
 */
const starts = names.map((_, i) => i).filter((i) => i % columns === 0);
const calls = ['碰', '杠', '吃', '勺', '胡了', '自摸', '红中'];

/**
 * Effects are cut into rows of eight, with the title on the first one; the other lists stay in one
 * row each.
 */
const rows: Row[] = [
  ...starts.map((start) =>
    row(start ? '' : '效果', 'paper', names.slice(start, start + columns), (name) => soundClip(effect(name))),
  ),
  row(
    '道具',
    'paper',
    props.map(({ name }) => name),
    (name) => {
      const { clip } = props.find((prop) => prop.name === name)!;
      return soundClip(`textures/lobby/friend/Prop/${clip}`);
    },
  ),
  row('女声', 'jade', calls, (call) => spokenClip(call, 'woman')),
  row('男声', 'jade', calls, (call) => spokenClip(call, 'man')),
  row('音乐', 'gold', ['waiting', 'playing'], (name) => soundClip(music(name))),
];

const buttons = rows.flatMap(({ title, kind, clips }, row): NodeData[] => {
  // Rows are 74 apart for buttons 62 high, so row 2 stands at 66. Columns are 133 apart for a
  // width of 126.
  const y = 214 - row * 74;
  return [
    text(title, 26, textOn.paper, { pos: [-534, y], style: { bold: true } }),
    ...clips.map(([words, clip], column) =>
      textButton(kind, words, {
        name: words,
        pos: [-426 + column * 133, y],
        size: [126, 62],
        fontSize: 20,
        click: to(Player, 'OnPress'),
        components: [use(Player, { clip, isLoop: kind === 'gold' })],
      }),
    ),
  ];
});

const entry: Entry = {
  name: 'sounds',
  create: () => ({
    name: 'Canvas',
    size: [1280, 720],
    children: [titledPanel('声音', { name: 'panel', size: [1200, 600], ground: 'plain', children: buttons })],
  }),
};
export default entry;
