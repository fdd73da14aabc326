/*
 * Lays out the rank button and its folded panel for a given number of chairs. Each chair gets one
 * row, and GameRankLayer receives the rows and their labels as parallel lists indexed by place.
 * Rows start inactive; SetRankInfo shows as many as there are players.
 */
import { closeMargin, text, titledPanel, toolButton } from '../../art';
import { textOn } from '../../art/colours';
import { medal } from '../../art/marks/medals';
import { closeButton, closeLooks } from '../../art/parts/roundButton';
import { listRow } from '../../art/parts/rows';
import { type Align, Label, type NodeData, node, part, type Receivers, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { GameRankLayer } from './GameRankLayer';

const rowHeight = 84;
const width = 700;

/**
 * Place counts from 0 at the top, and rows lie 94 apart. The name is clipped at 260, so it ends at
 * 52, while the score grows leftwards from 290.
 */
const row = (place: number, top: number): NodeData => ({
  name: `row${place}`,
  active: false,
  pos: [0, top - place * (rowHeight + 10)],
  size: [width - 80, rowHeight],
  sprite: { picture: listRow() },
  children: [
    { name: 'medal', pos: [-258, -4], scale: 0.8, sprite: { picture: medal(place + 1) } },
    text('', 34, textOn.paper, {
      name: 'nick',
      pos: [-208, 0],
      anchor: [0, 0.5],
      size: [260, 50],
      style: { overflow: 'clip', align: 'left', bold: true },
    }),
    text('', 36, textOn.paper, { name: 'score', pos: [290, 0], anchor: [1, 0.5], style: { bold: true } }),
  ],
});

/**
 * The rank button, whose click the scene handles, and the panel that unfolds from it. The panel is laid out
 * larger than shown, because it is scaled down.
 */
export function gameRankLayer(
  chairs: number,
  { click, align = { left: 24, top: 104 } }: { click?: Receivers; align?: Align } = {},
): NodeData {
  // Four chairs give 110 + 4 * 94 = 486. The first row's middle is then at 243 - 64 - 42 = 137 and
  // the last one's at -145, which leaves 56 below it.
  const height = 110 + chairs * (rowHeight + 10);
  const places = Array.from({ length: chairs }, (_, place) => place);
  const rows = (path: string) => places.map((place) => part(Label, `panel/row${place}/${path}`));
  // The 0.7 in the panel's position equals the scale at which GameRankLayer opens it. Both must
  // change together, or the gap of 10 under the button's middle is lost.
  return {
    name: 'GameRankLayer',
    z: Z_ORDER.table,
    size: [56, 56],
    align,
    components: [
      use(GameRankLayer, {
        m_pRankBtnNode: node('button'),
        m_pRankBg: node('panel'),
        m_pCloseBtnNode: node('panel/closeBtn'),
        m_pGameRankNode: places.map((place) => node(`panel/row${place}`)),
        m_pTextNick: rows('nick'),
        m_pTextWinLose: rows('score'),
      }),
    ],
    children: [
      toolButton('ranking-fill', 'felt', { name: 'button', click }),
      {
        ...titledPanel('积分排行', {
          name: 'panel',
          pos: [296, -(height * 0.7) / 2 - 10],
          size: [width, height],
          ground: 'plain',
          children: [
            ...places.map((place) => row(place, height / 2 - 64 - rowHeight / 2)),
            {
              name: 'closeBtn',
              align: { right: -13, top: -13 },
              touchMargin: 2 * closeMargin,
              sprite: { picture: closeButton() },
              button: { click: to(GameRankLayer, 'onClickClose'), looks: closeLooks },
            },
          ],
        }),
        button: { click: to(GameRankLayer, 'OnClickSpace') },
      },
    ],
  };
}
