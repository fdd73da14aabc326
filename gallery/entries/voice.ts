import { g_the_global_data } from '../../src/base/class_global_data';
import { Button } from '../../src/engine';
import { toastLayer } from '../../src/Public/overlays/ToastLayer.prefab';
import { RecordLayer } from '../../src/Public/voice/RecordLayer';
import { recordLayer } from '../../src/Public/voice/RecordLayer.prefab';
import { staged } from '../staged';

const button = { name: 'speak', size: [80, 80] as const, button: {} };

/** The layer after the speak button has been held for so many seconds. */
const speaking = (name: string, seconds: number, isTooShort = false) =>
  staged(`voice message, ${name}`, 'mahjong', [button, recordLayer, toastLayer('table')], (scene) => {
    g_the_global_data._the_user_data._int_pay = 1;
    const layer = scene.find('RecordLayer')!.getComponent(RecordLayer)!;
    const finger = { id: 0, point: { x: 0, y: 0 } };
    layer.serve(scene.child('speak').getComponent(Button)!);
    layer.OnEventStart(finger);
    for (let past = 0; past < seconds; past++) layer.SpeakLeftTime();
    for (let step = 0; step < 2; step++) layer.PlayerRemainingFrame();
    // The warning is shown only for a moment, so it is set here.
    layer.m_pImgSpeak.active = !isTooShort;
    layer.m_pImgWarn.active = isTooShort;
  });

export default [speaking('held', 1), speaking('last seconds', 16), speaking('too short', 0, true)];
