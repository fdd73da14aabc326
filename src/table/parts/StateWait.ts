import type { Table } from '../Table';

/** Seconds until a state that does not come is missed. The table may have ended while the scene was loading. */
const PATIENCE = 10;

/**
 * Waits for the state of the table, which the server sends when the scene has come, or come back. Then it decides
 * whether what the table shows still holds: a server may tell only what it can't be sure of.
 */
export class StateWait {
  /** Whether the table still shows the state from before an interruption. */
  isOutdated = false;
  /** `situation` and the number of hands when the connection was lost. */
  private left = '';
  private handsLeft = 0;
  /** The own hand, as the server last told it; empty before the deal. */
  private hand: readonly number[] = [];
  /** What a table that looks like the old one has told since its state came, until it tells the own hand. */
  private told?: (() => void)[];

  constructor(
    private readonly table: Table,
    private readonly missed: () => void,
  ) {}

  begin(isOutdated: boolean) {
    this.isOutdated = isOutdated;
    if (!this.table.isReplay) this.table.scheduleOnce(this.missed, PATIENCE);
  }

  /** Called when the line is lost, and with it the state. */
  lose() {
    this.table.unschedule(this.missed);
    if (!this.isOutdated) [this.left, this.handsLeft] = [this.situation, this.table.handsPlayed];
  }

  /** Called when the seat is gone. The next one is at another table, even if that has the same number. */
  loseSeat() {
    this.left = '';
  }

  /** Called when the state comes. Clears the table if it shows another hand. Returns whether it does not. */
  end() {
    const { isOutdated, table } = this;
    table.unschedule(this.missed);
    this.isOutdated = false;
    if (!isOutdated) return true;
    const isSameNumber = table.traits.neverEnds || this.handsLeft === table.handsPlayed;
    // Some servers tell the number of hands only on entering: then the own hand decides.
    const isSame =
      this.left === this.situation && (isSameNumber || (table.hand.isOn && this.hand.length > 0));
    if (!isSame) this.clearTable();
    else if (table.traits.stateHasHand && table.hand.isOn) table.Clear();
    else if (this.hand.length > 0) this.told = [];
    return isSame;
  }

  /** Called after each message of the game. */
  note(sub: number, view: DataView, size: number) {
    this.told?.push(this.table.keep(sub, view, size));
  }

  /**
   * Called with the own hand that the server tells. If most of it was there before the interruption, it is the same
   * one, maybe with some tiles drawn since. Otherwise a new hand has begun, and only what has been told for it holds.
   */
  compare(hand: readonly number[]) {
    const { told } = this;
    this.told = undefined;
    if (told && !this.isMostlyKnown(hand)) {
      this.clearTable();
      for (const tell of told) tell();
    }
    this.hand = [...hand];
  }

  private isMostlyKnown(hand: readonly number[]) {
    const old = [...this.hand];
    const known = hand.filter((card) => old.includes(card) && old.splice(old.indexOf(card), 1));
    return known.length >= (hand.length * 2) / 3;
  }

  /** Clears the table of another hand, in which the server may have played for others. */
  private clearTable() {
    this.table.data.m_bTuoGuan?.fill(false);
    this.table.clearOutdated();
  }

  /** Called when the table is cleared. */
  forget() {
    this.hand = [];
    this.told = undefined;
  }

  /**
   * What stays the same as long as the hand does: the people, and whether they play. In games that never end it is the
   * own place, because people come and go there.
   */
  private get situation() {
    const { table } = this;
    const own = table.get_self_user_data();
    if (table.traits.neverEnds) return `${own?.wTableID} ${own?.wChairID}`;
    const people = table.seatedUsers().map(({ dwUserID }) => dwUserID);
    return `${people} ${table.hand.isOn}`;
  }
}
