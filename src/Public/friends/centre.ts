import { FRIENDMESSAGE, g_the_global_data, NotifyData, type NotifyType } from '../../base/class_global_data';
import { struct_friend_ws_msg } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import type { Row } from '../../base/storage/TableStore';
import type { PeopleList } from './pages/PeopleList';
import type { UserItemNode } from './rows/UserItemNode';

/** The methods of the friend centre that its panels call. */
export interface Centre {
  /** Sends a command. False when there is no connection. */
  SendFriendWSMessage(command: string, wish?: struct_friend_ws_msg): boolean;
  /** The same for a user's request: when it cannot be sent, the user reads that. */
  ask(command: string, wish: struct_friend_ws_msg): boolean;
  /** Asks for the list of friends. False without a connection; the list then comes with the next one. */
  askForFriends(): boolean;
  /** Updates the open card after a friendship has begun or ended. */
  tellFriendship(user: number, isFriend: boolean): void;
}

/** What the list at an empty seat can send: a link through the messenger, or a call to one friend. */
export const TYPE_WX_INVITE = 1;
export const TYPE_FRIEND_INVITE = 2;

/** The list of friends at an empty seat, which tables bring along. */
export interface InvitePanel extends PeopleList {
  centre: Centre;
  m_bIsInviteLayerOpen: boolean;
  m_iInviteType: number;
  m_iNumid: number;
  ShowLayer(show: boolean): void;
  /** Makes the rows once the list of friends has come, even if it is empty. */
  CreateFriendListItem(): void;
}

/**
 * One subject of the friend centre with everything that belongs to it. The centre passes
 * messages and actions on.
 */
export interface FriendConcern {
  /** Handlers of the server's messages, by command. */
  readonly answers?: Readonly<Record<string, (message: Row) => void>>;
  /** Handlers of what the user does in a panel. They get the panel, its row or the request for the server. */
  // biome-ignore lint/suspicious/noExplicitAny: each action brings something else
  readonly acts?: Readonly<Partial<Record<NotifyType, (data: any) => void>>>;
  /** Handlers of touched rows, by list. */
  readonly opens?: Readonly<Record<number, (row: UserItemNode) => void>>;
  /** Called before the scene closes. */
  leave?(): void;
}

/** Reports an action of the user to the friend centre of the present scene. */
export const tellCentre = (action: NotifyType, data?: unknown) =>
  NotificationCenter.postNotification(FRIENDMESSAGE, new NotifyData(action, data));

/** Makes the content of a command. */
export const wish = (fields: Partial<struct_friend_ws_msg> = {}): struct_friend_ws_msg =>
  fill(struct_friend_ws_msg, fields);

const user = ({ userid }: struct_friend_ws_msg) => ({ userid });
const judgement = ({ userid, opcode }: struct_friend_ws_msg) => ({ userid, opcode });

export const present = ({ userid, presentid: pid }: struct_friend_ws_msg) => ({ userid, pid });

/** The fields of each command besides its name, in the order in which the server reads them. */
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
  sendgift: present,
};

export const friendCommand = (cmd: string, wish: struct_friend_ws_msg) =>
  JSON.stringify({ cmd, type: 'friend', ...contents[cmd]?.(wish) });

export const click = () => g_the_global_data.playMusic('click');
