/*
 * Lists the result of a search by id, using the rows of PeopleList. ShowLayer opens an empty popup
 * in its waiting state, and AddItem fills it when Meetings gets the answer.
 */
import type { struct_friend_info } from '../../../base/globalData/lobbyRecords';
import { Popup } from '../../Popup';
import { click } from '../centre';
import { PeopleList } from '../pages/PeopleList';
import { INFOPAGE_ADDFREIEND } from '../rows/UserItemNode';

/** The player whom a search has found. */
export class SearchFriendLayer extends PeopleList {
  static override id = 'SearchFriendLayer';

  override get page() {
    return INFOPAGE_ADDFREIEND;
  }

  /** Each search begins with an empty list. */
  ShowLayer(show: boolean) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.list.clear();
    this.part(Popup).open();
    this.state.wait();
  }

  AddItem(record: struct_friend_info, isFriend: boolean) {
    this.addRows([{ record, isRequest: !isFriend }]);
  }

  OnlickSpace() {
    click();
    this.ShowLayer(false);
  }

  /**
   * The inherited method calls tellState, which could report an empty list while the answer is
   * still awaited.
   */
  override onEnable() {}
}
