import { g_the_global_data, ownId } from '../../../base/class_global_data';
import { struct_history_msg } from '../../../base/globalData/lobbyRecords';
import { fill } from '../../../base/record';
import { gethourtime, getmonthtime, gettimestamp } from '../../../base/tools/time';

const CHAT_TEXT = 0;
export const CHAT_VOICE = 1;

/** Makes the record of a message to or from a friend. */
export function message(
  friend: number,
  from: 'own' | 'friend',
  said: { text: string } | { url: string; seconds: number },
): struct_history_msg {
  const isText = 'text' in said;
  return fill(struct_history_msg, {
    _int_numid: friend,
    _int_fromnumid: from === 'own' ? ownId() : friend,
    _int_chattype: isText ? CHAT_TEXT : CHAT_VOICE,
    _str_msg: isText ? said.text : '',
    _str_path: isText ? '' : said.url,
    _int_voicetime: isText ? 0 : said.seconds,
    _int_chattime: gettimestamp(),
  });
}

export const isOwn = ({ _int_fromnumid }: struct_history_msg) => _int_fromnumid === ownId();

/** Seconds between two messages after which the time is shown again. */
const pause = 300;

export function timeAbove(
  { _int_chattime: time }: struct_history_msg,
  before: struct_history_msg | undefined,
) {
  return before && time - before._int_chattime < pause ? '' : dayAndTime(time);
}

/** The time, with the date before it if that is not today. */
function dayAndTime(seconds: number) {
  const time = gethourtime(seconds);
  return isToday(seconds) ? time : `${getmonthtime(seconds)} ${time}`;
}

export const isToday = (seconds: number) =>
  new Date(seconds * 1000).toDateString() === new Date().toDateString();

/**
 * All messages of a talk. The client knows the last one of those before its start, and all since: also what the device
 * had no room for. The device keeps the others.
 */
export function talkWith(friend: number) {
  const { m_MapHistoryMsg: talks } = g_the_global_data;
  const known = talks.find(friend) ?? [];
  const others = without(g_the_global_data.get_conversation(friend), known);
  if (others.length === 0) return known;
  const all = [...others, ...known].sort((one, next) => one._int_chattime - next._int_chattime);
  talks.add(friend, all);
  return all;
}

/** Leaves out each message once for each time that it is among the `known`. */
function without(messages: struct_history_msg[], known: struct_history_msg[]) {
  const rest = known.map((said) => JSON.stringify(said));
  return messages.filter((said) => {
    const place = rest.indexOf(JSON.stringify(said));
    if (place >= 0) rest.splice(place, 1);
    return place < 0;
  });
}
