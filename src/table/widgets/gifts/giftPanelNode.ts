import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { loadingBox } from '../../../art/parts/notices';
import { type NodeData, type Picture, to, type Use } from '../../../engine';
import type { GiftPanel } from './GiftPanel';

const width = 330;
/** Of the plays' names. */
const scale = 0.77;

/**
 * The panel of rewards: the name of each play, with its reward below. It is small, so that it finds a place
 * beside all that the player in turn needs.
 */
export function giftPanelNode(
  panel: Use,
  title: string,
  plays: readonly Picture[],
  pos?: NodeData['pos'],
): NodeData {
  const length = plays.reduce((sum, play) => sum + scale * play.width, 0);
  const gap = (width - length) / (plays.length + 1);
  let end = -width / 2;
  const cells = plays.map((picture, cell): NodeData => {
    const half = (scale * picture.width) / 2;
    const middle = end + gap + half;
    end = middle + half;
    return {
      name: `ImageMBack${cell}`,
      pos: [middle, 0],
      children: [
        { name: `ImageMission${cell}`, pos: [0, 4], scale, sprite: { picture } },
        text('', 30, textOn.dark, { name: `TextGift${cell}`, pos: [0, -40], style: { bold: true } }),
      ],
    };
  });
  return {
    name: 'MissionNode',
    active: false,
    pos,
    size: [width, 142],
    sprite: { picture: loadingBox() },
    button: { click: to<GiftPanel>(panel.type.id, 'onClickEvent') },
    components: [panel],
    children: [
      text(title, 22, textOn.darkNumber, { name: 'title', pos: [0, 45], style: { bold: true } }),
      ...cells,
    ],
  };
}
