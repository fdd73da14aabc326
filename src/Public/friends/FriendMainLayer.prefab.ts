/*
 * Lays out the friends panel as plain node data and wires it to FriendMainLayer. A touch on a tab
 * calls onEventSelect there with a string, and that method decides which page to switch to. The
 * bindings at the end find nodes by path, so a node's name and the path that mentions it must
 * change together.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { inset } from '../../art/panels/papers';
import { roundWindow } from '../../art/panels/window';
import { Label, type NodeData, node, part, prefab, Toggle, to, use } from '../../engine';
import { LoadingLayer } from '../overlays/LoadingLayer';
import { loadingLayer } from '../overlays/LoadingLayer.prefab';
import { pagedPanel } from '../panels/frames';
import { slidePanel } from '../panels/slides';
import { FriendMainLayer } from './FriendMainLayer';
import { AddFriendLayer } from './pages/AddFriendLayer';
import { addFriendLayer } from './pages/AddFriendLayer.prefab';
import { CardFriendLayer } from './pages/CardFriendLayer';
import { ConversationLayer } from './pages/ConversationLayer';
import { cardFriendLayer, conversationLayer } from './pages/lists.prefab';
import { talkSize } from './talk/talkSize';

/**
 * onClickBtn compares this string letter for letter and ignores any other, so both spellings must
 * stay equal.
 */
const close = to(FriendMainLayer, 'onClickBtn', 'OnlickSpace');
/**
 * The data is matched in onEventSelect by exact spelling, 'OnEventCoversation' included. A string
 * unknown there would switch no page.
 */
const select = (data: string) => to(FriendMainLayer, 'onEventSelect', data);
/**
 * FriendMainLayer looks up its PageTabs under 'ImageFriendMainBack/tabs' as a literal, so a new
 * name has to be written there too.
 */
const panel = 'ImageFriendMainBack';
const tab = (name: string) => `${panel}/tabs/${name}`;

const tabs = [
  {
    name: 'CheckBoxCardFriend',
    icon: 'users-three-fill',
    words: '牌友',
    check: select('OnEventCardFriend'),
  },
  {
    name: 'CheckBoxConversation',
    icon: 'chats-circle-fill',
    words: '消息',
    check: select('OnEventCoversation'),
  },
  { name: 'CheckBoxAddFriend', icon: 'user-plus-bold', words: '加牌友', check: select('OnEventAddFriend') },
] as const;

/**
 * The advice starts empty because SwitchPage writes it for the page being shown. Whether this node
 * is active also matters to the polling: on the conversation page, isFollowing takes an inactive
 * one as an open talk.
 */
const beside: NodeData = {
  name: 'beside',
  size: talkSize,
  align: { right: 0 },
  sprite: { picture: inset() },
  children: [
    { pos: [0, 60], sprite: { picture: roundWindow('calm') } },
    text('和牌友聊聊天', 28, textOn.paper, { pos: [0, -76], style: { bold: true } }),
    text('', 22, textOn.paperHint, { name: 'advice', pos: [0, -116] }),
  ],
};

/**
 * The keys passed to use are fields of the component. Those that FriendMainLayer declares itself
 * have no default, so its methods rely on the bindings made here; onLoad, for instance, reads the
 * nodes of the three page layers at once.
 */
export const friendMainLayer = prefab(
  slidePanel(
    'FriendMainLayer',
    pagedPanel('好友', {
      name: panel,
      tabs,
      close,
      pages: [beside, addFriendLayer, conversationLayer, cardFriendLayer, loadingLayer],
    }),
    {
      beside: close,
      components: [
        use(FriendMainLayer, {
          pages: node(`${panel}/pages`),
          beside: node(`${panel}/pages/beside`),
          advice: part(Label, `${panel}/pages/beside/advice`),
          m_pImgHintConvr: node(`${tab('CheckBoxConversation')}/hint`),
          m_pImgHintCardFriend: node(`${tab('CheckBoxCardFriend')}/hint`),
          m_pCBConvr: part(Toggle, tab('CheckBoxConversation')),
          m_pCBCardFriend: part(Toggle, tab('CheckBoxCardFriend')),
          m_pCBAddFriend: part(Toggle, tab('CheckBoxAddFriend')),
          m_pAddFriendLayer: part(AddFriendLayer, `${panel}/pages/AddFriendLayer`),
          m_pConversationLayer: part(ConversationLayer, `${panel}/pages/ConversationLayer`),
          m_pCardFriendLayer: part(CardFriendLayer, `${panel}/pages/CardFriendLayer`),
          m_pLoadingLayer: part(LoadingLayer, `${panel}/pages/LoadingLayer`),
        }),
      ],
    },
  ),
);
