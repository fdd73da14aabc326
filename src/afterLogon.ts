import { editions, gamesOf } from './base/editions';
import { brought } from './base/games';
import { type NodeData, stage } from './engine';

export { scene as lobbyScene } from './Lobby/LobbyScene.prefab';

// Games are loaded on demand: "GameScene205" is the export `scene` of Game205/GameScene205.prefab.ts. They stand here
// and not in `main.ts`, so that the build puts whatever they share with the lobby into the lobby's file.
const scenes = import.meta.glob<NodeData>('./Game*/*Scene*.prefab.ts', { import: 'scene' });
for (const [file, load] of Object.entries(scenes)) {
  stage.defineScene(/(\w+)\.prefab/.exec(file)![1], async () => {
    const scene = await load();
    if (!scene) throw new Error(`${file} exports no "scene"`);
    return scene;
  });
}

const played = Object.values(editions).flatMap((edition) => gamesOf(edition!));
for (const [kind, { name, folder, scene }] of Object.entries(brought)) {
  if (!stage.hasScene(scene))
    console.error(`${name} has no scene: src/${folder}/${scene}.prefab.ts is missing`);
  if (!played.includes(Number(kind)))
    console.error(`No player finds ${name}: base/editions/ doesn't list ${kind}`);
}
