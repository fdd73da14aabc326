import { g_config } from '../../base/class_config';
import { instantiate, type NodeData } from '../../engine';
import type { RuleDialog } from '../features/panels';
import type { LobbyScene } from '../LobbyScene';

/** The rule dialogs of all games, such as `rules/mahjong/Rule205Layer.prefab.ts`. */
const trees = import.meta.glob<NodeData>('../rules/*/Rule*Layer.prefab.ts', {
  eager: true,
  import: 'dialog',
});

/** The lobby's member for each dialog. */
const members = {
  102: 'm_pRuleSRDDZLayer',
  106: 'm_pRule106Layer',
  108: 'm_pRule108Layer',
  110: 'm_pRule110Layer',
  115: 'm_pRule115Layer',
  119: 'm_pRule119Layer',
  121: 'm_pRule121Layer',
  197: 'm_pRule197Layer',
  199: 'm_pRule199Layer',
  205: 'm_pRule205Layer',
  212: 'm_pRule212Layer',
  298: 'm_pRule298Layer',
  299: 'm_pRule299Layer',
} as const;

/**
 * The rule dialogs, by game. Each is made when it is first opened, because together they are
 * larger than the lobby.
 */
export class RuleDialogs {
  constructor(private readonly lobby: LobbyScene) {}

  /** Whether there is a rule dialog for the game, in any edition. */
  isKnown(kind: number): kind is keyof typeof members {
    return kind in members;
  }

  isOffered(kind: number) {
    return this.isKnown(kind) && g_config.m_vSelectGame.includes(kind);
  }

  find(kind: number) {
    if (!this.isKnown(kind) || !this.isOffered(kind)) return null;
    this.lobby[members[kind]] ??= this.make(members[kind].slice('m_p'.length));
    return this.lobby[members[kind]];
  }

  private make(name: string) {
    const made = instantiate(Object.values(trees).find((tree) => tree.name === name)!);
    this.lobby.node.addChild(made);
    return made.getComponent(name) as RuleDialog;
  }
}
