import { text } from '../art';
import { textOn } from '../art/colours';
import { markAtlas } from '../art/marks/atlas';
import { loadingBox } from '../art/parts/notices';
import { type NodeData, node, prefab, to, use } from '../engine';
import { MissionNode } from './MissionNode';

/** Stands in the middle when it is open. */
export const missionNode = prefab({
  name: 'MissionNode',
  active: false,
  pos: [0, 60],
  size: [600, 220],
  sprite: { picture: loadingBox() },
  button: { click: to(MissionNode, 'onClickEvent') },
  components: [use(MissionNode, { m_pImgBack: node(''), m_pFanAtlas: markAtlas })],
  children: [
    text('本局任务奖励礼券', 26, textOn.darkNumber, { name: 'title', pos: [0, 76], style: { bold: true } }),
    ...[0, 1, 2].map(
      (cell): NodeData => ({
        name: `ImageMBack${cell}`,
        pos: [190 * (cell - 1), -26],
        children: [
          { name: `ImageMission${cell}`, pos: [0, 26], sprite: { fit: true } },
          text('', 36, textOn.dark, { name: `TextGift${cell}`, pos: [0, -30], style: { bold: true } }),
        ],
      }),
    ),
  ],
});
