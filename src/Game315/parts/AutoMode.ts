import { MSG_CLICK_AUTO_SURE } from '../../base/class_global_data';
import type { Concern } from '../../table/Concern';
import { AimClock } from '../../table/widgets/clocks/AimClock';
import { CGameClientData, g_GameData } from '../common/GameClientData315';
import type { GameScene315 } from '../GameScene315';

const BETWEEN = 0.3;

/** The auto mode: for some time the mallet hits the chosen animals by itself. */
export class AutoMode implements Concern {
  private sfTimer = 0;
  private readonly clock = new AimClock(this.table, 80, () => this.closeAim());

  constructor(private readonly table: GameScene315) {}

  readonly hears = { [MSG_CLICK_AUTO_SURE]: this.onClickAutoSure };
  readonly obeys = { zd: () => this.table.m_pAutoColletionLayer.ShowLayer(true) };

  /**
   * Hits at a steady pace until the time is up. Hits that were missed during a long frame are left out, because
   * each costs gold.
   */
  beat(dt: number) {
    if (!g_GameData.m_bAutoPlay || this.clock.tenthsLeft === 0) return;
    this.sfTimer += dt;
    if (this.sfTimer < BETWEEN) return;
    this.sfTimer %= BETWEEN;
    this.step();
  }

  onClickAutoSure() {
    const boxes = this.table.m_pAutoColletionLayer.m_pCheckBoxAni;
    const chosen = boxes.filter(({ isChecked }) => isChecked).map(({ node }) => node.zIndex);
    if (chosen.length === 0 || !this.table.mayPlayNow) return this.closeAim();
    g_GameData.m_nVecAutoAni = chosen;
    g_GameData.m_bAutoPlay = true;
    this.sfTimer = 0;
    this.clock.start(CGameClientData.aimKeepTime);
    this.showRunning(true);
  }

  closeAim() {
    this.clock.stop();
    this.showRunning(false);
    g_GameData.m_bAutoPlay = false;
    g_GameData.m_nVecAutoAni = [];
    this.stayWith(-1, -1);
  }

  /** Gives up the target when another animal comes into its hole. */
  forget(animal: number, hole: number) {
    const isTarget = animal === g_GameData.m_nMarkId && hole === g_GameData.m_nHoleId;
    if (g_GameData.m_bAutoPlay && isTarget) this.stayWith(-1, -1);
  }

  /** Hits the target, which stays the same while it is in the ground. Without one it looks for another. */
  private step() {
    const { m_nMarkId, m_nHoleId, m_nVecAutoAni, m_nTotalData, m_bStandAni } = g_GameData;
    if (m_nHoleId >= 0) return this.table.hits.OnClickAniEvent(m_nMarkId, m_nHoleId);
    for (const animal of [...m_nVecAutoAni].reverse()) {
      const hole = m_nTotalData.findIndex((one, at) => one === animal && m_bStandAni[at][animal]);
      if (hole < 0) continue;
      this.stayWith(animal, hole);
      return this.table.hits.OnClickAniEvent(animal, hole);
    }
  }

  private stayWith(animal: number, hole: number) {
    g_GameData.m_nMarkId = animal;
    g_GameData.m_nHoleId = hole;
  }

  /** Shows the countdown in place of the button. */
  private showRunning(isRunning: boolean) {
    this.table.m_pZdzNode.active = isRunning;
    this.table.m_pZdBtn.active = !isRunning;
  }
}
