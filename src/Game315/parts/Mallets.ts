/*
 * Switches the user's mallet and shows its price. step() runs through the whole change: take()
 * sets the number, picture and price, then the tile row follows and the server is told. The
 * server's config goes through take() as well, because the prices arrive with it.
 */
import { g_the_face_manager } from '../../base/class_face_manager';
import { fill } from '../../base/record';
import { Label } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { CGameClientData, g_GameData } from '../common/GameClientData315';
import * as ids from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';

/**
 * Stored as aimKeepTime, which AutoMode hands to its clock when it starts.
 */
const AIM_SECONDS = 10;

/** The user's mallet, with the price of a hit and the most that it can win. */
export class Mallets implements Concern {
  constructor(private readonly table: GameScene315) {}

  readonly plays = {
    [ids.SUB_S_GAME_CONFIG]: reader(ids.struct_game_config, (config) => this.OnGameConfig(config)),
  };
  readonly obeys = { mul: () => this.showMultiples() };

  /** Changes to the next mallet, or with -1 to the one before. The first follows the last. */
  step(by: number) {
    if (!this.table.mayPlayNow) return;
    // Adding MALLETS keeps the sum from going below zero: from mallet 1, a step of -1 gives
    // (MALLETS - 1) % MALLETS + 1, the last mallet.
    this.take(((this.table.m_nHammerIndex - 1 + by + ids.MALLETS) % ids.MALLETS) + 1);
    this.table.tiles.ChangeMahDataByChui(this.table.m_nHammerIndex);
    this.SendChangeChui();
  }

  take(mallet: number) {
    const { table } = this;
    // The scene and the shared state both hold the number and must agree; SendChangeChui and the
    // hits read the shared one.
    table.m_nHammerIndex = g_GameData.m_nMalletType = mallet;
    g_the_face_manager.getGameLocalImg(table.m_pImageHammer, `textures/game_scene315/chuizi/chuizi${mallet}`);
    const stake = g_GameData.m_nStructConfig.int_Mallet_value[mallet - 1];
    // A missing price leaves the old text; OnGameConfig calls this again once prices are there.
    if (stake) table.m_pTextFontHammer.text = stake;
  }

  SendChangeChui() {
    const change = fill(ids.struct_change_chuizi, { int_chuizi_style: g_GameData.m_nMalletType });
    this.table.ask315(ids.SUB_C_CHANGE_CHUIZI, change);
  }

  private OnGameConfig(config: ids.struct_game_config) {
    g_GameData.m_nStructConfig = config;
    CGameClientData.aimKeepTime = AIM_SECONDS;
    this.take(this.table.m_nHammerIndex);
  }

  private showMultiples() {
    const panel = this.table.m_pMulBg;
    panel.active = !panel.active;
    if (!panel.active) return;
    g_GameData.m_nStructConfig.int_ani_mul.forEach((multiple, animal) => {
      panel.child(`mul${animal}`).getComponent(Label)!.text = `${multiple}倍`;
    });
  }
}
