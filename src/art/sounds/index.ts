import type { Sound } from '../../engine';
import type { EffectName } from './effects';
import type { MusicName } from './music';

export type { EffectName, MusicName };

/** Where our sounds lie. */
export const effect = (name: EffectName) => `sound/Effect/${name}`;
export const music = (name: MusicName) => `sound/Music/${name}`;

/** What lies at a path. The recipes come when the first sound is wanted. */
export async function soundByPath(path: string): Promise<Sound | undefined> {
  const [, folder, name = ''] = /^sound\/(Effect|Music)\/(\w+)$/.exec(path) ?? [];
  if (!folder) return undefined;
  const recipes: Record<string, Sound> =
    folder === 'Effect' ? (await import('./effects')).effects : (await import('./music')).music;
  return Object.hasOwn(recipes, name) ? recipes[name] : undefined;
}
