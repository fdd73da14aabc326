/*
 * Makes gallery entries for the log-on scene and the layers it opens. `state` copies the scene
 * data but puts PosedScene in place of the scene's component, and its `start` prepares the
 * settings and then runs the entry's `pose`. `withKinds` builds on `state` and opens the log-on
 * layer first, for the states that appear on top of it.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { Label, type NodeData, ProgressBar } from '../../src/engine';
import { LogonScene } from '../../src/LogonScene/LogonScene';
import { scene } from '../../src/LogonScene/LogonScene.prefab';

/** The log-on scene without its services: it sends no requests. */
class PosedScene extends LogonScene {
  static override id = 'gallery/LogonScene';
  /**
   * Does nothing by default; `state` passes the entry's own function through the component's
   * fields.
   */
  pose = (_scene: LogonScene) => {};

  /**
   * The inherited `start` is deliberately not called, because running it would bring the services
   * back. The edition is set before `showEdition`, and `pose` comes last so that nothing here
   * undoes it. `||=` keeps a feedback address that is already there.
   */
  override start() {
    g_config.init_parameter(205);
    g_the_global_data._str_feedback_url ||= '/';
    this.showEdition();
    this.pose(this);
  }
}

const state = (name: string, pose: (scene: LogonScene) => void) => ({
  name: `log-on, ${name}`,
  // Every component on the scene's root becomes a PosedScene that keeps its fields and gains
  // `pose`. This relies on the root carrying the log-on component alone. The spreads leave the
  // imported prefab unchanged.
  create: (): NodeData => ({
    ...scene,
    components: scene.components!.map(({ set }) => ({ type: PosedScene, set: { ...set, pose } })),
  }),
});

const withKinds = (name: string, pose: (scene: LogonScene) => void) =>
  state(name, (scene) => {
    scene.m_pLogonLayer.ShowLayer(true);
    pose(scene);
  });

export default [
  withKinds('ways', () => {}),
  withKinds('messenger', ({ m_pLogonLayer: layer }) => {
    layer.m_pBtnMobile.node.active = false;
    layer.m_pBtnWeiXin.node.active = true;
    layer.m_pTypeImageBack.child('Image_service_list').active = true;
  }),
  withKinds('consent', ({ m_pLogonLayer }) => {
    m_pLogonLayer.m_pTipNode.active = true;
  }),
  withKinds('terms', ({ m_pLogonLayer }) => m_pLogonLayer.m_pContentServiceLayer.ShowLayer(true, 1)),
  withKinds('privacy', ({ m_pLogonLayer }) => m_pLogonLayer.m_pContentServiceLayer.ShowLayer(true, 2)),
  withKinds('account', ({ m_pAccountLoginLayer }) => m_pAccountLoginLayer.ShowLayer(true, 'test01')),
  withKinds('account missing', ({ m_pAccountLoginLayer }) => {
    // Opened without an account, unlike the entry above, so that the click on log-on meets the
    // missing input.
    m_pAccountLoginLayer.ShowLayer(true);
    m_pAccountLoginLayer.OnClickLogon();
  }),
  withKinds('forgotten password', ({ m_pAccountLoginLayer }) => {
    m_pAccountLoginLayer.ShowLayer(true, 'test01');
    m_pAccountLoginLayer.OnClickForgotten();
  }),
  withKinds('new account', ({ registerLayer }) => registerLayer.ShowLayer(true)),
  withKinds('phone', ({ m_pPhoneLoginLayer }) => m_pPhoneLoginLayer.ShowLayer(true)),
  withKinds('phone code', ({ m_pPhoneLoginLayer, m_pPhoneLoginPassLayer }) => {
    m_pPhoneLoginLayer.ShowLayer(true);
    m_pPhoneLoginPassLayer.ShowLayer('13800138000', true);
  }),
  withKinds('phone code again', ({ m_pPhoneLoginLayer, m_pPhoneLoginPassLayer }) => {
    m_pPhoneLoginLayer.ShowLayer(true);
    m_pPhoneLoginPassLayer.ShowLayer('13800138000', true);
    // Brings the layer to the point where the code may be requested again, without waiting for it.
    m_pPhoneLoginPassLayer.letResend();
  }),
  withKinds('other account', ({ m_pLogonLayer }) => {
    // The account is in place before the handler runs, which is called directly, as if the player
    // had confirmed the message.
    m_pLogonLayer.m_strAccount = 'test01';
    m_pLogonLayer.on_btn_pwderr_ok();
  }),
  state('certificate', ({ m_pLogonLayer }) => m_pLogonLayer.on_success_ok()),
  state('loading the lobby', ({ m_pLogonLayer: { m_pLBLoad, m_pLoadStrNode } }) => {
    m_pLBLoad.active = true;
    m_pLoadStrNode.active = true;
    m_pLBLoad.getComponent(ProgressBar)!.progress = 0.62;
  }),
  state('newer files', ({ node }) => {
    // The panel is inactive until now, and the two rows are filled right after it is switched on.
    node.child('update').active = true;
    // The name completes two node paths: 'file' fills `fileProgress` and `fileLabel`. The bar
    // takes a fraction and the text is passed separately, so the caller keeps them in step, as 0.3
    // with '3 / 10'.
    const show = (name: string, progress: number, text: string) => {
      node.child(`update/updatePanel/${name}Progress`).getComponent(ProgressBar)!.progress = progress;
      node.child(`update/updatePanel/${name}Label`).getComponent(Label)!.text = text;
    };
    show('file', 0.3, '3 / 10');
    show('byte', 0.45, '45 % ');
  }),
];
