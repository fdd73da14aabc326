import { capsuleMachine } from '../../Public/roomList';
import type { Feature } from './Feature';

/** The capsule machine, which is a game of its own. */
export const capsules: Feature = {
  entry: { name: 'ButtonND', caption: '扭蛋机', words: '扭蛋', icon: 'planet-fill' },
  isThere: () => capsuleMachine() !== undefined,
  obeys: { 扭蛋机: (lobby) => lobby.OnClickEventGashapon() },
};
