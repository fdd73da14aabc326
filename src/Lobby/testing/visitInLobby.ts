import { Component, type NodeData } from '../../engine';
import { visitPanel } from '../../Public/testing/panelVisit';
import type { PlatformName } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';

/** Stands in for the lobby around a panel. */
class Lobby extends Component {
  static override id = 'LobbyScene';
}

/** Shows a panel as `visitPanel` does, in a lobby with the given members. */
export function visitInLobby(
  panel: NodeData,
  has: Partial<LobbyScene>,
  user?: object,
  platform?: PlatformName,
) {
  const visit = visitPanel(panel, user, platform);
  const lobby = Object.assign(visit.scene.addComponent(Lobby), has) as unknown as LobbyScene;
  return { ...visit, lobby };
}
