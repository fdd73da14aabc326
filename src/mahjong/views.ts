/** The place on the screen where a chair is shown; the own one is always the bottom. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionCount,
}

const { enDirectionNorth, enDirectionSouth, enDirectionCount } = ViewDirection;

export const IS_VALID_DIRECTION = (view: number) => view >= enDirectionNorth && view < enDirectionCount;

/** Chairs keep their distance, so with three players one view stays empty. */
export const viewOfChair = (chair: number, ownChair: number) =>
  (((chair + enDirectionCount - ownChair) % enDirectionCount) + enDirectionSouth) % enDirectionCount;
