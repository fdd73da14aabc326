import { text, toolButton } from '../art';
import { colour } from '../art/colours';
import { lobbyScene, logonScene } from '../art/scenery/daylight';
import { backdrop } from '../art/scenery/field';
import { logonHero } from '../art/scenery/hero';
import { settings } from '../base/settings';
import { Label, node, paintAhead, part, prefab, Sprite, to, use } from '../engine';
import { LoadingLayer } from '../Public/overlays/LoadingLayer';
import { loadingLayer } from '../Public/overlays/LoadingLayer.prefab';
import { tipNode } from '../Public/overlays/TipScript.prefab';
import { wholeScreen } from '../Public/popupNodes';
import { FindPwdLayer } from '../Public/settings/FindPwdLayer';
import { findPwdLayer } from '../Public/settings/phoneForms.prefab';
import { AccountLoginLayer } from './forms/AccountLoginLayer';
import {
  accountLoginLayer,
  phoneLoginLayer,
  phoneLoginPassLayer,
  registerLayer,
  switchUserLayer,
} from './forms/logonForms.prefab';
import { PhoneLoginLayer } from './forms/PhoneLoginLayer';
import { PhoneLoginPassLayer } from './forms/PhoneLoginPassLayer';
import { RegisterLayer } from './forms/RegisterLayer';
import { SwitchUserLayer } from './forms/SwitchUserLayer';
import { LogonLayer } from './LogonLayer';
import { logonLayer, updatePanel } from './LogonLayer.prefab';
import { LogonScene } from './LogonScene';

const health =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(LogonScene, {
      m_pLogonLayer: part(LogonLayer, 'LogonLayer'),
      m_pPhoneLoginLayer: part(PhoneLoginLayer, 'PhoneLoginLayer'),
      m_pPhoneLoginPassLayer: part(PhoneLoginPassLayer, 'PhoneLoginPassLayer'),
      m_pAccountLoginLayer: part(AccountLoginLayer, 'AccountLoginLayer'),
      registerLayer: part(RegisterLayer, 'RegisterLayer'),
      m_pSwitchLayer: part(SwitchUserLayer, 'SwitchUserLayer'),
      m_pFindPwdLayer: part(FindPwdLayer, 'FindPwdLayer'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
      m_pTipNode: tipNode,
      m_pLableKindID: part(Label, 'kindId'),
      title: part(Sprite, 'title'),
      version: part(Label, 'version'),
      publication: part(Label, 'publication'),
      support: node('support'),
    }),
  ],
  children: [
    {
      name: 'kindId',
      active: false,
      label: {
        // Read late, because the edition is not known yet when this file loads.
        get text() {
          return String(settings.edition);
        },
      },
    },
    backdrop(logonScene()),
    // There is time while the player logs on.
    paintAhead([backdrop(lobbyScene())]),
    { name: 'title', pos: [-236, 192], sprite: { fit: true } },
    { name: 'hero', pos: [-236, -136], sprite: { picture: logonHero() } },
    { name: 'picture', align: wholeScreen, sprite: {} },
    text('', 20, colour.ink700, { name: 'publication', pos: [0, -300] }),
    text(health, 20, colour.ink700, { name: 'health', pos: [0, -328] }),
    text('', 20, colour.ink700, { name: 'version', anchor: [0, 0.5], align: { left: 40, top: 24 } }),
    toolButton('headset-fill', 'silk', {
      name: 'support',
      words: '客服',
      align: { right: 30, top: 24 },
      click: to(LogonScene, 'OnClickService'),
    }),
    logonLayer,
    accountLoginLayer,
    registerLayer,
    phoneLoginLayer,
    phoneLoginPassLayer,
    switchUserLayer,
    findPwdLayer,
    updatePanel,
    loadingLayer,
  ],
});
