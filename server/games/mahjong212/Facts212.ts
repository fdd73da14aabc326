/*
 * Turns the state of a hand into messages for the clients, each an id with a filled record. The
 * deal is read anew on each call, so a message shows the state at that moment, and a viewer who
 * enters gets the whole table from one list.
 */
import { fill } from '../../../src/base/record';
import { INVALID_MAH, MAH_MA_COUNT } from '../../../src/Game212/common/GameData212';
import * as ids from '../../../src/Game212/common/GameMessage212';
import { Facts } from '../mahjong/Facts';
import { readyDiscards } from '../mahjong/hints';
import type { GameMessage, Viewer } from '../TableGame';
import type { Deal212 } from './Deal212';
import { isHorseOfWinner } from './horses';

export class Facts212 extends Facts<Deal212> {
  readonly question = [this.power, this.readyHints, this.clock];

  all(viewer: Viewer): GameMessage[] {
    const { seats, isDealt } = this.deal;
    const beginning = [this.players(), this.banker(), this.basePoint(), this.trustees()];
    // Until the second throw the wall isn't opened and no hands are dealt, so only the seating and
    // stakes can be told.
    if (!isDealt) return beginning;
    return [
      ...beginning,
      this.wall(),
      this.wildTile(),
      this.wins(),
      ...this.hands(viewer),
      ...this.allDiscards(),
      ...seats.map((_, chair) => this.melds(chair)),
      ...this.openTile(),
    ];
  }

  players(): GameMessage {
    return placesFor(this.deal.seats.length);
  }

  wildTile(): GameMessage {
    const { openPlace, wild } = this.deal;
    // The place is that of the tile turned up, but the tile sent is the wild one derived from it.
    return [ids.ASS_OPEN_MAH, fill(ids.CMD_S_OpenMah, { nPos: openPlace, bMah: wild })];
  }

  horses(winner: number): GameMessage {
    const { horses, seats } = this.deal;
    // Gives one entry for each chair: with three seats and winner 1, a count of 2 becomes [0, 2,
    // 0].
    const ofWinner = <T>(value: T, none: T) => seats.map((_, chair) => (chair === winner ? value : none));
    // Places without a horse need the mark for no tile, or clients would show one.
    const row = Array.from({ length: MAH_MA_COUNT }, (_, i) => horses[i] ?? INVALID_MAH);
    const wins = horses.map((tile) => Number(isHorseOfWinner(tile)));
    const values = {
      bMah: ofWinner(
        row,
        row.map(() => INVALID_MAH),
      ),
      bWin: ofWinner(wins, []),
      nCount: ofWinner(horses.length, 0),
    };
    return [ids.ASS_MAI_MA, fill(ids.CMD_MaiMa_Mah, values)];
  }

  replayHand(nChair: number): GameMessage {
    const { hand } = this.deal.seats[nChair];
    const values = { bMah: hand, nCount: hand.length, nChair };
    return [ids.ASS_MING_MAH_REPLAY, fill(ids.CMD_S_MingMah_Replay, values)];
  }

  /**
   * For each discard that makes the hand ready, the count adds up the unseen tiles of all its
   * waits: 2 of one and 3 of another give 5.
   */
  protected hints(chair: number): GameMessage {
    const discards = readyDiscards(this.deal, chair);
    const left = discards.map(({ waits }) => waits.reduce((total, { unseen }) => total + unseen, 0));
    const values = { nJiao: discards.length, bMah: discards.map(({ tile }) => tile), nCount: left };
    return [ids.ASS_JIAO_INFO, fill(ids.CMD_S_JiaoInfo, values)];
  }
}

export const placesFor = (players: number): GameMessage => [
  ids.ASS_PLAYING_CHAIRS,
  fill(ids.CMD_S_PlayingChairs, { playing: Array(players).fill(1) }),
];
