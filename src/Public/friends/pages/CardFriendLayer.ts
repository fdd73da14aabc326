import {
  g_the_global_data,
  MSG_UPDATE_SELF_DIAMOND,
  NotifyType,
  SCENE_ROOM,
} from '../../../base/class_global_data';
import { class_tools } from '../../../base/class_tools';
import { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { set } from '../../../base/record';
import type { Label, Node } from '../../../engine';
import { hasFriendGames } from '../../roomList';
import { click, tellCentre } from '../centre';
import { INFOPAGE_CARDFRIEND } from '../rows/UserItemNode';
import { PeopleList } from './PeopleList';

/** The list of friends and of players who ask to become friends. */
export class CardFriendLayer extends PeopleList {
  static override id = 'CardFriendLayer';
  m_pBtnOpenRoom!: Node;
  m_pTxtDiamond!: Label;

  override get page() {
    return INFOPAGE_CARDFRIEND;
  }

  AddItem(id: number, isRequest: boolean, record = new struct_friend_info()) {
    this.addRows([{ record: set(record, { _int_numid: id }), isRequest }]);
  }

  /** Adds a new request on top of the list. */
  InsertItemInFront(id: number, isRequest: boolean, record: struct_friend_info) {
    this.RemoveItemNode(this.rowOf(id)?.node);
    this.addRows([{ record: set(record, { _int_numid: id }), isRequest }], 0);
  }

  OnBtnOpenRoom() {
    click();
    tellCentre(NotifyType.ONBTNOPENROOM, this);
  }

  /** Shows the button for a new room, which only the lobby has, and not in every edition. */
  override onEnable() {
    super.onEnable();
    this.m_pBtnOpenRoom.active = g_the_global_data.get_curr_scene() === SCENE_ROOM && hasFriendGames();
    NotificationCenter.addObserver(MSG_UPDATE_SELF_DIAMOND, this, this.OnDiamondChange);
    this.OnDiamondChange();
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_DIAMOND, this);
  }

  OnDiamondChange() {
    this.m_pTxtDiamond.text = class_tools.convert_gold_tostring2(g_the_global_data.get_self_diamond());
  }
}
