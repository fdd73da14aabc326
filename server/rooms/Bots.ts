import type { Cancel } from '../clock';
import type { User } from '../users/User';
import { Member } from './Member';
import type { Table } from './Table';

/** They take the chairs that stay free at a table, and never hold up its people. */
export class Bots {
  private stopWaiting?: Cancel;

  constructor(private readonly table: Table) {}

  get seated() {
    return this.table.players.filter((player) => player.isBot);
  }

  /** Unless something else happens before: people come first. */
  comeSoon() {
    const { isOpen, timers, room, botDelay } = this.table;
    this.stopWaiting?.();
    if (isOpen) this.stopWaiting = timers.after(botDelay * room.world.options.botsAfter, () => this.come());
  }

  /** A player has called this one, who comes unless there is no room, or another table to play at. */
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
