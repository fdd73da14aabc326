/*
 * Builds two boxes in the same place, one for speaking and one for a press that was too short.
 * RecordLayer gets their nodes by path and shows one box at a time. Within the speaking box it
 * also swaps the advice for the countdown, which is why those two texts lie almost on the same
 * spot.
 */
import { text } from '../../art';
import { colour, textOn } from '../../art/colours';
import { icon } from '../../art/icons';
import { soundWave, soundWaves } from '../../art/marks/soundWave';
import { loadingBox } from '../../art/parts/notices';
import { Label, type NodeData, node, part, prefab, use } from '../../engine';
import { Z_ORDER } from '../overlays/zOrders';
import { RecordLayer } from './RecordLayer';

/**
 * The order counts: RecordLayer lights the waves from the first entry on, one more at each step.
 */
const steps = Array.from({ length: soundWaves }, (_, step) => step);
/**
 * Each wave exists twice at the same position: an unlit one that stays visible, and a lit one,
 * listed later, that RecordLayer switches. Only lit ones need a name, which must match the path in
 * `m_pImgSpeakWait`. Steps 0 and 1 are lit at first, until a recording starts and turns all of
 * them off.
 */
const wave = (step: number, isLit: boolean): NodeData => ({
  name: isLit ? `Image_wait_${step}` : '',
  pos: [-4, 34],
  active: !isLit || step < 2,
  sprite: { picture: soundWave(step, isLit) },
});

const box = (name: string, children: NodeData[]): NodeData => ({
  name,
  size: [240, 240],
  sprite: { picture: loadingBox() },
  children,
});

/** In the middle of the screen; touches still belong to the button that is held. */
export const recordLayer = prefab({
  name: 'RecordLayer',
  active: false,
  z: Z_ORDER.wait,
  components: [
    use(RecordLayer, {
      m_pImgSpeak: node('Image_speaking'),
      m_pImgWarn: node('Image_speakwarn'),
      m_pImgSpeakWait: steps.map((step) => node(`Image_speaking/Image_wait_${step}`)),
      m_pTxtLeftTime: part(Label, 'Image_speaking/Text_time'),
      advice: node('Image_speaking/advice'),
    }),
  ],
  children: [
    box('Image_speaking', [
      { pos: [-30, 28], sprite: { picture: icon('microphone-fill', colour.gold300, 108) } },
      ...steps.map((step) => wave(step, false)),
      ...steps.map((step) => wave(step, true)),
      text('松开发送', 24, textOn.dark, { name: 'advice', pos: [0, -58], style: { bold: true } }),
      text('', 40, colour.gold300, {
        name: 'Text_time',
        active: false,
        pos: [0, -56],
        style: { bold: true },
      }),
      text('上滑取消', 20, '#CFE6D6', { pos: [0, -90] }),
    ]),
    {
      ...box('Image_speakwarn', [
        { pos: [0, 28], sprite: { picture: icon('warning-circle-fill', colour.gold300, 108) } },
        text('说话时间太短', 24, textOn.dark, { pos: [0, -62], style: { bold: true } }),
      ]),
      active: false,
    },
  ],
});
