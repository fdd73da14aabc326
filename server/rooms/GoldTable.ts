import type { Cancel } from '../clock';
import type { Member } from './Member';
import { statusMessage } from './people';
import { Table } from './Table';
import { closeMessage } from './tableMessages';

const READY_SECONDS = 20;
/** Seconds for a player who keeps no other player waiting. */
const UNHURRIED_SECONDS = 60;
/** Extra seconds, so that the client's own clock ends first and the client leaves by itself. */
const GRACE_SECONDS = 3;
/** Seconds for a player to come back after a lost line, before the game plays in their place. */
const RETURN_SECONDS = 10;

/** A table of a gold room. Bots fill it up, and a player who keeps the others waiting is sent away. */
export class GoldTable extends Table {
  readonly rules = {
    ...this.room.info.game.goldRules?.(this.room.info.station),
    js: 0,
    df: this.room.info.base,
    feetype: 2,
  };
  readonly description = `${this.room.info.name} 底分${this.room.info.base}`;
  readonly wantsBots = true;
  readonly botDelay = 1;
  readonly leastGold = this.room.info.minGold;
  private readonly patience = new Map<Member, Cancel>();
  /**
   * Players whose line was lost longer ago than the hand waits. They keep the seat until the next hand has
   * waited for them, too.
   */
  private readonly missing = new Set<Member>();

  isAbsent(member: Member) {
    return member.isBot || member.hasLeft || (member.isAway && this.missing.has(member));
  }

  override sit(member: Member, chair: number) {
    super.sit(member, chair);
    if (member.isBot) return;
    this.expectReady(member);
    // One who was alone had more time, and now keeps somebody waiting.
    const others = this.otherPlayers(member);
    if (others.length === 1) this.expectReadyAnew(others[0]);
  }

  override leave(member: Member) {
    this.forgetPatience(member);
    this.missing.delete(member);
    super.leave(member);
  }

  override ready(member: Member) {
    if (member.user.gold < this.leastGold) return this.sendAway(member, lacksGold(this.leastGold));
    this.forgetPatience(member);
    super.ready(member);
  }

  /** A player who comes back in the last second is not sent away while the client opens the table. */
  override comeBack(member: Member) {
    super.comeBack(member);
    this.expectReadyAnew(member);
  }

  /** The time to get ready begins anew when the player sees the table. One who is ready may be awaited. */
  override attach(member: Member) {
    super.attach(member);
    this.expectReadyAnew(member);
    if (!member.isOnlooker) this.startWhenReady();
  }

  /** No hand begins without a player who has lost the line between two hands. */
  protected override isPrepared(member: Member) {
    return member.isReady && !member.isAway;
  }

  depart(member: Member) {
    const isPlaying = this.isPlaying(member.chair);
    if (member.isOnlooker || (member.line && !isPlaying)) return this.leave(member);
    this.missing.delete(member);
    if (isPlaying) this.departFromHand(member);
    else this.expectReady(member);
    this.tell(statusMessage(member));
  }

  handOver() {
    for (const player of this.players) {
      if (player.isBot) this.bots.getReadySoon(player);
      else if (player.hasLeft) this.leave(player);
      else this.expectReady(player);
    }
  }

  dissolve() {
    this.tell(closeMessage('牌桌出现故障，请重新进入'));
    this.end();
  }

  private departFromHand(member: Member) {
    member.hasLeft ||= member.line !== undefined;
    if (member.hasLeft) this.play.game.presenceChanged?.(member.chair);
    else this.timers.after(RETURN_SECONDS, () => this.miss(member));
  }

  private miss(member: Member) {
    if (member.table !== this || !member.isAway) return;
    this.missing.add(member);
    this.play.game.presenceChanged?.(member.chair);
  }

  private expectReadyAnew(member: Member) {
    if (!member.isOnlooker && !this.play.isRunning) this.expectReady(member);
  }

  /** Gives the player a while to get ready, and to come back after a lost line. */
  private expectReady(member: Member) {
    this.forgetPatience(member);
    if (this.isPrepared(member)) return;
    const leave = () => this.sendAway(member, '长时间未准备，您被系统自动离开，请重新进入');
    const seconds = this.readySeconds(member) + GRACE_SECONDS;
    this.patience.set(member, this.timers.after(seconds, leave));
    if (member.isAttached) this.showReadyClock(member);
  }

  private showReadyClock(member: Member) {
    if (member.isReady || member.isOnlooker || this.play.isRunning) return;
    this.play.showReadyClock(member, this.readySeconds(member));
  }

  private readySeconds(member: Member) {
    return this.otherPlayers(member).length > 0 ? READY_SECONDS : UNHURRIED_SECONDS;
  }

  private otherPlayers(member: Member) {
    return this.players.filter((player) => player !== member && !player.isBot);
  }

  private forgetPatience(member: Member) {
    this.patience.get(member)?.();
    this.patience.delete(member);
  }

  private sendAway(member: Member, reason: string) {
    member.send(closeMessage(reason));
    this.leave(member);
  }
}

/**
 * The client reads the codes in this text: 100 in round brackets makes it offer gold, square brackets name
 * the amount needed. The text asks nothing, because some games show it without an offer.
 */
export const lacksGold = (needed: number) => `您的金币不足[${needed}]，购买金币后可以继续游戏！(100)`;
