import { tableAudio } from '../table/widgets/tableAudio';

export class AudioUtils314 extends tableAudio('Canvas/AudioNode', {
  btn: 'btnClick',
  drop: 'drop',
  rotate: 'rotate_5s',
}) {
  static override id = 'AudioUtils314';
}
