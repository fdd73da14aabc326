import { editions, gamesOf } from '../../src/base/editions';
import type { OpenServices } from '../gate/services';
import { activities } from './activities';

/** The flag of the list. With 1 the list would open by itself once a day, with 2 after each log-on. */
const POPS_UP = 0;
/** Clients fetch the list again when this number has changed. */
const VERSION = 3;

export const activityServices: OpenServices = {
  '/active/getActivesVersion': () => ({ flag: POPS_UP, version: VERSION }),
  '/active/activelist': ({ query }) => {
    const edition = editions[Number(query.get('kindid'))];
    return activities.flatMap(({ title, url, game }, i) => {
      if (game && !(edition && gamesOf(edition).includes(game))) return [];
      const index = i + 1;
      return { id: 100 + index, index, title, img: `/active/${index}.svg`, url, imgver: VERSION, flag: 0 };
    });
  },
};
