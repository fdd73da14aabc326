import { US_READY } from '../../base/GlobalDef';
import { GS_FREE } from '../../base/GlobalFrame';
import { Button, stage } from '../../engine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** How far from the table's middle the two buttons stand. */
interface Row {
  changeTable: number;
  ready: number;
}

const middleOf = ({ changeTable, ready }: Row) => (changeTable + ready) / 2;

/** Seconds in which a second tap belongs to the first one. */
const DOUBLE_TAP = 0.5;

/** Between two hands: who still has to get ready, in what time, and who goes to another table. */
export class GettingReady implements Concern {
  /** As the layout has them, and at the moment. */
  private readonly home: Row = { changeTable: 0, ready: 0 };
  private places = this.home;
  private pressedAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly table: Table) {}

  readonly obeys = {
    准备: this.getReady,
    ready: this.getReady,
    换桌: this.changeTable,
    change: this.changeTable,
  };

  /** Where nobody may change the table there is one button in place of two. */
  load() {
    const { table } = this;
    for (const name of ['changeTable', 'ready'] as const) this.home[name] = table.nodeOf(name)?.x ?? 0;
    if (table.isFriendTable || table.isNoCheatRoom) this.home.ready = middleOf(this.home);
    // Whether anybody may leave follows with the server's first word.
    table.show('changeTable', false);
    this.stand();
  }

  /** Somewhere else for a while, or at home again. */
  stand(places = this.home) {
    this.places = places;
    this.lineUp();
  }

  /** Behind the bill of a friend table nobody waits for anybody. */
  refresh() {
    const { table } = this;
    const own = table.get_self_user_data();
    const isFree = table.get_game_status() === GS_FREE;
    const isAsked = own !== null && own.cbUserStatus < US_READY;
    const isWaiting = own?.cbUserStatus === US_READY && isFree && !table.isNoCheatRoom;
    const rests = isWaiting && table.traits.readyRests === true;
    table.show('ready', (isAsked || rests) && !table.data.m_bDiss);
    const button = table.nodeOf('ready')?.getComponent(Button);
    if (button) button.interactable = !rests;
    table.show('changeTable', table.mayChangeTable && isFree);
    this.lineUp();
  }

  /** Some servers say which of the two buttons there are: of those that make sense, no others. */
  offer(isReadyOffered: boolean, isChangeOffered: boolean) {
    this.refresh();
    if (!isReadyOffered) this.table.show('ready', false);
    if (!isChangeOffered) this.table.show('changeTable', false);
    this.lineUp();
  }

  /** Where the ready button comes back at rest, the one beside it stays under the finger. */
  clear() {
    this.table.show('ready', false);
    if (!this.table.traits.readyRests) this.lineUp();
  }

  /** Whether the table waits for the player to get ready. Right after a hand their status still says that they play. */
  get isAwaited() {
    const { table } = this;
    const own = table.get_self_user_data();
    const isBetweenHands = table.get_game_status() === GS_FREE && !table.isWatching;
    return isBetweenHands && own !== null && own.cbUserStatus !== US_READY;
  }

  /** Whether the player loses the seat when the time is over. Friends wait for each other. */
  get isTimed() {
    return this.isAwaited && !this.table.isFriendTable;
  }

  /** Seconds left for getting ready, as the player's clock counts them; 0 while none runs. */
  get secondsLeft() {
    return this.isAwaited ? Math.max(0, this.table.ownClock?._int_timer ?? 0) : 0;
  }

  /** Gives the seat up when the time is over; the lobby tells why. */
  timeUp(reason = '长时间未准备，您被系统自动离开，请重新进入') {
    if (!this.isAwaited) return;
    this.table.leave_game();
    this.table.on_game_close(reason);
  }

  /** The left end of the row of buttons, also while a result hides them. */
  get edge() {
    const { places, table } = this;
    const names = table.mayChangeTable ? (['changeTable', 'ready'] as const) : (['ready'] as const);
    return Math.min(...names.map((name) => places[name] - (table.nodeOf(name)?.width ?? 0) / 2));
  }

  /** Who is ready may still go elsewhere: the button for it takes the middle then. */
  private lineUp() {
    const [change, ready] = [this.table.nodeOf('changeTable'), this.table.nodeOf('ready')];
    const { places } = this;
    if (ready) ready.x = places.ready;
    if (change) change.x = ready?.active ? places.changeTable : middleOf(places);
  }

  private getReady() {
    if (this.table.get_game_status() !== GS_FREE) return;
    this.pressedAt = stage.time;
    this.table.Clear();
    if (this.table.isNoCheatRoom) this.table.sit_and_ready();
    else this.table.send_ready_data();
  }

  /** Whoever taps twice to get ready finds this button below the finger, and wants to stay. */
  private changeTable() {
    if (this.table.get_game_status() !== GS_FREE || stage.time - this.pressedAt < DOUBLE_TAP) return;
    this.table.Clear();
    this.table.re_sit_down();
    this.table.playBgMusic();
  }
}
