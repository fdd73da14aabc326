/*
 * Registers the lobby's pictures under their packaged paths as a side effect of being imported;
 * names that `rankRows` doesn't know give undefined.
 */
import type { PictureSource } from '../../engine/picture';
import { addPictures } from '../packaged';
import { listRow } from '../parts/rows';
import { roomPaths } from './rooms';
import { sortingPictures } from './sorting';

const rankRows: PictureSource = (name) => {
  if (name === 'self_base') return listRow('gold');
  return name === 'other_base' ? listRow() : undefined;
};

addPictures('textures/lobby', roomPaths);
addPictures('textures/lobby/roomlist', sortingPictures);
addPictures('textures/lobby/rank', rankRows);
