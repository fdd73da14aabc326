import { FriendLayer } from '../../Public/friends/FriendLayer';
import { friendLayer } from '../../Public/friends/FriendLayer.prefab';
import { panelFeature } from './Feature';

/** The friend centre. The friend plaza opens parts of it, too. */
export const friends = panelFeature('m_pFriendLayer', {
  entry: { name: 'ButtonFriend', caption: '好友', words: '好友', icon: 'handshake-fill' },
  obeys: { 好友: (panel) => panel.ShowLayer(true) },
  panel: [FriendLayer, friendLayer()],
});
