/** The own chair while it is unknown. */
export const INVALID_BYTECHAIR = 255;
/** Seconds to get ready, if no other clock runs. */
export const READY_SECONDS = 20;

/**
 * The data of a landlord table, as last sent by the server. Flags are listed by chair, results by view. One
 * object is used for all tables, one after another.
 */
export abstract class LandlordData {
  m_bMyChair = INVALID_BYTECHAIR;
  m_nBasePoint = 0;
  m_nBaseType = 0;
  /** Description of variable stakes, in GBK as received. */
  m_strBaseDesc = '';
  /** The player's own multiple. */
  m_nGameMul!: number;
  /** The landlord's chair. */
  m_nBanker!: number;
  /** Seconds left on the clock that runs. */
  m_nTime!: number;
  /** Whether the friend room is over. */
  m_bDiss!: boolean;
  m_bSpringMul = 0;
  /** The step while the landlord is chosen, as the id of its message. */
  m_wGameStatus = 0;
  m_bTurnCardCount!: number;
  /** 1 while the player leads, 0 otherwise. */
  m_bIsNewTrunOutCard!: number;
  /** Whether the server plays for the user. */
  m_bIsTuoGuan!: boolean;
  m_bTuoGuan!: number[];
  /** The cards of the last play. */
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

  /** Values that the server sends before the deal, and that outlast clearing the table. */
  get announced() {
    const { m_nBasePoint, m_nBaseType, m_strBaseDesc } = this;
    return { m_nBasePoint, m_nBaseType, m_strBaseDesc } as Partial<this>;
  }

  /** Clears the data of the last hand. The stakes belong to the table, and stay. */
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
