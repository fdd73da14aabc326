/*
 * Turns the state of the deal into messages for the clients, built anew from the seats at each
 * call, so that nothing here can fall out of step with the deal. The full list describes the table
 * to one viewer, while the functions in question each look at one asked chair and give a message
 * or undefined.
 */
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game205/common/GameMessage';
import { MAX_JIAO_CNT } from '../../../src/mahjong/tableRecords';
import { Facts, type Question } from '../mahjong/Facts';
import { readyDiscards } from '../mahjong/hints';
import type { GameMessage, Viewer } from '../TableGame';
import type { Deal205 } from './Deal205';

export class Facts205 extends Facts<Deal205> {
  /** Tells the player in question that a single tile laid out can be claimed, and not the last discard. */
  private readonly laidOutTile = ({ viewer, chair, isOpen }: Question): GameMessage | undefined => {
    const { offer } = this.deal;
    // Having no offer ends here too, since undefined differs from 'layOut', so the offer is
    // certain to exist below.
    if (viewer.chair !== chair || !isOpen || offer?.origin !== 'layOut') return undefined;
    return [ids.ASS_WAIT_TAN_MAH, fill(ids.CMD_S_WaitTanMah, { bMah: offer.tile, nChair: offer.from })];
  };

  /**
   * Field initialisers run from top to bottom, so laidOutTile has to be declared above this list.
   */
  readonly question = [this.clock, this.laidOutTile, this.power, this.readyHints];

  all(viewer: Viewer): GameMessage[] {
    const { seats } = this.deal;
    return [
      this.players(),
      this.banker(),
      this.basePoint(),
      this.wall(),
      ...this.hands(viewer),
      this.trustees(),
      ...seats.flatMap((_, chair) => [this.melds(chair), this.laidOut(chair)]),
      ...this.allDiscards(),
      this.marks(),
      this.wins(),
      ...this.openTile(),
    ];
  }

  players(): GameMessage {
    return placesFor(this.deal.seats.length);
  }

  laidOut(nChair: number): GameMessage {
    const bMah = this.deal.seats[nChair].laidOut;
    return [ids.ASS_TAN_MAH, fill(ids.CMD_TanMah, { nChair, nCount: bMah.length, bMah })];
  }

  marks(): GameMessage {
    const dwUserStatus = this.deal.seats.map(({ status }) => status);
    return [ids.ASS_USER_STATUS, fill(ids.CMD_S_UserStatus, { dwUserStatus })];
  }

  /**
   * Gives the real tiles without looking at a viewer, so it must not go to opponents during play.
   */
  replayHand(nChair: number): GameMessage {
    const { hand } = this.deal.seats[nChair];
    return [ids.ASS_MING_MAH2, fill(ids.CMD_S_MingMah2, { bMah: hand, nCount: hand.length, nChair })];
  }

  protected hints(chair: number): GameMessage {
    const hints = new ids.CMD_S_JiaoInfo2();
    const discards = readyDiscards(this.deal, chair);
    hints.nJiao = discards.length;
    for (const [i, { tile, waits }] of discards.entries()) {
      // Waits beyond MAX_JIAO_CNT are dropped, and nTingCount counts the shown ones, so it matches
      // the entries filled below.
      const shown = waits.slice(0, MAX_JIAO_CNT);
      hints.bMah[i] = tile;
      hints.nTingCount[i] = shown.length;
      // Place j in tingmah and place j in leftcnt belong to the same wait.
      for (const [j, wanted] of shown.entries()) {
        hints.sJiaoInfo2[i].tingmah[j] = wanted.tile;
        hints.sJiaoInfo2[i].leftcnt[j] = wanted.unseen;
      }
    }
    return [ids.ASS_JIAO_INFO2, hints];
  }
}

/**
 * Needs only the number of players, not a deal: 3 gives [1, 1, 1].
 */
export const placesFor = (players: number): GameMessage => [
  ids.ASS_PLAYTING_USER,
  fill(ids.CMD_S_PlayingUser, { bPlaying: Array(players).fill(1) }),
];
