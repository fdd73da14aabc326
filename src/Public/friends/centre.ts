import { FRIENDMESSAGE, g_the_global_data, NotifyData, type NotifyType } from '../../base/class_global_data';
import { struct_friend_ws_msg } from '../../base/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import type { Row } from '../../base/storage/TableStore';
import type { PeopleList } from './pages/PeopleList';
import type { UserItemNode } from './rows/UserItemNode';

/** What the panels of the friend centre ask of the whole. */
export interface Centre {
  /** False when nothing went out. */
  SendFriendWSMessage(command: string, wish?: struct_friend_ws_msg): boolean;
  /** The same for what the user has just asked for: they are told when it goes nowhere. */
  ask(command: string, wish: struct_friend_ws_msg): boolean;
  /** Fetches the list of friends. False when there is no line yet, with which they will come. */
  askForFriends(): boolean;
  /** Two have become friends, or are none any more. */
  tellFriendship(user: number, isFriend: boolean): void;
}

/** What a table is asked for by its list of friends: a link for everybody, or to call one of them. */
export const TYPE_WX_INVITE = 1;
export const TYPE_FRIEND_INVITE = 2;

/** The list of friends at an empty seat, which tables bring along. */
export interface InvitePanel extends PeopleList {
  centre: Centre;
  m_bIsInviteLayerOpen: boolean;
  m_iInviteType: number;
  m_iNumid: number;
  ShowLayer(show: boolean): void;
  /** The friends have come, or there are none. */
  CreateFriendListItem(): void;
}

/** One thing that friends can do, with all that reaches it: the centre only joins them. */
export interface FriendConcern {
  /** What the server says, by command. */
  readonly answers?: Readonly<Record<string, (message: Row) => void>>;
  /** What the user does in a panel, with that panel, its row or a wish for the server. */
  // biome-ignore lint/suspicious/noExplicitAny: each action brings something else
  readonly acts?: Readonly<Partial<Record<NotifyType, (data: any) => void>>>;
  /** Touched rows, by the list that they are in. */
  readonly opens?: Readonly<Record<number, (row: UserItemNode) => void>>;
  /** The scene goes. */
  leave?(): void;
}

/** Tells the centre of the present scene what the user has done. */
export const tellCentre = (action: NotifyType, data?: unknown): void =>
  NotificationCenter.postNotification(FRIENDMESSAGE, new NotifyData(action, data));

/** What a command carries. */
export const wish = (fields: Partial<struct_friend_ws_msg> = {}): struct_friend_ws_msg =>
  fill(struct_friend_ws_msg, fields);

const user = ({ userid }: struct_friend_ws_msg) => ({ userid });
const judgement = ({ userid, opcode }: struct_friend_ws_msg) => ({ userid, opcode });

/** What a command tells the server besides its name, in the order in which the server reads it. */
const contents: Readonly<Record<string, (wish: struct_friend_ws_msg) => object>> = {
  find4num: ({ number: num, action }) => ({ num, action }),
  findid: user,
  add4num: ({ number: num }) => ({ num }),
  addid: user,
  opreq: judgement,
  delf: user,
  finfo: user,
  goodbad: judgement,
  fchat: ({ userid, value: msg }) => ({ userid, msg }),
  fsound: ({ userid, value: url, time }) => ({ userid, url, time }),
  reqgamedata: user,
};

export const friendCommand = (cmd: string, wish: struct_friend_ws_msg): string =>
  JSON.stringify({ cmd, type: 'friend', ...contents[cmd]?.(wish) });

export const click = (): void => g_the_global_data.playMusic('click');
