import { GameData } from './GameData115';

/** The table as this player sees it. */
export class CGameClientData extends GameData {}

export const g_GameData = new CGameClientData();
