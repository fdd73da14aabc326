/*
 * Plays game 205 through its real scene: `decide` picks a move from what the scene's client data
 * shows, and `act` turns the record of that move into taps on buttons and tiles. The taps are the
 * sole way a move leaves this class, so the scene's own input handling is tested along with the
 * game.
 */
import type { Move } from '../../../server/games/mahjong/brain';
import { g_GameData } from '../../../src/Game205/common/GameClientData';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import { CMD_C_Action } from '../../../src/Game205/common/GameMessage';
import { GameScene205 } from '../../../src/Game205/GameScene205';
import { scene } from '../../../src/Game205/GameScene205.prefab';
import { MahjongPerson } from '../support/MahjongPerson';
import { type Door, isSeen } from '../support/TablePerson';
import { decide } from './TableView';

const { AT_TAN2 } = PlayerAction;

/** A player with the real scene, who plays by touches. */
export class ScenePerson extends MahjongPerson<GameScene205> {
  constructor(door: Door) {
    super(GameScene205, scene, g_GameData, door);
  }

  protected decide() {
    return decide(this);
  }

  protected act([, record]: Move) {
    // A move whose record is not a CMD_C_Action is taken as laying out sets.
    if (!(record instanceof CMD_C_Action)) return this.layOutSets();
    this.claim(record, { [AT_TAN2]: 'ButtonTan' });
    // The claim may leave the scene waiting for the choice of a tile. Only then is bMah tapped.
    if (record.dwAction === AT_TAN2 && this.data.m_dwWaitAction === AT_TAN2) this.tapTile(record.bMah);
  }

  /** Lays out all tiles that are offered; the scene has raised them already. */
  private layOutSets() {
    this.tap(this.claims.child('ButtonTan'));
    // Looked at after the first tap, because that tap may open the panel. If it stays hidden,
    // there is nothing to confirm.
    const panel = this.scene.m_pImgTanBack.node;
    if (isSeen(panel)) this.tap(panel.child('ButtonTanOK'));
  }
}
