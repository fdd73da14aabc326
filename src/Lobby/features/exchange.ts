import { settings } from '../../base/settings';
import { toast } from '../../Public/speech';
import { isWeChatGame } from '../../platform/profile';
import { MissionLayer } from '../exchange/MissionLayer';
import { missionLayer } from '../exchange/MissionLayer.prefab';
import { type Feature, panelFeature } from './Feature';

/** Goods for gift vouchers. The button leads out of the client; the panel is opened by other panels. */
export const exchange: Feature = {
  ...panelFeature('m_pMissionLayer', { panel: [MissionLayer, missionLayer] }),
  entry: { name: 'ButtonMission', caption: '礼券夺宝', words: '礼券', icon: 'ticket-fill' },
  isThere: () => !isWeChatGame() || settings.giftProgramId !== '',
  obeys: {
    礼券夺宝(lobby) {
      if (isWeChatGame()) lobby.jumpToMiniProgram('exchange');
      else toast(`关注微信公众号“${settings.maker}游戏”兑换礼品`, 3);
    },
  },
};
