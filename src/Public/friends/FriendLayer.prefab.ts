/*
 * Describes the friend centre as plain node data, with its panels handed over as trees that are
 * not yet nodes. `FriendLayer` instantiates them in `onLoad` and adds each as its own child, so
 * the order there, not the one here, decides how they are stacked among the children.
 */
import { type NodeData, use } from '../../engine';
import { Z_ORDER } from '../overlays/zOrders';
import { wholeScreen } from '../popupNodes';
import { friendInfoLayer } from './card/FriendInfoLayer.prefab';
import { presentLayer } from './card/PresentLayer.prefab';
import { FriendLayer } from './FriendLayer';
import { friendMainLayer } from './FriendMainLayer.prefab';
import { face2FaceAddFriendLayer, face2FaceGuideLayer, searchFriendLayer } from './meet/meet.prefab';
import { openRoomLayer, selectGameLayer } from './room/room.prefab';
import { userActionLayer } from './rows/UserActionLayer.prefab';
import { userChatLayer } from './talk/UserChatLayer.prefab';

/** What only tables have: props to throw at a player, and friends to call to an empty seat. */
interface AtTable {
  /**
   * Goes into the player's card, whose tree is therefore made by a call, while the other panels
   * are ready constants.
   */
  props?: NodeData;
  /**
   * Its root must carry the component `InviteLayer`, which `FriendLayer` looks up by that name to
   * set its `centre`. Without a tree no such panel is made, and `SortInviteListItemByStatus` does
   * nothing.
   */
  invite?: NodeData;
}

/** The friend centre of a scene; "Canvas/FriendLayer" is its place. */
export const friendLayer = ({ props, invite }: AtTable = {}): NodeData => ({
  name: 'FriendLayer',
  z: Z_ORDER.panel,
  align: wholeScreen,
  components: [
    use(FriendLayer, {
      m_pFriendMainLayer: friendMainLayer,
      m_pUserChatLayer: userChatLayer,
      m_pSearchFriend: searchFriendLayer,
      m_pF2FGuideLayer: face2FaceGuideLayer,
      m_pF2FAddFriendLayer: face2FaceAddFriendLayer,
      m_pFriendInfoLayer: friendInfoLayer(props),
      m_pPresentLayer: presentLayer,
      m_pUserActionLayer: userActionLayer,
      m_pOpenRoomLayer: openRoomLayer,
      m_pGameSelectLayer: selectGameLayer,
      m_pInviteLayer: invite,
    }),
  ],
});
