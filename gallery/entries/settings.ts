/*
 * Poses the settings panel in its various states. The scene and sound values go into the shared
 * global data first, then the layer opens, and a last step may click through to a page or fill in
 * a form.
 */
import { g_the_global_data, SCENE_GAME, SCENE_ROOM } from '../../src/base/class_global_data';
import { settings } from '../../src/base/settings';
import type { Node } from '../../src/engine';
import { SettingLayer } from '../../src/Public/settings/SettingLayer';
import { settingLayer } from '../../src/Public/settings/SettingLayer.prefab';
import { signedIn } from '../account';
import type { Entry } from '../entries';
import { webReply } from '../webReply';

const open = (run: (layer: SettingLayer) => void = () => {}, scene = SCENE_ROOM) => {
  return (stage: Node) => {
    // Must come before `ShowLayer`, so that the layer opens with the scene already chosen.
    g_the_global_data.set_curr_scene(scene);
    Object.assign(g_the_global_data, { _float_music_volume: 0.72, _float_effects_volume: 0.45, _int_dub: 0 });
    const layer = stage.getComponentBelow(SettingLayer)!;
    layer.ShowLayer(true);
    run(layer);
  };
};

/** The same entry in an edition with a support page. */
const withSupport = ({ name, create }: Entry): Entry => ({
  name,
  // The link is set when the entry is created, not when the list is built, and before the inner
  // `create` makes the panel.
  create() {
    settings.editions[205].supportLink = 'https://example.test/support';
    return create();
  },
});

/**
 * Goes through the panel's own click handler, with no event, so a page opens as from a button.
 */
const press = (data: string) => (layer: SettingLayer) => layer.OnClickEvent(null, data);

export default [
  signedIn('settings, phone to bind', settingLayer, open(), { _int_user_right: 0 }),
  withSupport(signedIn('settings, with support', settingLayer, open())),
  signedIn('settings, at a table', settingLayer, open(undefined, SCENE_GAME), {}, 'mahjong'),
  signedIn('settings, profile', settingLayer, open(press('EditInfo'))),
  signedIn('settings, profile without a phone', settingLayer, open(press('EditInfo')), {
    _int_user_right: 0,
  }),
  signedIn(
    'settings, phone',
    settingLayer,
    open(({ m_pBindMobileLayer: form }) => {
      form.ShowLayer();
      // Seven digits, against the eleven of the password entry, so a code is asked for with an
      // incomplete number.
      form.m_pTFMobile.text = '1381234';
      form.OnClickGetCode();
    }),
  ),
  signedIn(
    'settings, password',
    settingLayer,
    open(({ m_pFindPwdComponent: form }) => {
      form.ShowLayer();
      form.m_pTFMobile.text = '13812345678';
      form.OnClickGetCode();
      // Gives the reply to the request for a code by hand; the code and a password of three
      // characters follow, and then the form is confirmed.
      form.on_http_get_code(null, webReply({}));
      form.m_pTFCode.text = '482913';
      form.m_pTFPwd1.text = '123';
      form.OnClickOK();
    }),
  ),
  signedIn('settings, copyright', settingLayer, open(press('SoftVersion'))),
] satisfies Entry[];
