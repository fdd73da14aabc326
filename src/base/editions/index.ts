import type { Edition } from './Edition';
import { edition205 } from './edition205';
import { edition298 } from './edition298';
import { edition299 } from './edition299';

/** The editions, by the kind of their mahjong. */
export const editions: Readonly<Record<number, Edition | undefined>> = {
  205: edition205,
  298: edition298,
  299: edition299,
};

/** The games that can be played in an edition. */
export const gamesOf = ({ lobby, choice, besides }: Edition) => [
  ...new Set([...lobby, ...choice, ...besides]),
];
