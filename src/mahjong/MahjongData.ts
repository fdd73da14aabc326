import { tagUserData } from '../base/GlobalDef';
import { ComboMah, INVALID_BYTECHAIR, MAX_JIAO_CNT, MissionInfo, MissionInfo2 } from './tableRecords';
import { INVALID_MAH, LIE_MAH_BACK } from './tiles';
import { sideOfChair, ViewDirection } from './views';

/** The number of places that a game's table has for each kind of tile. */
interface TableSizes {
  players: number;
  wall: number;
  hand: number;
  melds: number;
  discards: number;
}

const list = <T>(length: number, value: T) => Array<T>(length).fill(value);

/**
 * The table as the server told it last. Lists are by chair; games add what they alone have. The constructor
 * already runs a game's own `Reset`, before any initial values of its members.
 */
export abstract class MahjongData {
  m_bPlayingMah!: number;
  /** First and last position of the tiles that are left. The wall is a ring. */
  m_nStart!: number;
  m_nEnd!: number;
  m_nWallCount!: number;
  m_bWallMah!: number[];
  m_bHandMah!: number[][];
  m_nHandCount!: number[];
  m_comboMah!: ComboMah[][];
  m_nComboCount!: number[];
  m_bPlayedMah!: number[][];
  m_nPlayedCount!: number[];
  m_nTanCount!: number[];
  /** 0 until the chair wins; 255 by its own draw, otherwise 1 + the chair that gave the tile. */
  m_bHu!: number[];
  m_bTuoGuan!: boolean[];
  m_dwUserStatus!: number[];
  m_bTing!: number[];
  m_bTingMah!: number[][];
  m_nTingCount!: number[];
  m_bJiaoMah!: number[][];
  m_nJiaoCount!: number[];
  m_bQueMahType!: number[];
  m_nDice!: number;
  m_nDice1!: number;
  m_nDice2!: number;
  m_nCaiShen!: number;
  m_bCaiShen!: number;
  m_tMissionInfo!: MissionInfo;
  m_tMissionInfo2!: MissionInfo2;

  m_nBanker: number;
  m_nBankerCount: number;
  m_wBasePoint: number;

  /** What the server allows the player now: to discard, and which actions. */
  m_bCanPlay!: number;
  m_dwActionPower!: number;
  m_dwWaitAction!: number;
  m_bGangMah!: number[];
  m_nGangCount!: number;
  m_bShaoList!: number[];
  m_nShaoList!: number;
  m_bTingList!: number[];
  m_nTingList!: number;

  m_bDice1!: number;
  m_bDice2!: number;
  /** Whether a hand has ended since the last `Reset`, and whether the friend table is over (`m_bEnd2`). */
  m_bEnd!: boolean;
  m_bEnd2!: boolean;
  m_bDiss!: boolean;
  /** The result of the last hand, and the bill of a friend table, kept until the player asks for it. */
  m_tEnd!: object;
  m_tEnd3!: object;

  m_bMyChair: number;
  m_UserData: tagUserData[];
  m_strNickName: string[];
  m_bLocalSound = 0;
  m_nBackMusic = 0;

  constructor(readonly sizes: TableSizes) {
    this.Reset();
    this.m_nBanker = INVALID_BYTECHAIR;
    this.m_nBankerCount = 0;
    this.m_wBasePoint = 1;
    this.m_bMyChair = INVALID_BYTECHAIR;
    this.m_UserData = this.perChair(() => new tagUserData());
    this.m_strNickName = this.perChair(() => '');
  }

  /** Clears the table. The players, the own chair and the banker stay. */
  Reset() {
    this.resetWall();
    this.resetSeats();
    this.resetPowers();
    this.m_bPlayingMah = INVALID_MAH;
    this.m_nDice = this.m_nDice1 = this.m_nDice2 = this.m_bDice1 = this.m_bDice2 = 0;
    this.m_nCaiShen = this.m_bCaiShen = INVALID_MAH;
    this.m_tMissionInfo = new MissionInfo();
    this.m_tMissionInfo2 = new MissionInfo2();
    this.m_bEnd = this.m_bEnd2 = this.m_bDiss = false;
  }

  GetMyChair() {
    return this.m_bMyChair;
  }

  SetMyChair(chair: number) {
    this.m_bMyChair = chair;
  }

  GetDirectionFromChair(chair: number): ViewDirection {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return ViewDirection.enDirectionError;
    return sideOfChair(chair, this.m_bMyChair);
  }

  GetChairFromDirection(view: ViewDirection) {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return INVALID_BYTECHAIR;
    const chair = this.perChair((chair) => chair).find((chair) => this.GetDirectionFromChair(chair) === view);
    return chair ?? INVALID_BYTECHAIR;
  }

  /** Play goes towards the lower chairs. */
  GetNextChair(chair: number) {
    const { players } = this.sizes;
    return (chair + players - 1) % players;
  }

  UpdateWall() {
    const { wall } = this.sizes;
    const { m_nStart: start, m_nEnd: end } = this;
    const tiles = list(wall, INVALID_MAH);
    this.m_bWallMah = tiles;
    if (start >= wall || end >= wall || (start + wall - 1) % wall === end) return;
    for (let at = start; at !== end; at = (at + 1) % wall) tiles[at] = LIE_MAH_BACK;
    // Two tiles lie on each other. Of the last two, the upper one, at the even place, is drawn first.
    tiles[end] = LIE_MAH_BACK;
    if (end % 2 === 0) tiles[end + 1] = LIE_MAH_BACK;
    else tiles[end - 1] = INVALID_MAH;
  }

  /** Copies of the tile that the player has not seen yet. */
  GetMahLeftCount(tile: number) {
    const seen = this.perChair((chair) => [
      ...this.m_bHandMah[chair].slice(0, this.m_nHandCount[chair]),
      ...this.m_bJiaoMah[chair].slice(0, this.m_nJiaoCount[chair]),
      ...this.m_bPlayedMah[chair].slice(0, this.m_nPlayedCount[chair]),
      ...this.m_comboMah[chair]
        .slice(0, this.m_nComboCount[chair])
        .flatMap(({ bMahs, nCount }) => bMahs.slice(0, nCount)),
    ]);
    return Math.max(0, 4 - seen.flat().filter((other) => other === tile).length);
  }

  protected perChair<T>(make: (chair: number) => T) {
    return Array.from({ length: this.sizes.players }, (_, chair) => make(chair));
  }

  private resetWall() {
    const { wall } = this.sizes;
    this.m_nStart = 0;
    this.m_nEnd = wall - 2;
    this.m_nWallCount = wall;
    this.m_bWallMah = list(wall, LIE_MAH_BACK);
  }

  private resetSeats() {
    const { players, hand, melds, discards } = this.sizes;
    const zeros = () => list(players, 0);
    this.m_bHandMah = this.perChair(() => list(hand, INVALID_MAH));
    this.m_nHandCount = zeros();
    this.m_comboMah = this.perChair(() => Array.from({ length: melds }, () => new ComboMah()));
    this.m_nComboCount = zeros();
    this.m_bPlayedMah = this.perChair(() => list(discards, 0));
    this.m_nPlayedCount = zeros();
    this.m_nTanCount = zeros();
    this.m_bHu = zeros();
    this.m_bTuoGuan = list(players, false);
    this.m_dwUserStatus = zeros();
    this.m_bTing = zeros();
    this.m_bTingMah = this.perChair(() => list(MAX_JIAO_CNT, INVALID_MAH));
    this.m_nTingCount = zeros();
    this.m_bJiaoMah = this.perChair(() => list(hand, INVALID_MAH));
    this.m_nJiaoCount = zeros();
    this.m_bQueMahType = list(players, INVALID_MAH);
  }

  private resetPowers() {
    const { hand, melds } = this.sizes;
    this.m_bCanPlay = this.m_dwActionPower = this.m_dwWaitAction = 0;
    this.m_bGangMah = list(melds, INVALID_MAH);
    this.m_bShaoList = list(melds, INVALID_MAH);
    this.m_bTingList = list(hand, INVALID_MAH);
    this.m_nGangCount = this.m_nShaoList = this.m_nTingList = 0;
  }
}
