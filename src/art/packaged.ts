import type { Picture, PictureSource } from '../engine/picture';
import { roomPaths } from './lobby/rooms';
import { sortingPictures } from './lobby/sorting';
import { markAtlas } from './marks/atlas';
import { listRow } from './parts/rows';
import { packagedPlayers } from './playerPictures';

const rankRows: PictureSource = (name) => {
  if (name === 'self_base') return listRow('gold');
  return name === 'other_base' ? listRow() : undefined;
};

/** Where pictures lie that code and stored settings call by a path. */
const folders: Record<string, PictureSource> = {
  'textures/sprite_public': markAtlas,
  'textures/scene_game121': markAtlas,
  'textures/game_scene119': markAtlas,
  'textures/lobby': (name) => roomPaths(name) ?? packagedPlayers(`textures/lobby/${name}`),
  'textures/lobby/roomlist': sortingPictures,
  'textures/lobby/rank': (name) => rankRows(name) ?? markAtlas(`rank_${name}`),
};

/** An unknown path has no picture; a sprite then shows nothing. */
export function pictureByPath(path: string): Picture | undefined {
  const end = path.lastIndexOf('/');
  const folder = path.slice(0, Math.max(0, end));
  return Object.hasOwn(folders, folder) ? folders[folder]!(path.slice(end + 1)) : packagedPlayers(path);
}
