/*
 * Fits the shared landlord table to three players: it supplies the rules, hints, records and
 * sounds, and adds the bidding and the multiples. Who enters during a hand comes through
 * `enterHand`, which reads the record that fits the game status and passes it on to the parts of
 * the table. The data are the single `g_GameData`, which outlives a scene, so `Clear` decides what
 * the next hand still knows.
 */
import { set } from '../base/record';
import { longestAfterFirst } from '../cards/landlord/lineToRaise';
import { LandlordScene } from '../cards/landlord/table/LandlordScene';
import { landlordTraits } from '../cards/landlord/table/landlordTraits';
import { snapshot } from '../cards/landlord/table/parts/Arrival';
import { roomNumber } from '../table/invitation';
import type { TableTraits } from '../table/TableTraits';
import { AudioUtils } from './AudioUtilsSRDDZ';
import { type CGameClientData, g_GameData } from './common/GameClientDataSRDDZ';
import { Audio_Type } from './common/GameDefineSRDDZ';
import { GameLogic } from './common/GameLogicSRDDZ';
import * as ids from './common/GameMessageSRDDZ';
import { HintData } from './common/HintDataSRDDZ';
import { Bidding } from './parts/Bidding';
import { Multiples } from './parts/Multiples';

/** The scene of three-player landlord. */
export class SRDDZScene extends LandlordScene {
  static override id = 'SRDDZScene';
  override readonly data: CGameClientData = g_GameData;
  override readonly sounds = AudioUtils;
  override readonly traits = {
    ...landlordTraits,
    kind: ids.KIND_ID,
    chairs: ids.GAME_PLAYER,
  } satisfies TableTraits;

  constructor() {
    super({
      rules: new GameLogic(),
      hints: HintData,
      lineToRaise: longestAfterFirst,
      records: ids,
      countsHands: true,
      heard: Audio_Type,
    });
  }

  override readonly seeking = this.own(new Bidding(this));
  readonly multiples = this.own(new Multiples(this));

  /** Clears the table for a new hand. Its stakes stay, because the server may tell them only once. */
  override Clear() {
    // Has to be read before the data are cleared, which sets the stakes to 0 and empties their
    // text.
    const { announced } = this.data;
    super.Clear();
    set(this.data, announced);
  }

  override settle() {
    // The own chair must be known by now. Until it is set, `GetMyChair` gives 255, for which there
    // is no entry.
    this.m_pSettlementLayer.ShowLayer(this.data.m_cDetailGameMul[this.data.GetMyChair()]);
  }

  /** Ends the connection, also if the server gives no reason. */
  override on_game_close(text: string) {
    this.close_game();
    super.on_game_close(text);
  }

  protected override ruleLine(rules: string) {
    // `rulesText` cuts at the first bar, so a bar within `rules` would cut them short.
    return `${rules}|房号${roomNumber()}`;
  }

  override get rulesText() {
    return super.rulesText.split('|')[0];
  }

  /** While the landlord is sought, players may leave. */
  override get mustStay() {
    return this.get_game_status() === ids.GS_WK_PLAYING;
  }

  /**
   * Returns whether a record could be read. The users are updated in either case.
   */
  protected override enterHand(view: DataView, size: number) {
    const isBidding = this.get_game_status() === ids.GS_WK_CONFIRMLAND;
    const bidding = isBidding ? snapshot(ids.CMD_S_StatusScore, view, size) : undefined;
    const play = isBidding ? undefined : snapshot(ids.CMD_S_StatusPlay, view, size);
    if (bidding) this.enterBidding(bidding);
    if (play) {
      this.showMultiples(play.dwGameMultiple);
      this.arrival.enterPlay(play);
    }
    this.UpdateUser();
    return (bidding ?? play) !== undefined;
  }

  private enterBidding(bidding: ids.CMD_S_StatusScore) {
    const { wGameStages: step, bCardData, bCardCount } = bidding;
    this.showMultiples(bidding.dwGameMultiple);
    this.arrival.enterSeeking(bCardData, bCardCount);
    // The landlord is known from the doubling on; before that `wLandUser` says nothing. This comes
    // after `enterSeeking`, because the bottom cards are added to the 17 that it has set.
    if (step >= ids.SUB_S_JIA_BEI) this.deal.crown(bidding.wLandUser);
    this.seeking.ask(bidding.wCurrentUser, step, bidding.bMaxFen);
    this.ownTurn.show();
  }

  OnSubJiaoFen = this.message(ids.SUB_S_JIAO_FEN);
  OnSubJiaBei = this.message(ids.SUB_S_JIA_BEI);

  /**
   * The place in the list is the chair.
   */
  private showMultiples(multiples: readonly number[]) {
    for (const [chair, multiple] of multiples.entries()) this.multiples.take(chair, multiple);
  }
}
