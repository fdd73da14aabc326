import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import * as ids from '../../../src/Game314/common/GameMessage314';
import { dateOf } from '../../calendar';
import type { Cancel } from '../../clock';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { configuration, describe, draw, type Prize, WAIT } from './prizes';

/** Seconds from a twist until the ball lies in the door. */
const TWIST = 8;
/**
 * After so many seconds the prize is handed over, even if the client has not reported that the ball has
 * dropped.
 */
const PATIENCE = 20;
const HISTORY = 20;
/** A player who comes back sees the machine for so many seconds before the prize is handed over. */
const ARRIVAL = 1;

/** What the machine remembers of a player between visits. */
interface Memory {
  /** A prize that was drawn, but not yet handed over. */
  prize?: Prize;
  /** The time from which the player may twist again. */
  freeAt: number;
  /** The player's last prizes. */
  lines: [time: string, text: string][];
}

const memories = new WeakMap<object, Memory>();

/**
 * A machine with one player. The prize is drawn at the twist, and handed over when the ball has dropped. A
 * player who leaves before that gets it on coming back.
 */
export class CapsuleGame implements TableGame {
  readonly status = 0;
  /** Cancels the timer that hands over the prize. */
  private stopWaiting: Cancel = () => {};
  /** Cancels the timer that reports the next free twist. */
  private stopClock: Cancel = () => {};

  constructor(readonly table: GameTable) {}

  startHand() {}

  show({ chair, isOnlooker }: Viewer) {
    if (this.memory.prize && !isOnlooker) {
      // A player who lost the line for a moment still sees the balls tumble.
      const tumbles = this.memory.freeAt - WAIT + TWIST - this.table.now();
      this.handOverAfter(Math.max(ARRIVAL, tumbles), chair);
    }
    const szRoomInfo = toGbk(this.table.description);
    const lines = this.memory.lines.map((line) => history(line, true));
    return {
      snapshot: fill(ids.CMD_S_StatusFree, { nLen: szRoomInfo.length, szRoomInfo }),
      messages: [[ids.SUB_S_GAME_CONFIG, configuration()], ...lines, ...this.luck()] satisfies GameMessage[],
    };
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub === ids.SUB_C_PLAY_ANI_STOP) this.handOver(chair);
    else if (packet.sub === ids.SUB_C_PLAY_NIU_YI_NIU)
      this.twist(chair, packet.read(ids.struct_play_niu).play_level);
  }

  /** A player who leaves gets the prize on coming back, to see what it is. */
  presenceChanged() {
    this.stopWaiting();
  }

  private twist(chair: number, play_level: number) {
    const { memory } = this;
    const mayTwist = !memory.prize && this.secondsLeft === 0 && play_level === ids.CheckBoxEnum.CheckBoxLuck;
    if (!mayTwist) return this.tellLuck();
    memory.prize = draw(this.table.random());
    memory.freeAt = this.table.now() + WAIT;
    this.table.tell(
      ids.SUB_C_PLAY_NIU_YI_NIU,
      fill(ids.struct_play_niu, { play_level, int_chair_id: chair }),
    );
    this.handOverAfter(PATIENCE, chair);
  }

  private handOverAfter(seconds: number, chair: number) {
    this.stopWaiting();
    this.stopWaiting = this.table.after(seconds, () => this.handOver(chair));
  }

  private handOver(int_chair_id: number) {
    const { memory } = this;
    const { prize } = memory;
    if (!prize) return;
    memory.prize = undefined;
    this.stopWaiting();
    const [awardType, award] = prize;
    const line: Memory['lines'][number] = [dateOf(this.table.now()), describe(prize)];
    memory.lines = [...memory.lines, line].slice(-HISTORY);
    this.table.tell(ids.SUB_S_GAME_AWARD, fill(ids.struct_game_award, { int_chair_id, awardType, award }));
    this.table.tell(...history(line, false));
    this.pay(int_chair_id, prize);
    this.tellLuck();
  }

  private pay(chair: number, [type, amount]: Prize) {
    if (type === ids.AwardTypeEnum.Award_Gift) this.table.giveVouchers(chair, amount);
    else if (type === ids.AwardTypeEnum.Award_Diamond) this.table.giveDiamonds(chair, amount);
    else {
      this.table.book([amount]);
      this.table.tellPurse(chair);
    }
  }

  private tellLuck() {
    for (const message of this.luck()) this.table.tell(...message);
  }

  /** Tells whether the next twist is free. If it is not, the message is sent again when it is. */
  private luck(): GameMessage[] {
    const int_left_time = this.secondsLeft;
    const state = fill(ids.struct_luck_play, {
      check_type: ids.CheckBoxEnum.CheckBoxLuck,
      bool_check: Number(int_left_time > 0),
    });
    if (int_left_time === 0) return [[ids.SUB_S_LUCK_PLAY, state]];
    this.stopClock();
    this.stopClock = this.table.after(int_left_time, () => this.tellLuck());
    return [
      [ids.SUB_S_LUCK_LEFT_TIME, fill(ids.struct_luck_left_time, { int_left_time })],
      [ids.SUB_S_LUCK_PLAY, state],
    ];
  }

  private get secondsLeft() {
    return Math.max(0, Math.ceil(this.memory.freeAt - this.table.now()));
  }

  get memory() {
    const person = this.table.person(0) ?? this;
    const known = memories.get(person) ?? { freeAt: 0, lines: [] };
    memories.set(person, known);
    return known;
  }
}

function history([time, text]: Memory['lines'][number], isOld: boolean): GameMessage {
  const line = { bool_enter: Number(isOld), szAwardInfoTime: toGbk(time), szAwardInfo: toGbk(text) };
  return [ids.SUB_S_GAME_AWARD_INFO, fill(ids.struct_award_info, line)];
}
