/*
 * Changes how a table's server speaks, without changing what it means: messages of one moment are
 * reordered, resized, split, dropped or joined by others, and packets are merged or cut. A habit
 * is made from an evening, which holds the game's manners, the table, the own user's id and random
 * numbers, and it yields tell for messages, send for packets. The teach function at the end makes
 * the evening and hands the habit to the table. Size and status habits depend on the records that
 * layouts has noted for the bodies.
 */
import { statusMessage } from '../../../server/rooms/people';
import type { Table } from '../../../server/rooms/Table';
import { type Message, message } from '../../../server/wire/packet';
import {
  type CMD_GR_TableStatus,
  CMD_GR_UserStatus,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_COME,
  SUB_GR_USER_STATUS,
} from '../../../src/base/CMD_Game';
import {
  INVALID_TABLE,
  tagUserInfoHead,
  US_FREE,
  US_NULL,
  US_PLAY,
  US_SIT,
} from '../../../src/base/GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_SCENE } from '../../../src/base/GlobalFrame';
import { fill } from '../../../src/base/record';
import type { HeadlessPlayer } from '../support/PlayerSeat';
import type { PlayTable } from '../support/PlayTable';
import type { Habit } from '../support/speakBy';
import { layouts } from './layouts';
import type { Manners } from './manners';

/** What a habit can look at while a hand is played. */
interface Evening {
  manners: Manners;
  table: Table;
  /**
   * The user id of the player with the screen; 0 until somebody has entered.
   */
  own: number;
  random(): number;
}

const isGame = ({ main }: Message) => main === MDM_GF_GAME;
const isSub = (sub: number) => (message: Message) => isGame(message) && message.sub === sub;
const isState = ({ main, sub }: Message) => main === MDM_GF_FRAME && sub === SUB_GF_SCENE;
const isTableStatus = ({ main, sub }: Message) => main === MDM_GR_STATUS && sub === SUB_GR_TABLE_STATUS;
/**
 * Finds the record by the identity of the body, so it works only for a body as the server made it,
 * not for a copy or a cut one. Ask isTableStatus first, since other records lack this field.
 */
const isPlaying = ({ body }: Message) => (layouts.get(body) as CMD_GR_TableStatus).bPlayStatus !== 0;

/** Puts all messages of a kind before or behind the others of the moment. */
const first = (messages: Message[], isIt: (message: Message) => boolean) => [
  ...messages.filter(isIt),
  ...messages.filter((message) => !isIt(message)),
];
/**
 * Both groups keep their own order: a, C, b with C as the match becomes a, b, C.
 */
const last = (messages: Message[], isIt: (message: Message) => boolean) =>
  first(messages, (message) => !isIt(message));

/** Where a record's last list of bytes or text begins; undefined if it ends otherwise. */
function lastList({ body }: Message) {
  // Sorts a copy, because the field list belongs to the record's type and is used by others. The
  // field with the highest offset is the one that ends the body.
  const fields = layouts.get(body)?.fieldType ?? [];
  const field = [...fields].sort((one, other) => other.Offset - one.Offset)[0];
  return field && field.Size > 0 && field.width === 1 ? field.Offset : undefined;
}

/**
 * Cuts zeros from the end, but never into the fields before the list. With a list from byte 4, the
 * body 1 0 0 0 5 6 0 0 becomes 1 0 0 0 5 6, and a list of nothing but zeros shrinks to length 0,
 * which leaves 4 bytes.
 */
function withoutTail(message: Message) {
  const least = lastList(message);
  let { length } = message.body;
  if (least === undefined) return message;
  while (length > least && message.body[length - 1] === 0) length--;
  return { ...message, body: message.body.subarray(0, length) };
}

const longer = (message: Message) => ({
  ...message,
  body: Uint8Array.from([...message.body, ...Array(8).fill(0)]),
});

/** Changes the size of all messages that may have another one. */
const resized =
  (change: (message: Message) => Message) =>
  ({ manners }: Evening): Habit => ({
    tell: (messages) =>
      messages.map((message) => {
        // Game messages may change unless the manners want them exact or they are empty. Of the
        // others only the table's state may change, and only if its size need not be exact.
        const isFixed = isGame(message)
          ? manners.exact.includes(message.sub) || message.body.length === 0
          : !isState(message) || manners.exactState;
        return isFixed ? message : change(message);
      }),
  });

/** Tells the start and the end of a hand user by user. */
const oneByOne =
  (order: (ids: number[], own: number) => number[]) =>
  (evening: Evening): Habit => ({
    tell: (messages) =>
      messages.flatMap((message) => {
        if (!isTableStatus(message)) return message;
        const { table, own } = evening;
        const status = isPlaying(message) ? US_PLAY : US_SIT;
        // The players are read when the message is told, as they come and go during the evening.
        // An order may name an id twice, so each id is looked up again.
        const ids = table.players.map(({ user }) => user.id);
        // The last message of a table comes when it is empty.
        return (ids.length > 0 ? order(ids, own) : []).map((id) =>
          statusMessage(table.players.find(({ user }) => user.id === id)!, status),
        );
      }),
  });
const others = (ids: number[], own: number) => ids.filter((id) => id !== own);

/** Tells the bill of friends right before or behind the last result. */
const billed =
  (isFirst: boolean) =>
  ({ manners }: Evening): Habit => ({
    // Takes the bill out first and then looks for the result among the rest. From R1, x, R2, bill
    // the first way makes bill, R1, x, R2 and the second R1, x, R2, bill. Without a result in the
    // moment the first way changes nothing, while the second has position 0 and puts a bill in
    // front.
    tell: (messages) => {
      const rest = messages.filter((message) => !isSub(manners.bill)(message));
      const isResult = (message: Message) => manners.results.some((sub) => isSub(sub)(message));
      const at = isFirst ? rest.findIndex(isResult) : rest.findLastIndex(isResult) + 1;
      return at < 0
        ? messages
        : [...rest.slice(0, at), ...messages.filter(isSub(manners.bill)), ...rest.slice(at)];
    },
  });

/** Somebody who goes from table to table. */
const passerby = (wTableID: number, cbUserStatus: number) =>
  message(
    MDM_GR_USER,
    SUB_GR_USER_STATUS,
    fill(CMD_GR_UserStatus, { dwUserID: 9001, wTableID, wChairID: 0, cbUserStatus }),
  );

/**
 * Each entry is a function that makes a habit, so what a habit remembers starts empty for each
 * table.
 */
export const habits: Record<string, (evening: Evening) => Habit> = {
  'lists end with their last entry': resized(withoutTail),
  'records are longer': resized(longer),
  'a moment comes in one piece': () => ({ send: (packets) => [Uint8Array.from(Buffer.concat(packets))] }),
  'packets are cut anywhere': ({ random }) => ({
    send: (packets) =>
      packets.flatMap((packet) => {
        // A packet of 10 bytes and a random 0.37 give parts of 3 and 7 bytes. The cut may fall at
        // 0, and the empty part is then left out.
        const at = Math.floor(random() * packet.length);
        return [packet.subarray(0, at), packet.subarray(at)].filter(({ length }) => length > 0);
      }),
  }),
  'players are told one by one, the own user first': oneByOne((ids, own) => [own, ...others(ids, own)]),
  'players are told one by one, the own user last': oneByOne((ids, own) => [...others(ids, own), own]),
  'players are told one by one, the own user twice': oneByOne((ids, own) => [own, ...others(ids, own), own]),
  'everybody is told again with each hand': (evening) => ({
    tell: (messages) =>
      messages.flatMap((message) =>
        isTableStatus(message) && isPlaying(message)
          ? [message, ...evening.table.players.map((player) => statusMessage(player, US_PLAY))]
          : message,
      ),
  }),
  'the hand begins before the table does': ({ manners }) => ({
    // Moves the table statuses that precede the start right behind it: T, x, S, y becomes x, S, T,
    // y. Without a start both searches give -1, and the slices put the messages together as they
    // were.
    tell: (messages) => {
      const at = messages.findIndex(isSub(manners.start));
      const early = at < 0 ? [] : messages.slice(0, at).filter(isTableStatus);
      const rest = messages.filter((message) => !early.includes(message));
      const start = rest.findIndex(isSub(manners.start));
      return [...rest.slice(0, start + 1), ...early, ...rest.slice(start + 1)];
    },
  }),
  'settings are told once': ({ manners }) => {
    const told = new Set<string>();
    return {
      tell: (messages) =>
        messages.filter((message) => {
          if (!isGame(message) || !manners.settings.includes(message.sub)) return true;
          // The key holds all bytes, so a setting with a new value is told again.
          const text = `${message.sub} ${message.body}`;
          // Adding returns the set itself, which counts as true and lets the message pass.
          return !told.has(text) && told.add(text);
        }),
    };
  },
  'clocks come first': ({ manners }) => ({ tell: (messages) => first(messages, isSub(manners.clock)) }),
  'clocks come last': ({ manners }) => ({ tell: (messages) => last(messages, isSub(manners.clock)) }),
  'the bill comes before the last result': billed(true),
  'the bill comes after the last result': billed(false),
  'after a lost line only the least is told again': (evening) => {
    const { manners } = evening;
    let isKnown = false;
    /** The hand's last message of each kind, mostly for each chair: what has changed since then is told in any case. */
    const told = new Map<string, string>();
    const note = (message: Message) => {
      const isShared = manners.shared?.includes(message.sub);
      // The first four bytes stand for the chair, so chairs do not overwrite each other's entries;
      // shared messages leave them out. The round in the key makes each hand start afresh without
      // clearing the map.
      const about = `${evening.table.round} ${message.sub} ${isShared ? '' : message.body.subarray(0, 4)}`;
      const isNew = told.get(about) !== String(message.body);
      told.set(about, String(message.body));
      return isNew;
    };
    return {
      tell: (messages) => {
        // Worked out before isKnown changes, so the first state counts as an arrival and only
        // later ones as a return.
        const isBack = isKnown && messages.some(isState);
        isKnown ||= messages.some(isState);
        // The call of note stands before the test of isBack, so that every game message is noted,
        // even when nothing is held back. On a return only changed messages and those in retold
        // pass, besides all that are not of the game.
        return messages.filter(
          (message) => !isGame(message) || note(message) || !isBack || manners.retold.includes(message.sub),
        );
      },
    };
  },
  'people of other tables come and go, and some messages are unknown': (evening) => {
    // Functions rather than messages, since the table's id is read when a step is told. In order,
    // one user comes, sits at one foreign table, plays at another, gets up and leaves.
    const steps = [
      () => ({ main: MDM_GR_USER, sub: SUB_GR_USER_COME, body: stranger() }),
      () => passerby(evening.table.id + 1, US_SIT),
      () => passerby(evening.table.id + 2, US_PLAY),
      () => passerby(INVALID_TABLE, US_FREE),
      () => passerby(INVALID_TABLE, US_NULL),
      () => ({ main: MDM_GF_GAME, sub: 251, body: Uint8Array.of(1, 2, 3) }),
      () => ({ main: MDM_GF_FRAME, sub: 251, body: Uint8Array.of(1, 2, 3) }),
    ];
    let moment = 0;
    return {
      // Each moment with a game message gets one step in front, and after the seventh the round
      // begins again.
      tell: (messages) =>
        messages.some(isGame) ? [steps[moment++ % steps.length](), ...messages] : messages,
    };
  },
};

/** The habits for games without hands. */
export const arcadeHabits = {
  ...Object.fromEntries(
    [
      'lists end with their last entry',
      'records are longer',
      'a moment comes in one piece',
      'packets are cut anywhere',
      'after a lost line only the least is told again',
      'people of other tables come and go, and some messages are unknown',
    ].map((name) => [name, habits[name]]),
  ),
  'settings come last': ({ manners }: Evening): Habit => ({
    // Sub ids have a meaning only within their main id, so isGame has to be asked too.
    tell: (messages) =>
      last(messages, (message) => isGame(message) && manners.settings.includes(message.sub)),
  }),
};

/** Has the server of a table speak by a habit to the players who come with a screen. */
export function teach<Player extends HeadlessPlayer>(
  table: PlayTable<Player>,
  habit: (evening: Evening) => Habit,
  manners: Manners,
) {
  let last = table.table;
  const evening = {
    manners,
    own: 0,
    random: table.random,
    /** The last message may come when the table is closed. */
    get table() {
      // Keeps the latest table, because a closed one is gone from the play table while its last
      // messages are still told.
      last = table.table ?? last;
      return last;
    },
  };
  // The habit is made once, here. It must read table and own from the evening whenever it speaks:
  // both change later, and a value taken out now would stay as it is.
  table.habit = habit(evening);
  return evening;
}

function stranger() {
  const head = fill(tagUserInfoHead, { dwUserID: 9001, wTableID: INVALID_TABLE, cbUserStatus: US_FREE });
  // Only the body is used, so the two ids may be 0.
  return message(0, 0, head).body;
}
