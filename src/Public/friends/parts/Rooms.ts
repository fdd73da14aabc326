import { g_config } from '../../../base/class_config';
import {
  DIALOGMESSAGE,
  g_the_global_data,
  INVITEMESSAGE,
  NotifyData,
  NotifyType,
  SCENE_ROOM,
} from '../../../base/class_global_data';
import { Set as OrderedSet } from '../../../base/containers';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { fill, set } from '../../../base/record';
import { g_the_game_room } from '../../../base/room/class_game_room';
import type { Row } from '../../../base/storage/TableStore';
import { gettimestamp, isRecent } from '../../../base/tools/time';
import { ask } from '../../speech';
import { type FriendConcern, TYPE_FRIEND_INVITE } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { friendCount, textOf, whole } from '../friendBook';
import type { GameItemNode } from '../room/GameItemNode';
import type { OpenRoomLayer } from '../room/OpenRoomLayer';
import { INFOPAGE_INVITE, INFOPAGE_OPENROOM, type UserItemNode } from '../rows/UserItemNode';

/** Seconds between two invitations to the same friend. */
const PAUSE = 5;

/** A friend's invitation to their table. */
export class struct_invite_info {
  m_iNumID = 0;
  m_iKindID = 0;
  m_iServerID = 0;
  m_strPwd = '';
}

/** New friend rooms, and invitations to tables. */
export class Rooms implements FriendConcern {
  /** The last invitation of each friend, until it is answered. */
  private readonly unanswered = new Map<unknown, Row>();

  constructor(private readonly centre: FriendLayer) {}

  readonly acts = {
    [NotifyType.ONBTNOPENROOM]: () => this.open(),
    [NotifyType.OPENROOMLAYERONBTNNEXT]: (picker: OpenRoomLayer) => {
      const friends = new OrderedSet<number>();
      picker.GetSelectList(friends);
      this.centre.games.SetShowSelf();
      this.chooseGame(friends);
    },
    [NotifyType.USERITEMNODEUPDATESELECTITEMCOUNT]: (row: UserItemNode) => this.pick(row),
    [NotifyType.UPDATEITEMSELECTSTATUS]: ({ m_iKindID }: GameItemNode) => {
      for (const game of this.centre.games.rows)
        if (game.m_iKindID !== m_iKindID) game.m_cbGameSel.isChecked = false;
    },
    [NotifyType.UPDATESELECTITEMCOUNT]: () => {
      const chosen = this.centre.games.rows.filter(({ m_bIsCurrItemSelected }) => m_bIsCurrItemSelected);
      this.centre.games.SetControlStatus(chosen.length, chosen.at(-1)?.m_iKindID);
    },
  };

  readonly answers = { finvite: (message: Row) => this.askUser(message) };

  readonly opens = {
    [INFOPAGE_OPENROOM]: (row: UserItemNode) => row.pick(!row.m_bIsCurrItemSelected),
    [INFOPAGE_INVITE]: (row: UserItemNode) => this.invite(row),
  };

  /** Sends an invitation, unless the same friend was invited a moment ago. */
  private invite({ m_iNumid, m_MapNumid2Time }: UserItemNode) {
    const { invite } = this.centre;
    if (!invite || isRecent(1000 * (m_MapNumid2Time.find(m_iNumid) ?? 0), 1000 * PAUSE)) return;
    m_MapNumid2Time.add(m_iNumid, gettimestamp());
    set(invite, { m_iInviteType: TYPE_FRIEND_INVITE, m_iNumid });
    NotificationCenter.postNotification(INVITEMESSAGE, invite);
    invite.ShowLayer(false);
  }

  /** Opens the choice of friends, or that of the game if there are no friends. */
  private open() {
    const { picker } = this.centre;
    const isUnknown = g_the_global_data.m_bIsFirstOpenFriendLayer;
    if (isUnknown && this.centre.askForFriends()) picker.wait(() => this.open());
    else if (friendCount() === 0) {
      picker.ShowLayer(false);
      this.chooseGame(new OrderedSet());
    } else {
      picker.CreateFriendListItem();
      picker.ShowLayer(true);
      // In the lobby nothing else asks where friends are.
      this.centre.SendFriendWSMessage('fstat');
    }
  }

  private chooseGame(friends: OrderedSet<number>) {
    this.centre.games.ShowLayer(true);
    this.centre.games.SetValue(friends);
  }

  private pick({ m_iPageType, m_bAdditem, m_iUpdateNumid, record }: UserItemNode) {
    if (m_iPageType !== INFOPAGE_OPENROOM) return;
    const { picker } = this.centre;
    if (m_bAdditem) picker.AddImageListItem(record);
    else picker.DeleteImageListItem(m_iUpdateNumid);
    picker.SetControlStatus(picker.rows.filter(({ m_bIsCurrItemSelected }) => m_bIsCurrItemSelected).length);
  }

  /** The next scene asks again, because it depends on the scene whether the user can accept. */
  leave() {
    for (const invitation of this.unanswered.values()) g_the_web_socket.putBack(invitation);
  }

  /**
   * Asks the user whether to accept an invitation. Games that this edition lacks are left out. Whose table is loading
   * has left the lobby.
   */
  private askUser(message: Row) {
    const { userid, nick, kindid, serverid, pwd } = message;
    const game = g_config.m_MapSelectGame.find(whole(kindid));
    if (!game) return;
    const invitation = fill(struct_invite_info, {
      m_iNumID: whole(userid),
      m_iKindID: whole(kindid),
      m_iServerID: whole(serverid),
      m_strPwd: textOf(pwd),
    });
    const isInLobby = g_the_global_data.get_curr_scene() === SCENE_ROOM && !g_the_game_room.hasSeat;
    const question = `${textOf(nick)}邀请你进入${game}${isInLobby ? '，是否前往?' : '，游戏结束后返回大厅才能接受好友邀请'}`;
    const answer = (id: NotifyType) => () => {
      this.unanswered.delete(userid);
      NotificationCenter.postNotification(DIALOGMESSAGE, new NotifyData(id, invitation));
    };
    this.unanswered.set(userid, message);
    ask(question, answer(NotifyType.DIALOGLAYERONBTNYES), answer(NotifyType.DIALOGLAYERONBTNNO));
  }
}
