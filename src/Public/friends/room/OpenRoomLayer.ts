/*
 * Lets the user pick friends to take along to a new room, showing each chosen one as a picture
 * beside the list. `Rooms` drives it: it fills the list, or has the panel wait until the friends
 * are known, and adds or removes pictures as rows are ticked. "Next" closes the panel and hands it
 * to `Rooms`, which collects the choice from the rows.
 */
import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import type { Set as OrderedSet } from '../../../base/containers';
import { FRIEND } from '../../../base/facts/friendCodes';
import type { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { instantiate, type Label, type Node, type NodeData } from '../../../engine';
import { Popup } from '../../Popup';
import { PlayerPicture } from '../../panels/PlayerPicture';
import { click, tellCentre } from '../centre';
import { PeopleList } from '../pages/PeopleList';
import { INFOPAGE_OPENROOM } from '../rows/UserItemNode';

/** The friends to choose for a new friend room. */
export class OpenRoomLayer extends PeopleList {
  static override id = 'OpenRoomLayer';
  /** The pictures of the chosen friends. */
  heads!: Node;
  m_pHead!: NodeData;
  m_pTxtCount!: Label;
  private whenKnown: (() => void) | null = null;

  override get page() {
    return INFOPAGE_OPENROOM;
  }

  /** Opens the choice from the lobby, as the button in the friend panel does. */
  ShowLayerEx() {
    tellCentre(NotifyType.ONBTNOPENROOM);
  }

  ShowLayer(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  /** Lists the friends, none of them chosen. */
  CreateFriendListItem() {
    this.list.clear();
    this.heads.destroyChildren();
    // The map also holds players who have merely been asked, so the status decides.
    const friends = g_the_global_data.m_MapFriendInfo
      .values()
      .filter(({ _int_status }) => _int_status === FRIEND);
    this.addRows(friends.map((record) => ({ record, isRequest: false })));
    this.SetControlStatus(0);
  }

  /** Opens the panel, and calls `whenKnown` once the list of friends has come. */
  wait(whenKnown: () => void) {
    this.whenKnown = whenKnown;
    this.list.clear();
    this.ShowLayer(true);
    this.state.wait();
  }

  friendsCame() {
    // Cleared before the call, because the callback may call `wait` again and leave a new one. If
    // the user has closed the panel meanwhile, the callback is dropped.
    const goOn = this.whenKnown;
    this.whenKnown = null;
    if (this.part(Popup).isOpen) goOn?.();
  }

  AddImageListItem({ _int_numid, _int_faceid, _int_right, _int_pay }: struct_friend_info) {
    // The player's number serves as the node's name, which prevents a second picture and lets
    // `DeleteImageListItem` find it.
    if (this.heads.find(String(_int_numid))) return;
    const head = instantiate(this.m_pHead);
    head.name = String(_int_numid);
    this.heads.addChild(head);
    const person = { userid: _int_numid, faceid: _int_faceid, right: _int_right, pay: _int_pay };
    head.getComponent(PlayerPicture)!.show(person);
  }

  DeleteImageListItem(id: number) {
    this.heads.find(String(id))?.destroy();
  }

  SetControlStatus(count: number) {
    this.m_pTxtCount.text = count > 0 ? `已选 ${count} 位` : '不选也可以先开房';
  }

  GetSelectList(chosen: OrderedSet<number>) {
    for (const { m_bIsCurrItemSelected, m_iNumid } of this.rows)
      if (m_bIsCurrItemSelected) chosen.add(m_iNumid);
  }

  OnBtnNext() {
    click();
    // The rows are read after this, so closing must leave them and their ticks in place.
    this.ShowLayer(false);
    tellCentre(NotifyType.OPENROOMLAYERONBTNNEXT, this);
  }

  OnBtnCancel() {
    click();
    this.ShowLayer(false);
  }

  /**
   * Replaces the inherited hook, so showing the panel does not fill it; `CreateFriendListItem` and
   * `wait` do that.
   */
  override onEnable() {}
}
