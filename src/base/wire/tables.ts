import { bool, char, int, record, uchar, ulong } from '../record';

// Messages that have the same layout in most games. Their ids differ by game.

/** The room's rules as a text. The state of the table follows in other messages. */
export class CMD_S_StatusFree extends record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) }) {}
export class CMD_S_StatusPlay extends record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) }) {}

export class CMD_S_BasePoint extends record(4, { wBasePoint: int(0) }) {}
export class CMD_S_Message extends record(200, { szMessage: char(0, 200) }) {}

/** The chairs for which the server plays. */
export class CMD_S_TuoGuan extends record(4, { bTuoGuan: uchar(0, 4) }) {}
export class CMD_C_TuoGuan extends record(1, { bTuoGuan: uchar(0) }) {}

export class CMD_S_ReqKanPai extends record(204, { dwUserID: ulong(0), szReqMessage: char(4, 200) }) {}
export class CMD_S_RespKanPai extends record(5, { dwUserID: ulong(0), bAllow: bool(4) }) {}
export class CMD_C_ReqKanPai extends record(1, { nChair: uchar(0) }) {}
export class CMD_C_RespKanPai extends record(5, { dwUserID: ulong(0), bAllow: bool(4) }) {}
