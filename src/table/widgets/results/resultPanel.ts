import { closeMargin, text } from '../../../art';
import { colour, numeric, textOn } from '../../../art/colours';
import { veil } from '../../../art/parts/notices';
import { panel } from '../../../art/parts/panel';
import { closeButton, closeLooks } from '../../../art/parts/roundButton';
import { resultHills } from '../../../art/scenery/result';
import { Button, type NodeData, part, type Receivers, Sprite, type Use } from '../../../engine';
import { Z_ORDER } from '../../../Public/overlays/zOrders';
import { popup, wholeScreen } from '../../../Public/popupNodes';

interface ResultLook {
  /** Height of the panel. It may change, and nodes aligned to its edges move with them. */
  height: number;
  components: readonly Use[];
  /** Text that is only shown on the saved picture. */
  caption: string;
  close: { name: string; click: Receivers };
  /** The buttons below the panel that the back key presses where the red cross is hidden. */
  onward?: readonly string[];
  /** Nodes inside the panel and at its edges. */
  children: readonly NodeData[];
}

/** The panel for the result of a hand or a table, under a title with sun or moon behind it. */
export function resultPanel(name: string, look: ResultLook): NodeData {
  const { height, components, caption, close, onward = [], children } = look;
  const back: NodeData = {
    name: 'ImageBack',
    pos: [0, -8],
    size: [1200, height],
    children: [
      {
        name: 'scenery',
        align: { top: 0 },
        children: [{ name: 'hills', pos: [0, 56], sprite: { picture: resultHills('won') } }],
      },
      { name: 'paper', align: wholeScreen, sprite: { picture: panel('plain') } },
      {
        name: 'title',
        align: { top: 0 },
        children: [
          { name: 'ImageLogo', pos: [0, 58], sprite: { fit: true } },
          { name: 'erweima', active: false, pos: [500, 60], sprite: {} },
          text(caption, 26, textOn.dark, {
            name: 'gamename',
            active: false,
            pos: [-590, 40],
            anchor: [0, 0.5],
            style: { bold: true, outline: { color: numeric(colour.jade900), width: 5 } },
          }),
        ],
      },
      ...children,
      {
        name: close.name,
        align: { right: -13, top: -13 },
        touchMargin: closeMargin,
        sprite: { picture: closeButton() },
        button: { click: close.click, looks: closeLooks },
      },
    ],
  };
  const layer = popup(name, back, components, {
    z: Z_ORDER.result,
    back: [close.name, ...onward.map((button) => `foot/buttons/${button}`)].map((path) =>
      part(Button, `ImageBack/${path}`),
    ),
  });
  return { ...layer, sprite: { picture: veil('settlement') } };
}

/** For the panel's component: what stands behind the title, and its look after each outcome. */
export const titleScenery = {
  scenery: part(Sprite, 'ImageBack/scenery/hills'),
  sceneries: { won: resultHills('won'), lost: resultHills('lost') },
};
