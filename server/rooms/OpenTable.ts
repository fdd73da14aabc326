import { GoldTable } from './GoldTable';
import type { Member } from './Member';
import { scoreMessage, statusMessage } from './people';

/** Seconds for which the chair is kept after a lost line. */
const RETURN_SECONDS = 10;
/** Seconds between two looks at all gold. */
const LOOK_SECONDS = 15;

/**
 * A table of a game that never ends. Players join the running game at once, and free the chair when they
 * leave.
 */
export class OpenTable extends GoldTable {
  override get takesPlayers() {
    return true;
  }

  override sit(member: Member, chair: number) {
    if (!this.play.isRunning) this.open();
    member.isReady = true;
    super.sit(member, chair);
  }

  /**
   * Before the player leaves, the game refunds what is still at stake; afterwards it is told that the chair
   * is free.
   */
  override leave(member: Member) {
    const { chair, isOnlooker } = member;
    if (!isOnlooker) {
      this.play.game.presenceChanged?.(chair);
      member.send(scoreMessage(member));
    }
    super.leave(member);
    if (!isOnlooker) this.play.game.presenceChanged?.(chair);
  }

  /** Tells what all players carry now: they went on winning and losing while the member's client loaded. */
  override attach(member: Member) {
    for (const player of this.players) member.send(scoreMessage(player));
    super.attach(member);
  }

  private open() {
    this.play.start();
    this.timers.every(LOOK_SECONDS, () => {
      // Bots that have lost too much make room for others.
      for (const bot of this.bots.seated) if (bot.user.gold < this.leastGold) this.leave(bot);
      // Some gold comes from elsewhere, as from a sale on the market.
      for (const { chair } of this.players) this.play.tellPurse(chair);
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
