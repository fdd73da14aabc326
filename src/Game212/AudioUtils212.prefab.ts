/*
 * Sets up the node that plays this game's sounds, with the table music and the clips for KIND_ID.
 */
import { prefab, use } from '../engine';
import { tableClips, tableMusic } from '../mahjong/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtils212';
import { KIND_ID } from './common/GameMessage212';

export const audioNode = prefab({
  name: 'AudioNode212',
  components: [use(AudioUtils, { bg_music: tableMusic, clips: tableClips(KIND_ID, { namesNumbers: true }) })],
});
