import { prefab, use } from '../engine';
import { tableClips, tableMusic } from '../mahjong/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtils';
import { KIND_ID } from './common/GameMessage';

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils, {
      bg_music: tableMusic,
      clips: tableClips(KIND_ID, {
        more: {
          shao: ['勺'],
          // By number: the one of bamboo, all seven honours, the winds, the dragons, any other
          // set, any other tile.
          Tan: ['摊幺鸡', '七星', '四风', '三元', '摊牌', '摊'],
        },
      }),
    }),
  ],
});
