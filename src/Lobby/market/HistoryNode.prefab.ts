/*
 * Lays out one row of the trade history as columns at fixed places, from the item at the left to
 * the id at the right. HistoryNode gets the six labels by their node names and fills them.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { coin } from '../../art/parts/money';
import { listRow } from '../../art/parts/rows';
import { Label, part, prefab, use } from '../../engine';
import { pageSize } from '../../Public/panels/frames';
import { HistoryNode } from './HistoryNode';

const bold = { bold: true } as const;
/**
 * `x` is the left edge, because the anchor is at the left and the text grows to the right. Sizes
 * above 24 take the main ink, smaller ones the second.
 */
const column = (name: string, x: number, size = 26) =>
  text('', size, size > 24 ? textOn.paper : textOn.paperSecond, {
    name,
    pos: [x, 0],
    anchor: [0, 0.5],
    style: bold,
  });

/**
 * The nickname is clipped at a width of 190: it runs from -90 to 100, which leaves 16 before the
 * time at 116.
 */
export const historyNode = prefab({
  name: 'HistoryNode',
  size: [pageSize[0], 72],
  sprite: { picture: listRow() },
  components: [
    use(HistoryNode, {
      m_pTextitem: part(Label, 'item'),
      m_pTextCount: part(Label, 'count'),
      m_pTextgold: part(Label, 'gold'),
      m_pTextnnp: part(Label, 'nick'),
      m_pTextTime: part(Label, 'time'),
      m_pTextID: part(Label, 'id'),
    }),
  ],
  children: [
    column('item', -412),
    column('count', -346),
    { name: 'coin', pos: [-214, 0], sprite: { picture: coin(28) } },
    column('gold', -194),
    text('', 24, textOn.paper, {
      name: 'nick',
      pos: [-90, 0],
      anchor: [0, 0.5],
      size: [190, 36],
      style: { align: 'left', overflow: 'clip' },
    }),
    column('time', 116, 22),
    column('id', 262, 22),
  ],
});
