import type { Cancel } from '../clock';
import { Member } from './Member';
import { statusMessage } from './people';
import { Table } from './Table';
import { closeMessage } from './tableMessages';

const READY_SECONDS = 20;
/** For the client's own clock, which leaves by itself, to end first. */
const GRACE_SECONDS = 3;
/** For a lost line to come back, before the game plays in the player's place. */
const RETURN_SECONDS = 10;

/** A table of a gold room: bots fill it up, and nobody holds up the others for long. */
export class GoldTable extends Table {
  readonly rules = { js: 0, df: this.room.info.base, feetype: 2 };
  readonly description = `${this.room.info.name} 底分${this.room.info.base}`;
  private readonly patience = new Map<Member, Cancel>();

  /** Whoever comes may have a bot's chair, but not during a hand. */
  get chairForGuest() {
    if (this.play.isRunning) return undefined;
    return this.freeChair ?? this.players.find((player) => player.isBot)?.chair;
  }

  isAbsent(member: Member) {
    return member.isBot || member.hasLeft;
  }

  override sit(member: Member, chair: number) {
    const bot = this.seats[chair];
    if (bot) this.leave(bot);
    super.sit(member, chair);
    if (member.isBot) this.readySoon(member);
    else this.expectReady(member);
    this.fillSoon();
  }

  override leave(member: Member) {
    this.forgetPatience(member);
    super.leave(member);
    if (member.isBot) this.room.world.users.dismissBot(member.user);
    this.fillSoon();
  }

  override ready(member: Member) {
    const { minGold } = this.room.info;
    if (member.user.gold < minGold) return this.sendAway(member, lacksGold(minGold));
    this.forgetPatience(member);
    super.ready(member);
  }

  override attach(member: Member) {
    super.attach(member);
    this.showReadyClock(member);
  }

  depart(member: Member) {
    if (member.isOnlooker || !this.isPlaying(member.chair)) return this.leave(member);
    if (member.line) this.giveUp(member);
    else this.timers.after(RETURN_SECONDS, () => member.isAway && this.giveUp(member));
    this.tell(statusMessage(member));
  }

  protected handOver() {
    for (const player of this.players) {
      if (player.isBot) this.readySoon(player);
      else if (player.isAway) this.leave(player);
      else this.expectReady(player);
    }
  }

  private giveUp(member: Member) {
    if (member.table !== this) return;
    member.hasLeft = true;
    this.play.game.presenceChanged?.(member.chair);
  }

  private expectReady(member: Member) {
    if (member.isReady) return;
    this.forgetPatience(member);
    const leave = () => this.sendAway(member, '长时间未准备，您被系统自动离开，请重新进入');
    this.patience.set(member, this.timers.after(READY_SECONDS + GRACE_SECONDS, leave));
    if (member.isAttached) this.showReadyClock(member);
  }

  private showReadyClock(member: Member) {
    if (member.isReady || member.isOnlooker || this.play.isRunning) return;
    this.play.showReadyClock(member, READY_SECONDS);
  }

  private forgetPatience(member: Member) {
    this.patience.get(member)?.();
    this.patience.delete(member);
  }

  private sendAway(member: Member, reason: string) {
    member.send(closeMessage(reason));
    this.leave(member);
  }

  private fillSoon() {
    if (this.isOpen) this.timers.after(this.room.world.options.botsAfter, () => this.fillUp());
  }

  private fillUp() {
    const { users, random } = this.room.world;
    for (let chair = this.freeChair; chair !== undefined; chair = this.freeChair) {
      if (this.play.isRunning) return;
      const user = users.hireBot();
      user.gold = Math.floor(this.room.info.minGold * (3 + 5 * random()) + 10_000 * random());
      this.sit(new Member(user, this.room), chair);
    }
  }

  private readySoon(bot: Member) {
    this.timers.after(0.5 + this.room.world.random(), () => {
      if (bot.table !== this) return;
      if (bot.user.gold < this.room.info.minGold) this.leave(bot);
      else this.ready(bot);
    });
  }
}

/** The codes make the client offer gold: 100 in round brackets, what is needed in square ones. */
export const lacksGold = (needed: number) => `您的金币少于${needed}，不能进行游戏(100)[${needed}]`;
