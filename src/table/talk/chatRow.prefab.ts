/*
 * Builds one row with the nodes of both sides, and hands them to ChatNode2 by their paths. The two
 * halves come from one function and differ only in edge, anchor, bubble picture and voice command.
 * Names begin with the side, so a renamed node in `half` needs the same change in the paths of
 * `chatRow`. On each side the text bubble and the voice bubble lie at the same place.
 */
import { text } from '../../art';
import { colour, textOn } from '../../art/colours';
import { icon } from '../../art/icons';
import { messageBubble } from '../../art/panels/people';
import { type Align, Button, Label, type NodeData, part, Sprite, to, use } from '../../engine';
import { PlayerPicture, playerPicture } from '../../Public/panels/PlayerPicture';
import { drawerWidth } from '../../Public/panels/slides';
import { ChatNode2 } from './ChatNode2';

type Side = 'left' | 'right';

/** The nodes of one side. They are aligned to its upper edge, because the height of the row varies. */
function half(side: Side): NodeData[] {
  // Measures from the side's own edge: `at(64, 26)` gives `{ left: 64, top: 26 }` on the left and
  // `{ right: 64, top: 26 }` on the right.
  const at = (distance: number, top: number): Align => ({ [side]: distance, top });
  // The anchor is on the outer edge, so a bubble that gets wider grows towards the middle of the
  // row.
  const anchor = [side === 'left' ? 0 : 1, 0.5] as const;
  const sprite = { picture: messageBubble(side === 'left' ? 'other' : 'own') };
  return [
    playerPicture(52, { name: `${side}Head`, align: at(2, 5) }),
    text('', 20, textOn.paperHint, {
      name: `${side}Name`,
      anchor,
      align: at(64, -4),
      size: [220, 28],
      style: { overflow: 'clip', align: side },
    }),
    {
      name: `${side}Back`,
      anchor,
      align: at(64, 26),
      size: [100, 52],
      sprite,
      children: [
        text('', 24, textOn.paper, {
          name: 'text',
          align: { centerX: 0, centerY: 0 },
          style: { align: 'left' },
        }),
      ],
    },
    {
      name: `${side}Voice`,
      anchor,
      align: at(64, 26),
      size: [164, 52],
      sprite,
      button: {
        click: to(ChatNode2, 'onClickBtn', side === 'left' ? 'OnBtnVoiceLeft' : 'OnBtnVoiceRight'),
      },
      children: [
        {
          align: { left: 13, centerY: 0 },
          sprite: { picture: icon('speaker-high-fill', colour.jade600, 26) },
        },
        text('', 24, textOn.paper, { name: 'time', align: { centerX: 18, centerY: 0 } }),
      ],
    },
  ];
}

/** A row of a table's chat history. */
export const chatRow: NodeData = {
  size: [drawerWidth, 78],
  components: [
    use(ChatNode2, {
      m_pImgHeadLeft: part(PlayerPicture, 'leftHead'),
      m_pImgHeadRight: part(PlayerPicture, 'rightHead'),
      m_pImgLeftBack: part(Sprite, 'leftBack'),
      m_pImgRightBack: part(Sprite, 'rightBack'),
      m_pTextLeft: part(Label, 'leftBack/text'),
      m_pTextRight: part(Label, 'rightBack/text'),
      m_pTextNameLeft: part(Label, 'leftName'),
      m_pTextNameRight: part(Label, 'rightName'),
      m_pTextLeftVoiceTime: part(Label, 'leftVoice/time'),
      m_pTextRightVoiceTime: part(Label, 'rightVoice/time'),
      m_pBtnLeftVoice: part(Button, 'leftVoice'),
      m_pBtnRightVoice: part(Button, 'rightVoice'),
    }),
  ],
  children: [...half('left'), ...half('right')],
};
