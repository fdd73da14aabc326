import { US_OFFLINE, US_PLAY, US_SIT } from '../../base/GlobalDef';
import { GS_FREE, GS_PLAYING } from '../../base/GlobalFrame';
import type { Concern } from '../Concern';
import type { Table } from '../Table';
import type { Trustee } from './Trustee';
import type { WaysOut } from './WaysOut';

/** Seconds in which the result follows when the room has told that nobody plays any more. */
const RESULT_FOLLOWS = 1;

/**
 * The life of a hand: it begins, maybe without the player, gets its result, ends, and lies on the table until the
 * player gets ready for the next one.
 */
export class Hand implements Concern {
  /** Whether the last hand that began was dealt to the player. The room may tell later that they play. */
  private isDealt = false;
  /** Whether the room has told that the player plays this hand. */
  private isPlayed = false;
  /** Whether the result has come, or its first part. The hand ends after a look at it. */
  hasResult = false;
  /** Whether the last hand still lies on the table, because the player has not got ready for the next one. */
  isLeft = false;

  constructor(
    private readonly table: Table,
    private readonly trustee: Trustee,
    private readonly waysOut: WaysOut,
  ) {}

  /** Whether a hand is being played. */
  get isOn() {
    return this.table.get_game_status() !== GS_FREE;
  }

  /** Whether the hand that is being played was dealt to the player, who else may sit down meanwhile. */
  get isOwn() {
    return this.isDealt && this.isOn;
  }

  /**
   * Begins a hand. Where the server may announce a hand before it begins, players have cleared the table by getting
   * ready. Only those who watch clear it here, and players for whom the server has not waited.
   */
  begin(status = GS_PLAYING, isToClear = true) {
    if (isToClear || this.isLeft) this.table.Clear();
    this.isDealt = true;
    this.isPlayed = this.hasResult = false;
    this.table.set_game_status(status);
    this.table.UpdateUser();
    this.table.UpdateButton();
    this.waysOut.reconsider();
  }

  /** Notes that the result has come, which ends play by the server. */
  settle() {
    this.hasResult = true;
    this.trustee.end();
  }

  /** Ends a hand. A friend table that is over gets no other. */
  end() {
    this.isLeft = !this.table.data.m_bDiss;
    this.table.set_game_status(GS_FREE);
    this.trustee.end();
    this.waysOut.reconsider();
  }

  /** Ends a friend table. The bill follows, and nothing after it. */
  endTable() {
    this.table.data.m_bDiss = true;
    this.table.m_pDissRoomLayer.node.active = false;
    this.end();
  }

  clear() {
    this.isDealt = this.isPlayed = this.hasResult = this.isLeft = false;
  }

  /** After a lost line the room tells anew who plays. */
  forgetTurn() {
    this.isPlayed = false;
  }

  /** Watches for a hand that the room annuls: then nobody plays any more, and no result comes. */
  refresh() {
    const status = this.table.get_self_user_data()?.cbUserStatus;
    this.isPlayed ||= this.isOn && (status === US_PLAY || status === US_OFFLINE);
    const isStopped = status === US_SIT && !this.othersPlay;
    const isAnnulled = this.isPlayed && isStopped && !this.hasResult && this.table.hasHand;
    if (isAnnulled) this.table.scheduleOnce(this.giveUp, RESULT_FOLLOWS);
    else this.table.unschedule(this.giveUp);
  }

  /** Whether the hand goes on without the player, who may have won already. */
  private get othersPlay() {
    return this.table.seatedUsers().some(({ cbUserStatus }) => cbUserStatus === US_PLAY);
  }

  private readonly giveUp = () => {
    if (this.table.mayPlayNow) this.table.endHand();
  };
}
