import type { Cancel } from '../clock';
import type { User } from '../users/User';
import { Member } from './Member';
import type { Table } from './Table';

/** The bots of a table. They take free chairs, and make room for players. */
export class Bots {
  private stopWaiting?: Cancel;

  constructor(private readonly table: Table) {}

  get seated() {
    return this.table.players.filter((player) => player.isBot);
  }

  /** Lets bots come after a while, counted anew whenever the players change. */
  comeSoon() {
    const { isOpen, timers, room, botDelay } = this.table;
    this.stopWaiting?.();
    if (isOpen) this.stopWaiting = timers.after(botDelay * room.world.options.botsAfter, () => this.come());
  }

  /**
   * Brings a bot whom a player has invited. It does not come if it plays elsewhere, or if no chair is free.
   */
  call(user: User, wanted: number) {
    const { table } = this;
    const chair = table.seats[wanted]?.isBot ? table.freeChair : table.chairFor(wanted);
    if (chair === undefined || table.room.world.members.has(user.id)) return;
    user.gold = Math.max(user.gold, 3 * table.leastGold);
    this.seat(user, chair);
  }

  getReadySoon(bot: Member) {
    this.table.timers.after(0.5 + this.table.room.world.random(), () => {
      if (bot.table === this.table) this.table.ready(bot);
    });
  }

  private come() {
    const { table } = this;
    const { users, random } = table.room.world;
    if (!table.takesPlayers || !table.wantsBots) return;
    for (let chair = table.freeChair; chair !== undefined; chair = table.freeChair) {
      const user = users.hireBot();
      user.gold = Math.floor(table.leastGold * (3 + 5 * random()) + 10_000 * random());
      this.seat(user, chair);
    }
  }

  private seat(user: User, chair: number) {
    const { room } = this.table;
    const bot = new Member(user, room);
    room.world.members.set(user.id, bot);
    this.table.sit(bot, chair);
    this.getReadySoon(bot);
  }
}
