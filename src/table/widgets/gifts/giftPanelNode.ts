import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { loadingBox } from '../../../art/parts/notices';
import { type AnyPicture, type ComponentClass, type NodeData, to, use } from '../../../engine';
import type { GiftPanel } from './GiftPanel';

/** The panel of rewards: the name of each play, with its reward below. */
export const giftPanelNode = (
  type: ComponentClass<GiftPanel>,
  title: string,
  plays: readonly AnyPicture[],
): NodeData => ({
  name: 'MissionNode',
  active: false,
  pos: [0, 60],
  size: [600, 220],
  sprite: { picture: loadingBox() },
  button: { click: to<GiftPanel>(type, 'onClickEvent') },
  components: [use(type)],
  children: [
    text(title, 26, textOn.darkNumber, { name: 'title', pos: [0, 76], style: { bold: true } }),
    ...plays.map(
      (picture, cell): NodeData => ({
        name: `ImageMBack${cell}`,
        pos: [190 * (cell - (plays.length - 1) / 2), -26],
        children: [
          { name: `ImageMission${cell}`, pos: [0, 26], sprite: { picture } },
          text('', 36, textOn.dark, { name: `TextGift${cell}`, pos: [0, -30], style: { bold: true } }),
        ],
      }),
    ),
  ],
});
