import { type NodeData, part } from '../../engine';
import type { Feature } from './Feature';

/** Each file `rules/Rule205Layer.prefab.ts` brings the dialog of a game: the scene's `m_pRule205Layer`. */
const dialogs = import.meta.glob<NodeData>('../rules/Rule*Layer.prefab.ts', {
  eager: true,
  import: 'dialog',
});

/** Rules of new friend rooms, by game. */
export const friendRules: Feature[] = Object.values(dialogs).map((tree) => {
  const { type } = tree.components!.find((one) => one.type.id === tree.name)!;
  return { isThere: () => true, obeys: {}, tree, brings: { [`m_p${type.id}`]: part(type, type.id) } };
});
