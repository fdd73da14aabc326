import { CMD_GF_DiamondFee, MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_DIAMOND_FEE } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import type { Cancel } from '../clock';
import type { TableRules } from '../games/TableGame';
import type { User } from '../users/User';
import { message } from '../wire/packet';
import { DissolveVote } from './DissolveVote';
import { goldNeeded, isAboutGold, tableFee } from './friendRules';
import type { Member } from './Member';
import { scoreMessage, statusMessage } from './people';
import type { Room } from './Room';
import { Table } from './Table';
import { closeMessage, friendTableInfo, tableStatus } from './tableMessages';

/** Seconds without any player at the table until it ends. */
const DESERTED_SECONDS = 600;

/**
 * A private table with a number. It keeps its players' seats, and ends after its rounds or when the players
 * dissolve it.
 */
export class FriendTable extends Table {
  readonly description: string;
  /** The last vote. */
  private vote?: DissolveVote;
  private stopExpecting?: Cancel;
  private isBilled = false;

  constructor(
    id: number,
    room: Room,
    readonly number: string,
    readonly owner: User,
    readonly rules: TableRules,
  ) {
    super(id, room);
    const about = isAboutGold(rules) ? `金币 底分${rules.df}` : '积分';
    const own = room.info.game.describe?.(rules);
    this.description = [`${rules.js}局`, about, own].filter(Boolean).join(' ');
  }

  override get friend() {
    return this;
  }

  get leastGold() {
    return goldNeeded(this.rules, false);
  }

  /** Bots wait until all players are ready: before that, more friends may be on their way. */
  get wantsBots() {
    return this.players.every((player) => player.isReady && !player.isAway);
  }

  /** A player alone first has to pass on the number, and friends have to type it. */
  get botDelay() {
    return this.players.length > 1 ? 1 : 4;
  }

  /** The game waits for players who are away, until its own clock runs out. */
  isAbsent(member: Member) {
    return member.isBot;
  }

  override introduce(member: Member) {
    member.send(friendTableInfo(this));
    super.introduce(member);
  }

  override ready(member: Member) {
    super.ready(member);
    this.bots.comeSoon();
  }

  override attach(member: Member) {
    super.attach(member);
    this.vote?.show(member);
    this.bots.comeSoon();
  }

  override leave(member: Member) {
    const { isOnlooker } = member;
    super.leave(member);
    if (this.isOpen && !isOnlooker) this.expectPlayers();
  }

  depart(member: Member) {
    if (member.isOnlooker) return this.leave(member);
    this.tell(statusMessage(member));
    this.expectPlayers();
  }

  /** Before the first round, the owner ends the table and a guest leaves it. Later the players vote. */
  askToDissolve(asker: Member) {
    if (asker.isOnlooker) return;
    if (this.vote?.isOpen) return this.vote.answer(asker, true);
    if (this.round > 0) {
      this.vote = new DissolveVote(this, asker, (isDissolved) => {
        if (isDissolved) this.dissolve();
        else this.play.goOn();
      });
      this.play.pause();
      for (const bot of this.bots.seated) this.answerVote(bot, true);
    } else if (asker.user === this.owner) this.dissolve();
    else {
      asker.send(closeMessage('您已离开房间'));
      this.leave(asker);
    }
  }

  answerVote(member: Member, agrees: boolean) {
    if (!member.isOnlooker) this.vote?.answer(member, agrees);
  }

  dissolve() {
    this.finish(true);
  }

  override beforeResult() {
    if (this.room.info.game.billFirst && this.round >= this.rules.js) this.tellBill(false);
  }

  handOver() {
    if (this.round === 1) this.takeFee();
    if (this.round >= this.rules.js) return this.finish(false);
    for (const bot of this.bots.seated) this.bots.getReadySoon(bot);
  }

  /** Ends the table unless one of its players is there after a while. */
  private expectPlayers() {
    this.stopExpecting?.();
    this.stopExpecting = this.timers.after(DESERTED_SECONDS, () => {
      if (this.players.every((player) => player.isBot || player.isAway)) this.dissolve();
    });
  }

  /**
   * Takes the fee after the first round. A fee in gold changes the owner's purse, which the table is told at
   * once.
   */
  private takeFee() {
    const { users } = this.room.world;
    const { diamonds, gold } = tableFee(this.rules);
    const payer = this.players.find(({ user }) => user === this.owner);
    if (gold) users.book(this.owner, { gold: -Math.min(gold, this.owner.gold) });
    if (gold && payer) this.tell(scoreMessage(payer));
    if (!diamonds) return;
    users.book(this.owner, { diamonds: -Math.min(diamonds, this.owner.diamonds) });
    const record = fill(CMD_GF_DiamondFee, { diamond: diamonds, orig: diamonds });
    payer?.send(message(MDM_GF_FRAME, SUB_GF_DIAMOND_FEE, record));
  }

  /** Ends the table; with a bill if a round was played. */
  private finish(isDissolved: boolean) {
    if (this.play.isRunning) this.tell(tableStatus(this, false));
    if (!this.isBilled) this.tellBill(isDissolved);
    this.end();
  }

  private tellBill(isDissolved: boolean) {
    const bill = this.round > 0 && this.play.game.bill?.(this.totals, this.round, isDissolved);
    this.isBilled = true;
    this.tell(bill ? message(MDM_GF_GAME, ...bill) : closeMessage('房间已解散'));
  }
}
