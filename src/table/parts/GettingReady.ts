import { US_READY } from '../../base/GlobalDef';
import { Button, stage } from '../../engine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';
import { ANSWER_HEARD } from './Question';

/** Distances of the two buttons from the table's middle. */
interface Row {
  changeTable: number;
  ready: number;
}

const middleOf = ({ changeTable, ready }: Row) => (changeTable + ready) / 2;

/** Seconds in which a second tap counts as part of the first. */
const DOUBLE_TAP = 0.5;

/** The time between two hands: the ready button, its time limit, and the button for another table. */
export class GettingReady implements Concern {
  /** Places in the layout, and the current ones. */
  private readonly home: Row = { changeTable: 0, ready: 0 };
  private places = this.home;
  private pressedAt = Number.NEGATIVE_INFINITY;
  /** Whether the player has got ready and the server has not answered yet. Others may get ready meanwhile. */
  private isSent = false;

  constructor(private readonly table: Table) {}

  readonly obeys = {
    准备: this.getReady,
    ready: this.getReady,
    换桌: this.changeTable,
    change: this.changeTable,
  };

  /** Reads the places of the buttons. If the table can't be changed, the ready button takes the middle. */
  load() {
    const { table } = this;
    for (const name of ['changeTable', 'ready'] as const) this.home[name] = table.nodeOf(name)?.x ?? 0;
    if (table.isFriendTable || table.isNoCheatRoom) this.home.ready = 0;
    // Hidden until the server's first message tells whether the player may change the table.
    table.show('changeTable', false);
    table.show('ready', false);
    this.stand();
  }

  /** Asks who sits down. Who comes back to a running hand waits for the state of the table. */
  enter() {
    this.table.show('ready', this.isAsked);
  }

  /** Moves the buttons to other places, or back to those of the layout. */
  stand(places = this.home) {
    this.places = places;
    this.lineUp();
  }

  /** Shows the buttons. After the bill of a friend table there is no ready button. */
  refresh() {
    const { table } = this;
    const own = table.get_self_user_data();
    const isWaiting = own?.cbUserStatus === US_READY && !table.hand.isOn && !table.isNoCheatRoom;
    const rests = isWaiting && table.traits.readyRests === true;
    table.show('ready', ((this.isAsked && !this.isSent) || rests) && !table.data.m_bDiss);
    const button = table.nodeOf('ready')?.getComponent(Button);
    if (button) button.interactable = !rests;
    table.show('changeTable', table.mayChangeTable && !table.hand.isOn);
    this.lineUp();
  }

  /**
   * Shows only those of the usual buttons that the server offers. It may offer to get ready while the player's
   * status is still "playing".
   */
  offer(isReadyOffered: boolean, isChangeOffered: boolean) {
    this.refresh();
    if (!isReadyOffered) this.table.show('ready', false);
    else if (this.isAwaited && !this.isSent) this.table.show('ready', true);
    if (!isChangeOffered) this.table.show('changeTable', false);
    this.lineUp();
  }

  /**
   * Hides the ready button for a new hand. If it will come back disabled, the other button keeps its place.
   */
  clear() {
    this.isSent = false;
    this.table.show('ready', false);
    if (!this.table.traits.readyRests) this.lineUp();
  }

  /** Whether the server can be asked for the next hand, or for another table. */
  get isOpen() {
    return !this.table.hand.isOn && !this.table.isLineLost;
  }

  /** Whether the player has to get ready for the next hand, now or when the present one is over. */
  get isExpected() {
    const { table } = this;
    const own = table.get_self_user_data();
    return own !== null && own.cbUserStatus !== US_READY && !table.isWatching && !table.data.m_bDiss;
  }

  /**
   * Whether the table waits for the player to get ready. Right after a hand the player's status is still
   * "playing".
   */
  get isAwaited() {
    return this.isExpected && (this.isAsked || !this.table.hand.isOn);
  }

  /** Whether the player sits there without being ready, maybe while others play. */
  private get isAsked() {
    const own = this.table.get_self_user_data();
    return own !== null && own.cbUserStatus < US_READY && !this.table.hand.isOwn;
  }

  /** Whether the player loses the seat when the time is over. At friend tables there is no limit. */
  get isTimed() {
    return this.isAwaited && !this.table.isFriendTable;
  }

  /** Seconds left for getting ready, from the player's clock; 0 if there is no limit. */
  get secondsLeft() {
    return this.isAwaited ? Math.max(0, this.table.ownClock?._int_timer ?? 0) : 0;
  }

  /** Gives the seat up when the time is over, but not among friends. The lobby shows the reason. */
  timeUp(reason = '长时间未准备，您被系统自动离开，请重新进入') {
    if (!this.isAwaited) return;
    if (!this.table.isFriendTable) this.table.leave_game();
    this.table.on_game_close(reason);
  }

  /** The left end of the row of buttons, also while a result hides them. */
  get edge() {
    const { places, table } = this;
    const names = table.mayChangeTable ? (['changeTable', 'ready'] as const) : (['ready'] as const);
    return Math.min(...names.map((name) => places[name] - (table.nodeOf(name)?.width ?? 0) / 2));
  }

  /** Puts the buttons in place. Without the ready button, the other one takes the table's middle, if that is free. */
  private lineUp() {
    const [change, ready] = [this.table.nodeOf('changeTable'), this.table.nodeOf('ready')];
    const { places } = this;
    if (ready) ready.x = places.ready;
    const alone = places === this.home ? 0 : middleOf(places);
    if (change) change.x = ready?.active ? places.changeTable : alone;
  }

  /** Clears the table and asks for the next hand, in which an onlooker has no part. */
  private getReady() {
    // Who sat down while others play leaves their hand on the table.
    if (this.isOpen) this.table.Clear();
    else if (this.table.isLineLost || !this.isAsked) return;
    if (this.table.isOnlooker) return;
    this.pressedAt = stage.time;
    // Where the server assigns the seats, it may have to look for other players first.
    if (this.table.isNoCheatRoom) {
      this.table.sit_and_ready();
      // It may have taken the seat after the last hand. Then it now searches for another one.
      return this.table.UpdateUser();
    }
    this.isSent = true;
    this.table.scheduleOnce(this.answered, ANSWER_HEARD);
    this.table.send_ready_data();
  }

  /** Called when the server has told about the player, or won't any more. Who is not ready then is asked again. */
  readonly answered = () => {
    this.table.unschedule(this.answered);
    if (!this.isSent) return;
    this.isSent = false;
    this.table.UpdateButton();
  };

  /**
   * Changes the table, unless this is the second tap of a double tap, also on the ready button, which was at
   * this place.
   */
  private changeTable() {
    if (!this.isOpen || stage.time - this.pressedAt < DOUBLE_TAP) return;
    this.pressedAt = stage.time;
    this.table.Clear();
    this.table.re_sit_down();
    this.table.sounds.stopBgMusic();
    this.table.playBgMusic();
  }
}
