/** Decides which of the screen's frames the game takes, so that fast screens do not double its work. */
export class Pace {
  /** Updates a second. */
  rate = 60;
  private due = 0;
  private last = 0;

  /** Time counts from here; `seconds` that have already passed come with the next frame. */
  start(now: number, seconds = 0) {
    this.last = now - seconds * 1000;
    this.due = now;
  }

  /** The seconds since the last frame that was taken, or null when this one is to be left out. */
  take(now: number) {
    // Takes frames up to 2 ms early, because screens are never exactly on time.
    if (now < this.due - 2) return null;
    this.due = Math.max(this.due + 1000 / this.rate, now);
    const seconds = (now - this.last) / 1000;
    this.last = now;
    return Math.max(0, seconds);
  }
}
