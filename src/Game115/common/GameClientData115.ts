import { GameData } from './GameData115';

/** The data of the table for this client. */
export class CGameClientData extends GameData {}

export const g_GameData = new CGameClientData();
