import { g_config } from '../../base/class_config';
import { games } from '../../base/games';
import { instantiate, type NodeData } from '../../engine';
import type { LobbyScene } from '../LobbyScene';
import type { RuleLayer } from '../rules/frame/RuleLayer';

/** The rule dialogs of all games, such as `rules/mahjong/Rule205Layer.prefab.ts`. */
const trees = import.meta.glob<NodeData>('../rules/*/Rule*Layer.prefab.ts', {
  eager: true,
  import: 'dialog',
});

type Member = keyof LobbyScene & `m_pRule${string}`;

function treeOf(kind: number) {
  const wanted = games[kind]?.folder.replace(/^Game(.*)/, 'Rule$1Layer');
  return Object.values(trees).find(({ name }) => name === wanted);
}

/**
 * The rule dialogs, by game. Each is made when it is first opened, because together they are
 * larger than the lobby.
 */
export class RuleDialogs {
  constructor(private readonly lobby: LobbyScene) {}

  /** Whether there is a rule dialog for the game, in any edition. Friend rooms of other games open at once. */
  isKnown(kind: number) {
    return treeOf(kind) !== undefined;
  }

  /** The dialog, if the edition has friend rooms of the game. */
  find(kind: number) {
    const tree = treeOf(kind);
    if (!tree || !g_config.m_vSelectGame.includes(kind)) return null;
    const member = `m_p${tree.name}` as Member;
    this.lobby[member] ??= this.make(tree);
    return this.lobby[member];
  }

  private make(tree: NodeData) {
    const made = instantiate(tree);
    this.lobby.node.addChild(made);
    return made.getComponent(tree.name!) as RuleLayer;
  }
}
