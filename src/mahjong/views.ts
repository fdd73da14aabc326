export { sideOfChair } from '../base/tools/sides';

/** The place on the screen where a chair is shown; the own one is always the bottom. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionCount,
}

const { enDirectionNorth, enDirectionCount } = ViewDirection;

export const IS_VALID_DIRECTION = (view: number) => view >= enDirectionNorth && view < enDirectionCount;
