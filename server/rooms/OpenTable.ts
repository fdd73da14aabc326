import { GoldTable } from './GoldTable';
import type { Member } from './Member';
import { scoreMessage, statusMessage } from './people';

/** For a lost line to come back to its chair. */
const RETURN_SECONDS = 10;
/** Between two looks at what the bots still have. */
const LOOK_SECONDS = 15;

/** A table whose game never ends: whoever sits down plays at once, and whoever goes frees the chair. */
export class OpenTable extends GoldTable {
  override get takesPlayers() {
    return true;
  }

  override sit(member: Member, chair: number) {
    if (!this.play.isRunning) this.open();
    member.isReady = true;
    super.sit(member, chair);
  }

  /** The game first gives back what the player still has in it, then hears that the chair is free. */
  override leave(member: Member) {
    const { chair, isOnlooker } = member;
    if (!isOnlooker) {
      this.play.game.presenceChanged?.(chair);
      member.send(scoreMessage(member));
    }
    super.leave(member);
    if (!isOnlooker) this.play.game.presenceChanged?.(chair);
  }

  private open() {
    this.play.start();
    this.timers.every(LOOK_SECONDS, () => {
      // Those who have lost too much make room for others.
      for (const bot of this.bots.seated) if (bot.user.gold < this.leastGold) this.leave(bot);
    });
  }

  override depart(member: Member) {
    if (member.isOnlooker || member.line) return this.leave(member);
    this.play.game.presenceChanged?.(member.chair);
    this.tell(statusMessage(member));
    this.timers.after(RETURN_SECONDS, () => {
      if (member.isAway && member.table === this) this.leave(member);
    });
  }
}
