/*
 * Builds the panel for the vote on dissolving a room: a message, two answers and a clock between
 * them. DissRoomLayer writes the seconds and posts the answer.
 */
import { text, textButton } from '../../art';
import { colour } from '../../art/colours';
import { alarmClock } from '../../art/parts/clocks';
import { Label, node, part, prefab, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { noticePanel, noticeText, popup } from '../../Public/popupNodes';
import { DissRoomLayer } from './DissRoomLayer';

/**
 * Names the panel and begins the paths to its parts, so both change together.
 */
const dialog = 'Image_Dialog';

/**
 * Both buttons start inactive and stay so until the scene shows them. Their middles lie 190 from
 * the centre and they are 220 wide, so each ends 80 from the centre, which leaves 160 for the
 * clock.
 */
export const dissRoomLayer = prefab(
  popup(
    'DissRoomLayer',
    noticePanel('解散房间', {
      name: dialog,
      size: [720, 360],
      // The scenes separate the voters by empty lines.
      style: { fontSize: 24, lineHeight: 32 },
      foot: [
        textButton('paper', '拒绝', {
          name: 'Button_No',
          active: false,
          size: [220, 76],
          align: { centerX: -190, bottom: 32 },
          click: to(DissRoomLayer, 'OnClickEvent', 'No'),
        }),
        textButton('gold', '同意', {
          name: 'Button_Yes',
          active: false,
          size: [220, 76],
          align: { centerX: 190, bottom: 32 },
          click: to(DissRoomLayer, 'OnClickEvent', 'Yes'),
        }),
        {
          name: 'clock',
          align: { centerX: 0, bottom: 34 },
          sprite: { picture: alarmClock() },
          children: [text('', 28, colour.ink900, { name: 'seconds', pos: [0, -1], style: { bold: true } })],
        },
      ],
    }),
    [
      use(DissRoomLayer, {
        m_pTxtMsg: part(Label, `${dialog}/${noticeText}`),
        clockTxt: part(Label, `${dialog}/clock/seconds`),
        m_pBtnYes: node(`${dialog}/Button_Yes`),
        m_pBtnNo: node(`${dialog}/Button_No`),
      }),
    ],
    { z: Z_ORDER.question },
  ),
);
