/** The own chair as long as it is unknown. */
export const INVALID_BYTECHAIR = 255;
/** Seconds to get ready, as long as no other clock runs. */
export const READY_SECONDS = 20;

/**
 * What a client knows of its landlord table, as the server told it last. Flags are kept by chair, results by view.
 * There is one for the whole run: it outlives its table.
 */
export abstract class LandlordData {
  m_bMyChair = INVALID_BYTECHAIR;
  m_nBasePoint = 0;
  m_nBaseType = 0;
  /** What the stakes are where they change: GBK, as it came. */
  m_strBaseDesc = '';
  /** The own multiple. */
  m_nGameMul!: number;
  /** The landlord's chair. */
  m_nBanker!: number;
  /** Seconds left on the clock that runs. */
  m_nTime!: number;
  /** The friend room is over. */
  m_bDiss!: boolean;
  m_bSpringMul = 0;
  /** While the landlord is sought: the id of the step that goes on. */
  m_wGameStatus = 0;
  m_bTurnCardCount!: number;
  /** 1 while the player leads, with nothing to beat. */
  m_bIsNewTrunOutCard!: number;
  /** The server plays for the player. */
  m_bIsTuoGuan!: boolean;
  m_bTuoGuan!: number[];
  /** The last play. */
  m_bOutCard!: number[];
  m_nWinLoseGold!: number[];
  m_nWinLoseScore!: number[];

  constructor(
    readonly players: number,
    private readonly nobody: number,
  ) {
    this.Reset();
  }

  SetMyChair(chair: number) {
    this.m_bMyChair = chair;
  }

  GetMyChair() {
    return this.m_bMyChair;
  }

  /** What the server tells of a hand before it deals. */
  get announced(): Partial<this> {
    const { m_nBasePoint, m_nBaseType, m_strBaseDesc } = this;
    return { m_nBasePoint, m_nBaseType, m_strBaseDesc } as Partial<this>;
  }

  /** Forgets the hand that was played. The stakes are the table's, and stay. */
  Reset() {
    const none = () => Array<number>(this.players).fill(0);
    this.m_nGameMul = this.m_bTurnCardCount = this.m_bIsNewTrunOutCard = 0;
    this.m_nBanker = this.nobody;
    this.m_nTime = READY_SECONDS;
    this.m_bDiss = this.m_bIsTuoGuan = false;
    this.m_bOutCard = [];
    this.m_bTuoGuan = none();
    this.m_nWinLoseGold = none();
    this.m_nWinLoseScore = none();
  }
}
