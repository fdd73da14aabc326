/*
 * Gives the machine's scripts short names, such as 'rotate', for their sounds.
 */
import { tableAudio } from '../table/widgets/sounds/tableAudio';

export class AudioUtils314 extends tableAudio('Canvas/AudioNode', {
  btn: 'btnClick',
  drop: 'drop',
  rotate: 'rotate_5s',
}) {
  static override id = 'AudioUtils314';
}
