/*
 * Builds the two-player table from the shared landlord scene and a set of parts, which are
 * registered through own and work on the same game data. A player who enters gets either the
 * bidding or the running play restored, depending on the game status. Three values that the state
 * does not carry are saved around that step and put back if the hand is still the same. The
 * remaining overrides adjust the bill, the cards shown at the end, the turn hint and the rules
 * text to this game.
 */
import { set } from '../base/record';
import type { Combo } from '../cards/landlord/combo';
import { LandlordScene } from '../cards/landlord/table/LandlordScene';
import { landlordTraits } from '../cards/landlord/table/landlordTraits';
import { snapshot } from '../cards/landlord/table/parts/Arrival';
import { reader } from '../table/Concern';
import type { TableTraits } from '../table/TableTraits';
import { AudioUtils } from './AudioUtils110';
import type CardMgr110 from './CardMgr110';
import { HintData } from './HintData110';
import { type CGameClientData, g_GameData } from './logic/GameClientData110';
import { Audio_Type } from './logic/GameDefine110';
import { GameLogic } from './logic/GameLogic110';
import * as ids from './logic/GameMessage110';
import { Battery } from './parts/Battery';
import { BottomBonus } from './parts/BottomBonus';
import { Calling } from './parts/Calling';
import { Handicap } from './parts/Handicap';
import { Opponent } from './parts/Opponent';

const rules = new GameLogic();
/**
 * Twenty is a full landlord's hand, 17 dealt cards and 3 from the bottom, so any count up to that
 * can be shown.
 */
const faceDown = Array<number>(20).fill(0);

/** The longest line, the earliest if there are several. */
function lineToRaise(lines: readonly Combo[]) {
  // For lengths 5, 8 and 8 this is 8, and find takes the first of the two. Without lines it is
  // -Infinity, and the result is undefined.
  const longest = Math.max(...lines.map(({ cards }) => cards.length));
  return lines.find(({ cards }) => cards.length === longest);
}

/** The scene of two-player landlord. */
export default class ERDDZScene extends LandlordScene {
  static override id = 'ERDDZScene';
  override readonly data: CGameClientData = g_GameData;
  override readonly sounds = AudioUtils;
  override readonly traits = {
    ...landlordTraits,
    kind: ids.KIND_ID,
    chairs: ids.GAME_PLAYER,
  } satisfies TableTraits;
  /**
   * Only narrows the type. A real field would be initialised after super returns and could
   * overwrite what the base has stored.
   */
  declare cardMgr: CardMgr110;
  override m_pFastPayPrefab = null;

  constructor() {
    super({ rules, hints: HintData, lineToRaise, records: ids, countsHands: false, heard: Audio_Type });
  }

  /**
   * These fields are set from top to bottom once super has returned, so a part's constructor
   * cannot use the parts below it.
   */
  override readonly seeking = this.own(new Calling(this));
  readonly opponent = this.own(new Opponent(this));
  readonly handicap = this.own(new Handicap(this));
  readonly bonus = this.own(new BottomBonus(this, rules));
  protected readonly battery = this.own(new Battery(this));
  protected readonly notes = this.own({
    plays: {
      [ids.SUB_S_ALLOW_SANDAIER]: reader(ids.CMD_S_AllowSanDaiEr, ({ bAllow }) => {
        this.data.m_allowSan = bAllow;
      }),
      [ids.SUB_S_LOOKONDATA]: reader(ids.CMD_S_LookOnData, ({ bAllow }) => {
        this.data.m_allowLook = bAllow;
      }),
      [ids.SUB_S_REFRESHHANDDATA]: reader(
        ids.CMD_S_RefreshHandData,
        ({ bCardData, bCardCount, bShowCard }) => {
          this.data.m_bHandCard[ids.SELFVIEWSEAT] = bCardData.slice(0, bCardCount);
          this.ownHand.show(bCardData, bCardCount, bShowCard !== 0);
        },
      ),
    },
  });

  /** Keeps what the state does not tell again to a player who comes back to the same hand. */
  override on_game_scene_message(...state: Parameters<LandlordScene['on_game_scene_message']>) {
    const { cardMgr, data } = this;
    // Read before the base call, which may reset them while it takes in the new state.
    const { m_nGameMul, m_nBenefitCardCount, m_bRandCard } = data;
    const before = cardMgr.gethanddata();
    const isTaken = super.on_game_scene_message(...state);
    const hand = cardMgr.gethanddata();
    // More than half must be known, not all, because cards may have been played or added
    // meanwhile. 13 of 13 pass; 4 of 9 do not, as 4 is less than 4.5. An empty hand fails too,
    // since 0 is not greater than 0.
    if (hand.filter((card) => before.includes(card)).length > hand.length / 2) {
      set(data, { m_nGameMul, m_nBenefitCardCount, m_bRandCard });
      // The displays were drawn before the values came back, so the ring and the handicap are
      // drawn again.
      cardMgr.ringMarkedCard();
      this.handicap.show();
    }
    return isTaken;
  }

  override settle() {
    this.m_pSettlementLayer.ShowLayer(this.data.m_cDetailGameMul);
  }

  /** Shows the opponent's remaining hand at its usual place, and beside it the cards that were not dealt. */
  override showLeft(hands: readonly number[][], { bCardData }: ids.CMD_S_GameEnd) {
    const left = hands[this.opponent.chair] ?? [];
    // The cards not dealt follow the remaining hands in bCardData: with 5 and 0 cards left they
    // begin at index 5. This call also narrows the opponent's row, so it comes before that row is
    // filled.
    this.cardMgr.setFreeHandCards(bCardData, hands.flat().length);
    this.cardMgr.reSetOtherGray();
    this.cardMgr.setOtherHandCards(left, left.length);
  }

  override turnChanged(isOffered: boolean) {
    this.handicap.SetRangHintFlag(isOffered);
  }

  override UpdateUser() {
    super.UpdateUser();
    this.places.remember(this.data);
  }

  protected override ruleLine(rules: string) {
    return this.rules.withRoom(rules);
  }

  override get rulesText() {
    // Cuts off the room number: '8/第2局,房号123456' becomes '8/第2局'. Text without it stays whole.
    return super.rulesText.split(',房号')[0];
  }

  get isInPlay() {
    return this.get_game_status() === ids.GS_WK_PLAYING;
  }

  protected override enterHand(view: DataView, size: number) {
    // The status decides which record the bytes are read as, so at most one of the two snapshots
    // exists.
    const bidding = this.isInPlay ? undefined : snapshot(ids.CMD_S_StatusScore, view, size);
    const play = this.isInPlay ? snapshot(ids.CMD_S_StatusPlay, view, size) : undefined;
    if (bidding) this.enterCalling(bidding);
    if (play) {
      // The state of a running play is used only for the number of the opponent's cards; they are
      // laid face down.
      this.opponent.show(faceDown, play.bCardCount[this.opponent.chair]);
      this.arrival.enterPlay(play);
      this.bonus.show(play.bBackCard);
    }
    this.UpdateUser();
    // False if neither record could be read; the users are updated even then.
    return (bidding ?? play) !== undefined;
  }

  private enterCalling({ bCardData, bCardCount, wCurrentUser, wGameStatus }: ids.CMD_S_StatusScore) {
    const own = this.data.GetMyChair();
    this.arrival.enterSeeking(bCardData[own] ?? [], bCardCount[own]);
    this.opponent.show(bCardData[this.opponent.chair], bCardCount[this.opponent.chair]);
    // The cards are laid out first; then the player to act is asked, with the status telling which
    // step of the bidding it is.
    this.seeking.ask(wCurrentUser, wGameStatus);
    this.ownTurn.show();
  }
}
