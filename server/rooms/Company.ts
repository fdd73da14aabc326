import { PROP_PRICE, props } from '../../src/base/facts/props';
import {
  CMD_GF_ApplyLook,
  CMD_GF_SendGift,
  MDM_GF_FRAME,
  SUB_GF_APPLYLOOK,
  SUB_GF_SENDGIFT,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { message } from '../wire/packet';
import { Member } from './Member';
import { scoreMessage } from './people';
import type { Table } from './Table';

const PHRASES = 7;
const EMOTIONS = 24;
/** Seconds for which a bot stays as an onlooker. */
const VISIT = 60;

/** What bots do besides playing: they answer players, throw things back, and come to look on. */
export class Company {
  private isAnswering = false;
  private visitor?: Member;

  constructor(private readonly table: Table) {}

  /** A player has sent a phrase, an emotion or a text. A bot answers, and another one may come to look on. */
  hear(speaker: Member) {
    const { timers } = this.table;
    if (speaker.isBot || this.isAnswering) return;
    this.isAnswering = true;
    timers.after(1.5 + this.chance(2), () => {
      this.isAnswering = false;
      this.answer();
    });
    if (!this.visitor && !speaker.isOnlooker) timers.after(6, () => this.visit(speaker));
  }

  /** A player has thrown something at a bot, which throws something back. */
  throwBack(bot: Member, at: Member) {
    this.table.timers.after(2.5 + this.chance(1), () => {
      if (bot.table === this.table && at.table === this.table) {
        throwProp(bot, at, Math.floor(this.chance(props.length)));
      }
    });
  }

  private answer() {
    const { seated } = this.table.bots;
    const bot = seated[Math.floor(this.chance(seated.length))];
    if (!bot) return;
    const isPhrase = this.chance(1) < 0.5;
    const number = Math.floor(this.chance(isPhrase ? PHRASES : EMOTIONS));
    this.table.play.gesture(bot.chair, isPhrase ? 'phrase' : 'emotion', number);
  }

  /** Brings a bot as an onlooker, who asks the player to see the cards. */
  private visit(player: Member) {
    const { table } = this;
    if (this.visitor || player.table !== table || !table.play.isRunning) return;
    const visitor = new Member(table.room.world.users.hireBot(), table.room);
    this.visitor = visitor;
    table.watch(visitor, player.chair);
    const question = fill(CMD_GF_ApplyLook, { chairid: player.chair, userid: player.user.id });
    table.timers.after(2, () => player.send(message(MDM_GF_FRAME, SUB_GF_APPLYLOOK, question)));
    table.timers.after(VISIT, () => {
      if (visitor.table === table) table.leave(visitor);
    });
  }

  private chance(most: number) {
    return most * this.table.room.world.random();
  }
}

/** Shows the throw to the whole table, and takes its price. False when the player can't pay. */
export function throwProp(from: Member, to: Member, gift: number) {
  const { table, user } = from;
  if (!table?.room.world.users.book(user, { gold: -PROP_PRICE })) return false;
  const flight = fill(CMD_GF_SendGift, {
    from: from.chair,
    to: to.chair,
    gift,
    fromuserid: user.id,
    touserid: to.user.id,
  });
  table.tell(message(MDM_GF_FRAME, SUB_GF_SENDGIFT, flight));
  table.tell(scoreMessage(from));
  return true;
}
