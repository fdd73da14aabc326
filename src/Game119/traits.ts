import { fill } from '../base/record';
import { type TableTraits, usualNodes } from '../table/TableTraits';
import { usualTalk } from '../table/usualTalk';
import { VIEW_INDEX_SELF } from './common/GameDef119';
import { GAME_PLAYER, KIND_ID, SUB_S_USER_TRUST, struct_user_trust } from './common/GameMessage119';

/** The settings of this game for the common table. */
export const traits = {
  kind: KIND_ID,
  chairs: GAME_PLAYER,
  ownView: VIEW_INDEX_SELF,
  showsBroadcasts: false,
  frameRate: 30,
  ranksQuietly: true,
  nodes: {
    ...usualNodes,
    cancelTrustee: 'Image_TrustBg',
    dissolve: 'BottomPanel/ButtonDiss',
    askForCards: 'CheckBoxApplyLook',
    onlookers: 'ButtonLook',
    onlookersPoint: 'ButtonLook/ImageLookRedPoint',
    friends: 'ButtonFriend',
    friendsPoint: 'ButtonFriend/ImageFriendRedPoint',
  },
  // Beside the clock, between the played cards and the two rows of the hand.
  replayPlace: { centerX: 130, bottom: 252 },
  replayScale: 0.88,
  say: usualTalk,
  trustee: (_int_chair_id, isOn) => [
    SUB_S_USER_TRUST,
    fill(struct_user_trust, { _int_chair_id, _bool_trust: Number(isOn) }),
  ],
} satisfies TableTraits;
