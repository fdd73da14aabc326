import { digits } from '../../../art/digits';
import { alarmClock } from '../../../art/parts/clocks';
import { Component, DigitLabel, type NodeData, part, use } from '../../../engine';
import { tableAbove } from '../../tableAbove';
import { lastSeconds } from './Countdown';

/** Shows the seconds left for getting ready on a result, which covers the table's own clock. */
class ReadyClock extends Component {
  static override id = 'ReadyClock';
  number!: DigitLabel;

  override update() {
    const seconds = tableAbove(this)?.gettingReady.secondsLeft ?? 0;
    this.node.visible = seconds > 0;
    if (this.number.text === String(seconds)) return;
    this.number.digits = digits(seconds <= lastSeconds ? 'alarmClockUrgent' : 'alarmClock');
    this.number.text = seconds;
  }
}

/** A clock on the right of a button with the given width. */
export const readyClock = (width: number): NodeData => ({
  name: 'clock',
  pos: [width / 2 + 54, 2],
  sprite: { picture: alarmClock() },
  components: [use(ReadyClock, { number: part(DigitLabel, 'number') })],
  children: [
    { name: 'number', pos: [0, -1], components: [use(DigitLabel, { digits: digits('alarmClock') })] },
  ],
});
