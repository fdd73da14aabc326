import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { g_the_game_room } from '../../base/room/class_game_room';
import { g_the_class_match } from '../../base/room/class_match';
import { tell } from '../../Public/speech';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';
import type { SceneLoading } from '../loading/SceneLoading';

const FISH = 311;

/** Loads the game once the user has a seat. */
export class GameStart {
  constructor(private readonly lobby: LobbyScene) {}

  run() {
    g_the_class_match.set_match_callback(null);
    g_the_global_data._bool_replay = false;
    const { _int_game_id: kind, _int_room_id } = g_the_game_room._the_room_data;
    this.load(kind);
    g_the_global_data.set_self_position(kind * 1000 + _int_room_id);
  }

  /** Whether a game is on its way: the user has a seat there, or watches a replay. */
  get isLoading() {
    return this.overlays.some(({ node }) => node.active);
  }

  /** Stays in the lobby, although a game is on its way. */
  giveUp() {
    for (const overlay of this.overlays) overlay.giveUp();
  }

  private get overlays() {
    return [this.lobby.m_pFishLoadingLayer, this.lobby.m_pGameLoadingLayer];
  }

  /** Fetches the game, and shows its table. */
  load(kind: number) {
    const scene = g_config.m_MapGameScene.find(kind);
    if (!scene) return;
    // An invitation is also accepted over the open settings.
    this.lobby.m_pSetLayer?.keep();
    const overlay = kind === FISH ? this.lobby.m_pFishLoadingLayer : this.lobby.m_pGameLoadingLayer;
    overlay.show(kind);
    const scripts = isWeChatGame() && g_config.m_MapGameScripts.find(kind);
    if (!scripts) return overlay.loadScene(scene);
    const isWanted = overlay.want();
    hosts.miniGame.loadScripts(scripts).then(
      () => isWanted() && overlay.loadScene(scene),
      () => isWanted() && this.isMissing(overlay),
    );
  }

  /** Tells that the game could not be loaded. The user keeps the seat and can come back to it. */
  private isMissing({ node }: SceneLoading) {
    node.active = false;
    tell('游戏加载失败，请检查网络后重试');
  }
}
