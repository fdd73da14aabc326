import { text } from '../../art';
import { colour, textOn } from '../../art/colours';
import { icon } from '../../art/icons';
import { speechBubble } from '../../art/marks/bubble';
import {
  AnimationPlayer,
  Button,
  Label,
  type NodeData,
  node,
  part,
  prefab,
  Sprite,
  to,
  use,
} from '../../engine';
import { ChatNode } from './ChatNode';
import { emotionClips } from './emotionClips';

type Side = 'left' | 'right';

/** Width of the space for a speech bubble. */
const width = 260;
/**
 * Distance from the middle of a picture on the left to the bubble. For pictures on the right, `SeatBubbles`
 * has the distance.
 */
const start = 56;

const at = (side: Side): NodeData =>
  side === 'left' ? { anchor: [0, 0.5], pos: [start, 0] } : { anchor: [1, 0.5], pos: [width, 0] };

const paper = (side: Side): NodeData => ({
  name: side,
  active: false,
  ...at(side),
  size: [200, 50],
  sprite: { picture: speechBubble(side) },
  children: [
    text('', 22, textOn.paper, {
      name: 'text',
      align: { centerX: 0, centerY: 0 },
      style: { align: 'left', lineHeight: 30 },
    }),
  ],
});

/** A voice clip with its seconds. A touch opens the history, where it can be played. */
const voice = (side: Side): NodeData => ({
  name: `${side}Voice`,
  active: false,
  ...at(side),
  size: [140, 50],
  sprite: { picture: speechBubble(side) },
  button: { click: to(ChatNode, 'onClickBtn', side === 'left' ? 'OnBtnVoiceLeft' : 'OnBtnVoiceRight') },
  children: [
    { align: { left: 14, centerY: 0 }, sprite: { picture: icon('speaker-high-fill', colour.jade600, 26) } },
    text('', 22, textOn.paper, { name: 'seconds', align: { centerX: 16, centerY: 0 } }),
  ],
});

/** The speech bubble of a seat. */
export const chatNode = prefab({
  name: 'ChatNode',
  active: false,
  size: [width, 50],
  anchor: [0, 0.5],
  components: [
    use(ChatNode, {
      m_pImgChatLeft: part(Sprite, 'left'),
      m_pImgChatRight: part(Sprite, 'right'),
      m_pTextLeft: part(Label, 'left/text'),
      m_pTextRight: part(Label, 'right/text'),
      m_pBtnVoiceLeft: part(Button, 'leftVoice'),
      m_pBtnVoiceRight: part(Button, 'rightVoice'),
      m_pAimationNode: node('emotion'),
    }),
  ],
  children: [
    paper('left'),
    paper('right'),
    voice('left'),
    voice('right'),
    {
      name: 'emotion',
      active: false,
      pos: [50, 0],
      size: [124, 124],
      sprite: {},
      components: [use(AnimationPlayer, { clips: emotionClips })],
    },
  ],
});
