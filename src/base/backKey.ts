/** Something that lies open over a scene. */
export interface Closable {
  /** Gives whether it made use of the key. */
  goBack(): boolean;
  /** What it takes of the screen's height, in design units from the lower edge. */
  readonly span: { bottom: number; top: number };
}

const open: Closable[] = [];

/**
 * The key that leaves a place belongs to what was opened last. Only when that has
 * no use for it does the scene get it.
 */
export const backKey = {
  opened(one: Closable): void {
    backKey.closed(one);
    open.push(one);
  },

  closed(one: Closable): void {
    const index = open.indexOf(one);
    if (index >= 0) open.splice(index, 1);
  },

  /** What was opened last. */
  get top(): Closable | undefined {
    return open.at(-1);
  },

  press(): boolean {
    return open.at(-1)?.goBack() ?? false;
  },
};
