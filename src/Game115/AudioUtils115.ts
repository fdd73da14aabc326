import { tableAudio } from '../table/widgets/sounds/tableAudio';

/** Slots of the effects, by the names that the table uses. */
const effects = {
  btn: 'btn',
  timer: 'timer',
  click: 'click',
  alert: 'alert',
  enter: 'enter',
  chupai: 'chupai',
  yapai: 'yapai',
  guopai: 'guopai',
  win: 'win',
  lose: 'lose',
  hitcard: 'hitcard',
} as const;

export class AudioUtils extends tableAudio<keyof typeof effects>('Canvas/AudioNode', effects) {
  static override id = 'AudioUtils115';
}
