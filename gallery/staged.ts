import { lobbyScene } from '../src/art/scenery/daylight';
import { felt } from '../src/art/scenery/felt';
import { backdrop } from '../src/art/scenery/field';
import { g_config } from '../src/base/class_config';
import { Component, type Node, type NodeData, stage, use } from '../src/engine';
import type { Entry } from './entries';

/** Brings a sample into its state as soon as it has started. */
class Play extends Component {
  static override id = 'gallery/Play';
  run!: (scene: Node) => void;

  override start() {
    this.run(this.node);
  }
}

/** An entry with a whole scene, which `run` brings into a state. */
export function posed(name: string, scene: NodeData, run: (scene: Node) => void): Entry {
  const components = [...(scene.components ?? []), use(Play, { run })];
  return { name, create: () => ({ ...scene, components }) };
}

const grounds = { lobby: lobbyScene, mahjong: () => felt('mahjong'), cards: () => felt('cards') };

/** An entry with parts on the ground where the game uses them; `run` brings them into a state. */
export function staged(
  name: string,
  ground: keyof typeof grounds,
  children: NodeData[],
  run: (scene: Node) => void = () => {},
): Entry {
  return {
    name,
    create: () => ({
      name: 'Canvas',
      align: { left: 0, right: 0, top: 0, bottom: 0 },
      components: [use(Play, { run })],
      children: [backdrop(grounds[ground]()), ...children],
    }),
  };
}

/** Gives the client the scenes of all games of its edition, because lists only offer what it brings. */
export function bringGames() {
  for (const name of g_config.m_MapGameScene.values()) stage.defineScene(name, () => ({ name: 'Canvas' }));
}
