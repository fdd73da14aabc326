import { editions, gamesOf } from './base/editions';
import { games } from './base/games';
import { type NodeData, stage } from './engine';

export { scene as lobbyScene } from './Lobby/LobbyScene.prefab';

// Games are loaded on demand: "GameScene205" is the export `scene` of Game205/GameScene205.prefab.ts. They stand here
// and not in `main.ts`, so that the build puts whatever they share with the lobby into the lobby's file.
const scenes = import.meta.glob<NodeData>('./Game*/*Scene*.prefab.ts', { import: 'scene' });
const played = Object.values(editions).flatMap((edition) => gamesOf(edition!));
for (const [file, load] of Object.entries(scenes)) {
  const name = /(\w+)\.prefab/.exec(file)![1]!;
  if (!played.some((kind) => games[kind]?.scene === name)) {
    console.error(`No player finds ${file}: base/games.ts or the lists in base/editions lack the game.`);
  }
  stage.defineScene(name, load);
}
