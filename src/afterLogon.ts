import { type NodeData, stage } from './engine';

export { scene as lobbyScene } from './Lobby/LobbyScene.prefab';

// Games are loaded on demand: "GameScene205" is the export `scene` of Game205/GameScene205.prefab.ts. They stand here
// and not in `main.ts`, so that the build puts whatever they share with the lobby into the lobby's file.
const games = import.meta.glob<NodeData>('./Game*/*Scene*.prefab.ts', { import: 'scene' });
for (const [file, load] of Object.entries(games)) stage.defineScene(/(\w+)\.prefab/.exec(file)![1]!, load);
