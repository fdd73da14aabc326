import { addSounds } from '../../art/sounds';
import { AnimationPlayer, type NodeData, prefab, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { GameAnimationLayer } from './GameAnimationLayer';
import { propClips } from './propClips';

addSounds('textures/lobby/friend/Prop', async () => (await import('./propSounds')).recipes);

/** A flying thing, around the middle of a player's picture. */
const flight: NodeData = {
  components: [use(AnimationPlayer, { clips: propClips })],
  children: [
    { name: 'bits', size: [236, 236], sprite: {} },
    { name: 'thing', pos: [0, 8], children: [{ name: 'picture', size: [96, 96], sprite: {} }] },
  ],
};

/** The layer for things that fly over a table. */
export const gameAnimationLayer = prefab({
  name: 'GameAnimationLayer',
  z: Z_ORDER.table,
  components: [use(GameAnimationLayer, { m_pPrefabGameAimation: flight })],
});
