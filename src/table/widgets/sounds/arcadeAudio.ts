import { addSounds, music } from '../../../art/sounds';
import {
  type AudioClip,
  type Component,
  type ComponentClass,
  prefab,
  type Sound,
  soundClip,
  use,
} from '../../../engine';
import type { Clips } from './tableAudio';

interface Audio<Slot extends string> extends Component {
  clips: Clips<Slot>;
  bg_music: readonly AudioClip[];
}

const tune = soundClip(music('playing'));

/**
 * The audio node of a game without separate hands, which has a single piece of music. The game's own sounds
 * are in a folder of their own, and are loaded when the first one is needed.
 */
export function arcadeAudio<Slot extends string, Name extends string>(
  type: ComponentClass<Audio<Slot>>,
  folder: string,
  recipes: () => Promise<Record<Name, Sound>>,
  clips: (own: (name: Name) => AudioClip) => Clips<Slot>,
) {
  addSounds(folder, recipes);
  const own = (name: Name) => soundClip(`${folder}/${name}`);
  return prefab({
    name: 'AudioNode',
    components: [use(type, { bg_music: [tune, tune], clips: clips(own) })],
  });
}
