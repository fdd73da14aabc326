import { afterEach, beforeEach } from 'vitest';
import { g_the_global_data } from '../../../base/class_global_data';
import { heard, type NodeData } from '../../../engine';
import { testStage } from '../../../engine/testing';

/** For tests: records the sounds of a table as words, such as "card" or "man 七". */
export function listenTo(audioNode: NodeData, audio: { init(): void; freeAudios(): void }) {
  const list: string[] = [];
  const noteSound = (path: string) => list.push(path.replace(/^sound\/\w+\//, ''));
  const noteSpeech = (text: string, who: string) => list.push(`${who} ${text}`);

  beforeEach(() => {
    testStage().show({ name: 'Canvas', children: [audioNode] });
    Object.assign(g_the_global_data, { _float_effects_volume: 1, _float_music_volume: 0.5 });
    audio.init();
    list.length = 0;
    heard.on('sound', noteSound);
    heard.on('speech', noteSpeech);
  });
  afterEach(() => {
    audio.freeAudios();
    heard.off('sound', noteSound);
    heard.off('speech', noteSpeech);
  });
  /** Returns the recorded sounds and empties the list. */
  return () => list.splice(0);
}
