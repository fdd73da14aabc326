import { char, int, long, record, uchar, ushort } from '../../base/record';

export { CMD_S_Message } from '../../base/wire/tables';
export * from './subIds';

/** The view of the own player. */
export const SELFVIEWSEAT = 1;

/** Game status: between hands, while the landlord is chosen, and while cards are played. */
export const GS_WK_FREE = 0;
export const GS_WK_CONFIRMLAND = 100;
export const GS_WK_PLAYING = 101;

/** Largest hand: 17 dealt cards and the 3 bottom cards of the landlord. */
const HAND = 20;

/** State between hands. During a hand it is sent if there is nothing else to report. */
export class CMD_S_StatusFree extends record(4, { lReserved: long(0) }) {}

export class CMD_S_GameStart extends record(7, {
  wLandUser: ushort(0),
  wCurrentUser: ushort(2),
  bBackCard: uchar(4, 3),
}) {}

/** After the last card of a hand, `wCurrentUser` is no chair. */
export class CMD_S_OutCard extends record(25, {
  bCardCount: uchar(0),
  wCurrentUser: ushort(1),
  wOutCardUser: ushort(3),
  bCardData: uchar(5, HAND),
}) {}
export class CMD_C_OutCard extends record(21, { bCardCount: uchar(0), bCardData: uchar(1, HAND) }) {}

/** With `bNewTurn` all others have passed, and the next player leads. */
export class CMD_S_PassCard extends record(5, {
  bNewTurn: uchar(0),
  wPassUser: ushort(1),
  wCurrentUser: ushort(3),
}) {}

export class CMD_S_Clock extends record(2, { nSec: uchar(0), nChair: uchar(1) }) {}
/** The stakes as a number, or as a text if they vary. */
export class CMD_S_BasePoint extends record(26, {
  lBasePoint: long(0),
  bBaseType: uchar(4),
  bGameStatus: uchar(5),
  szDesc: char(6, 20),
}) {}
export class CMD_S_AllowSanDaiEr extends record(2, { bAllow: uchar(0), bKindID: uchar(1) }) {}
export class CMD_S_RobotStatus extends record(1, { bStatus: uchar(0) }) {}

/** The hand of the watched player. An onlooker sees its faces only with the player's permission. */
export class CMD_S_LookOnData extends record(22, {
  bCardData: uchar(0, HAND),
  bCardCount: uchar(20),
  bAllow: uchar(21),
}) {}
export class CMD_S_RefreshHandData extends record(22, {
  bCardData: uchar(0, HAND),
  bCardCount: uchar(20),
  bShowCard: uchar(21),
}) {}

export class CMD_S_Emotion extends record(2, { Chair: uchar(0), bEmotionID: uchar(1) }) {}
export class CMD_C_Emotion extends record(1, { bEmotionID: uchar(0) }) {}
export class CMD_S_SoundChat extends record(2, { Chair: uchar(0), bSoundChatID: uchar(1) }) {}
export class CMD_C_SoundChat extends record(1, { bSoundChatID: uchar(0) }) {}
export class CMD_C_TuoGuan extends record(1, { bTuoGuan: uchar(0) }) {}

export class CMD_QUIT_GAME extends record(2, { length: uchar(0), cc: uchar(1) }, { fieldCount: 1 }) {}
export class CMD_SendGift extends record(16, { from: int(0), to: int(4), gift: int(8), touserid: int(12) }) {}
export { struct_play_chat } from '../../base/wire/talk';

/** Messages whose size depends on the number of players. */

/**
 * The chairs for which the server plays, the player in turn, and the step of the hand as the id of its
 * message.
 */
export const trustees = (players: number) =>
  record(players + 2, {
    bTuoGuan: uchar(0, players),
    currentUser: uchar(players),
    gameStatus: uchar(players + 1),
  });

/** The number of cards of each player, and the hands that the receiver may see. */
export const handCounts = (players: number) =>
  record(players * (HAND + 1), {
    bHandCardCount: uchar(0, players),
    bHandCard: uchar(players, players * HAND, HAND),
  });

/** The end of a friend room: totals, number of the game, and reason. */
export const finalResults = (players: number) =>
  record(4 * players + 8, {
    nWinLoseScore: int(0, 4 * players),
    nTime: int(4 * players),
    nReason: int(4 * players + 4),
  });
