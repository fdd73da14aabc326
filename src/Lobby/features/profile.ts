import { UserInfoLayer } from '../account/UserInfoLayer';
import { userInfoLayer } from '../account/UserInfoLayer.prefab';
import { panelFeature } from './Feature';
import { mayRead } from './notices';

/** The user's profile. A touch on the own picture opens it. */
export const profile = panelFeature('m_pUserInfoLayer', {
  obeys: {
    个人信息(panel) {
      if (!mayRead()) return;
      panel.show();
      panel.Update();
    },
  },
  panel: [UserInfoLayer, userInfoLayer],
});
