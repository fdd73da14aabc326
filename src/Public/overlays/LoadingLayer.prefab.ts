/*
 * Builds the overlay that covers the screen during a wait, and the turning sign in it. The root
 * blocks input while LoadingLayer fades the picture below it, so touches are stopped even before
 * anything can be seen.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { loadingBox, loadingEmblem, loadingRing, veil } from '../../art/parts/notices';
import { BlockInput, Component, node, prefab, repeatForever, rotateBy, use } from '../../engine';
import { wholeScreen } from '../popupNodes';
import { LoadingLayer } from './LoadingLayer';
import { Z_ORDER } from './zOrders';

/** Turns as long as it is seen. */
class Spinner extends Component {
  static override id = 'Spinner';

  override onLoad() {
    // One full turn takes 1.1 seconds and ends at the angle where it began, so the repeats join
    // without a jump.
    this.node.runAction(repeatForever(rotateBy(1.1, -360)));
  }
}

/** The sun over the hills with the ring that runs around it. */
export const loadingSign = (y: number) => ({
  name: 'sign',
  pos: [0, y] as const,
  sprite: { picture: loadingEmblem() },
  children: [{ name: 'ring', sprite: { picture: loadingRing() }, components: [use(Spinner)] }],
});

/**
 * Starts hidden until ShowLoading needs it. The sign is not among the grounds, so in the small
 * mode it stays while the veil and the box with its text go.
 */
export const loadingLayer = prefab({
  name: 'LoadingLayer',
  active: false,
  z: Z_ORDER.wait,
  align: wholeScreen,
  components: [
    use(BlockInput),
    use(LoadingLayer, {
      picture: node('picture'),
      grounds: [node('picture/veil'), node('picture/box')],
    }),
  ],
  children: [
    {
      name: 'picture',
      align: wholeScreen,
      children: [
        { name: 'veil', align: wholeScreen, sprite: { picture: veil() } },
        {
          name: 'box',
          sprite: { picture: loadingBox() },
          children: [
            text('请稍候…', 24, textOn.dark, { name: 'text', pos: [0, -61], style: { bold: true } }),
          ],
        },
        loadingSign(29),
      ],
    },
  ],
});
