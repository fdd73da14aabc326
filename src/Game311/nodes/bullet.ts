/*
 * Describes the bullet prefab, inactive at first, whose component receives two sprites without
 * pictures: the shot, anchored off its middle, and the net.
 */
import { node, prefab, use } from '../../engine';
import { Bullet } from '../Bullet';
import { UIZOrder } from '../common/GameDefine311';

export const bulletNode = prefab({
  name: 'bullet',
  z: UIZOrder.BULLET_Z_ORDER,
  active: false,
  components: [use(Bullet, { fire: node('fire'), net: node('net') })],
  children: [
    { name: 'fire', size: [32, 62], anchor: [0.5, 0.76], sprite: {} },
    { name: 'net', size: [160, 160], sprite: {} },
  ],
});
