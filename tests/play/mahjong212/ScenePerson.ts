import type { Move } from '../../../server/games/mahjong/brain';
import { g_GameData } from '../../../src/Game212/common/GameClientData212';
import type { CMD_C_Action } from '../../../src/Game212/common/GameMessage212';
import { GameScene212 } from '../../../src/Game212/GameScene212';
import { scene } from '../../../src/Game212/GameScene212.prefab';
import { MahjongPerson } from '../support/MahjongPerson';
import { type Door, isSeen } from '../support/TablePerson';
import { decide } from './TableView';

/** A player with the real scene, who plays by touches. */
export class ScenePerson extends MahjongPerson<GameScene212> {
  constructor(door: Door) {
    super(GameScene212, scene, g_GameData, door);
  }

  /** Throws the dice when the player is the banker; else a usual move. */
  override move() {
    const dice = this.scene.child('ButtonDoDice');
    if (!isSeen(dice)) return super.move();
    // Twice, like a player in a hurry.
    this.tap(dice);
    this.tap(dice);
    return true;
  }

  protected decide() {
    return decide(this);
  }

  protected act([, record]: Move) {
    this.claim(record as CMD_C_Action);
  }
}
