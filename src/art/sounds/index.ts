import type { Sound } from '../../engine';
import type { EffectName } from './effects';
import type { MusicName } from './music';

export type { EffectName, MusicName };

/** Where our sounds lie. */
export const effect = (name: EffectName) => `sound/Effect/${name}`;
export const music = (name: MusicName) => `sound/Music/${name}`;

type Recipes = () => Promise<Record<string, Sound>>;

const folders = new Map<string, Recipes>([
  ['sound/Effect', async () => (await import('./effects')).effects],
  ['sound/Music', async () => (await import('./music')).music],
]);

/** Adds the sounds of a game by their folder. Their recipes load when the first one is played. */
export function addSounds(folder: string, recipes: Recipes) {
  folders.set(folder, recipes);
}

/** The recipe of the sound at a path. */
export async function soundByPath(path: string) {
  const end = path.lastIndexOf('/');
  const recipes = await folders.get(path.slice(0, Math.max(0, end)))?.();
  const name = path.slice(end + 1);
  return recipes && Object.hasOwn(recipes, name) ? recipes[name] : undefined;
}
