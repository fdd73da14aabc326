import { g_the_global_data } from '../../base/class_global_data';
import { MB_TIP_OK } from '../../Public/overlays/TipScript';
import type { LobbyScene } from '../LobbyScene';

const days = 7;

/**
 * Keeps the day on which a cache was cleared last, and tells once a week that this happens anew. There is nothing
 * to clear: browsers and apps look after what they keep.
 */
export class OldCache {
  private isDue = false;

  constructor(private readonly lobby: LobbyScene) {}

  check() {
    const today = g_the_global_data.get_day();
    const last = g_the_global_data.get_cache_clear_day();
    this.isDue = last > 0 && today >= last + days;
    if (last === 0) g_the_global_data.set_cache_clear_day(today);
    if (!this.isDue) return;
    this.lobby.m_pTIpNodeComponent.showTipeNode('', '正在清理缓存，请稍后...', MB_TIP_OK, true);
  }

  /** Ends the clearing and hides the notice before it is drawn. Only Android's own dialog stays. */
  clear() {
    if (!this.isDue) return;
    g_the_global_data.set_cache_clear_day(g_the_global_data.get_day());
    g_the_global_data.set_curr_protocol_id(1);
    this.lobby.m_pTIpNodeComponent.node.active = false;
  }
}
