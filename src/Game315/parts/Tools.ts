/*
 * Ties the toolbar's commands to the scene. Most of them open or close something at once; changing
 * the table is the long one, which clears what the other parts show before it asks for a new seat.
 */
import type { Concern } from '../../table/Concern';
import { g_GameData } from '../common/GameClientData315';
import { MalletEnum } from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';

/** Handles the buttons of the toolbar. */
export class Tools implements Concern {
  constructor(private readonly table: GameScene315) {}

  readonly obeys = {
    退出: () => this.table.LeaveGame(),
    left: () => this.table.LeaveGame(),
    ChangeTable: () => this.OnBtnChangeClick(),
    help: () => this.table.m_pHelpLayer.ShowLayer(true),
    set: () => this.table.m_pSetLayer?.ShowLayer(true),
    space: () => this.table.m_pToolbarLayer.OnHide(),
  };

  /** Changes the table: resets the field and the settings, and asks the server for another one. */
  OnBtnChangeClick() {
    const { table } = this;
    if (table.isLineLost) return;
    // Without a button there is no click sound, and Reset only unticks the boxes.
    table.m_pAutoColletionLayer.onClickEvent(null, 'Reset');
    // Sets the mallet on the screen only; no change is sent to the server here.
    table.mallets.take(MalletEnum.MalletOne);
    table.auto.closeAim();
    table.tiles.hideAward();
    table.m_pToolbarLayer.OnHide();
    g_GameData.Reset();
    table.tiles.clearRow();
    table.board.empty();
    table.hits.empty();
    table.sounds.stopAll();
    // Comes after stopAll, so that the music it starts is not stopped again.
    table.playBgMusic();
    if (table.get_self_user_data()) table.re_sit_down(false);
  }
}
