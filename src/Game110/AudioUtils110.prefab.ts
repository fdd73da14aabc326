/*
 * Describes the node that carries the sounds: the shared landlord music, and clips for this game
 * with its four bidding calls.
 */
import { landlordClips, landlordMusic } from '../cards/widgets/plays/landlordClips';
import { prefab, use } from '../engine';
import { AudioUtils } from './AudioUtils110';
import { KIND_ID } from './logic/GameMessage110';

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils, {
      bg_music: landlordMusic,
      clips: landlordClips(KIND_ID, ['叫地主', '不叫', '抢地主', '不抢']),
    }),
  ],
});
