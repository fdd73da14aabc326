/*
 * Describes the node that plays the game's sounds: the shared landlord music and clips, with this
 * game's calls for bidding and doubling.
 */
import { landlordClips, landlordMusic } from '../cards/widgets/plays/landlordClips';
import { prefab, use } from '../engine';
import { AudioUtils } from './AudioUtilsSRDDZ';
import { KIND_ID } from './common/GameMessageSRDDZ';

export const audioNode = prefab({
  name: '游戏音效',
  components: [
    use(AudioUtils, {
      bg_music: landlordMusic,
      clips: landlordClips(KIND_ID, ['一分', '两分', '三分', '不叫', '加倍', '不加倍']),
    }),
  ],
});
