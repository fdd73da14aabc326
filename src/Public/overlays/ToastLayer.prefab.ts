/*
 * Describes the nodes of a toast: a hidden layer over the whole screen, and in it a pill with a
 * label, both handed to the `ToastLayer` component.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { toast } from '../../art/parts/notices';
import { Label, type NodeData, node, part, use } from '../../engine';
import { wholeScreen } from '../popupNodes';
import { ToastLayer } from './ToastLayer';
import { Z_ORDER } from './zOrders';

/** At tables it stands higher, clear of the cards that have just been played. */
export function toastLayer(place: 'middle' | 'table' = 'middle'): NodeData {
  // `ShowMsg` relies on this start: it activates the layer and fades the pill in from 0. The
  // pill's size is replaced with each text.
  return {
    name: 'ToastLayer',
    active: false,
    z: Z_ORDER.toast,
    align: wholeScreen,
    components: [
      use(ToastLayer, {
        pill: node('pill'),
        text: part(Label, 'pill/text'),
        home: place === 'table' ? 160 : 0,
      }),
    ],
    children: [
      {
        name: 'pill',
        opacity: 0,
        size: [300, 65],
        sprite: { picture: toast() },
        children: [text('', 26, textOn.dark, { name: 'text', style: { bold: true } })],
      },
    ],
  };
}
