import type { OpenServices } from '../gate/services';
import { activities } from './activities';

/** The flag of the list. With 1 the list would open by itself once a day, with 2 after each log-on. */
const POPS_UP = 0;
/** Clients fetch the list again when this number has changed. */
const VERSION = 2;

export const activityServices: OpenServices = {
  '/active/getActivesVersion': () => ({ flag: POPS_UP, version: VERSION }),
  '/active/activelist': () =>
    activities.map(({ title, url }, i) => {
      const index = i + 1;
      return { id: 100 + index, index, title, img: `/active/${index}.svg`, url, imgver: VERSION, flag: 0 };
    }),
};
