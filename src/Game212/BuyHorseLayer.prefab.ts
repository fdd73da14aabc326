import { word } from '../art/marks/words';
import { veil } from '../art/parts/notices';
import { openTileAtlases } from '../art/tiles/atlas';
import { Layout, type NodeData, node, part, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { seatHead } from '../mahjong/widgets/seats/headNodes';
import { Z_ORDER } from '../Public/overlays/zOrders';
import { wholeScreen } from '../Public/popupNodes';
import { BuyHorseLayer } from './BuyHorseLayer';
import { MAH_MA_COUNT } from './common/sizes';
import { HeadNodeUI212 } from './widgets';

const { enDirectionSouth, enDirectionWest } = ViewDirection;
const views = [0, 1, 2, 3];
const tile = { width: 52, height: 74 };
/** Rows at the sides are smaller. */
const sideScale = 0.85;

/** Distance of each row from the middle while all of them lie there. */
const levels = [150, 64, -64, -150];
/** The place to which each row moves. */
const places = [
  [0, 212],
  [330, 0],
  [0, -150],
  [-330, 0],
] as const;

const horses = (name: string, place: NodeData): NodeData[] =>
  Array.from({ length: MAH_MA_COUNT }, (_, i) => ({ name: name + i, ...place, sprite: {} }));

const inMiddle = (view: number): NodeData => ({
  name: `ChosenHorseListCenterNode_${view}`,
  components: [use(Layout, { spacingX: 2 })],
  children: horses(`HorseListMahCenter${view}_`, {
    pos: [0, levels[view]],
    size: [tile.width, tile.height],
  }),
});

/** The row at a seat. It is turned like the one that arrives there, and its tiles keep their distance. */
function atSeat(view: number): NodeData {
  const [x, y] = places[view];
  const level = levels[view];
  const name = `ChosenHorseListNode_${view}`;
  const slots = `HorseListMah${view}_`;
  if (view % 2 === 0) {
    const row = horses(slots, { pos: [0, level], size: [tile.width, tile.height] });
    return { name, pos: [x, y - level], components: [use(Layout, { spacingX: 2 })], children: row };
  }
  const across = level * sideScale;
  const size = [tile.height * sideScale, tile.width * sideScale] as const;
  return {
    name,
    pos: [x - across, y],
    components: [use(Layout, { type: 'vertical', spacingY: 2 * sideScale })],
    children: horses(slots, { pos: [across, 0], size }),
  };
}

/** The layer of the bonus horses. It covers the table, so it shows the players once more. */
export const buyHorseLayer: NodeData = {
  name: 'BuyHorseLayer',
  active: false,
  z: Z_ORDER.result,
  align: wholeScreen,
  sprite: { picture: veil() },
  components: [
    use(BuyHorseLayer, {
      m_nodeChosenHorseCenter: views.map((view) => node(`ChosenHorseListCenterNode_${view}`)),
      m_nodeHorseList: views.map((view) => node(`ChosenHorseListNode_${view}`)),
      m_nodeHead: views.map((view) => part(HeadNodeUI212, `seat${view}/HeadNodeUI`)),
      m_pMingAtlas: openTileAtlases[enDirectionSouth],
      // Both sides have the pictures of the rows that arrive there.
      m_pRightMingAtlas: openTileAtlases[enDirectionWest],
      m_pLeftMingAtlas: openTileAtlases[enDirectionWest],
    }),
  ],
  children: [
    ...views.map(
      (view): NodeData => ({
        name: `seat${view}`,
        align: wholeScreen,
        children: [seatHead(HeadNodeUI212, view)],
      }),
    ),
    // As large as the rows leave room in the middle.
    { name: 'word', scale: 0.7, sprite: { picture: word('买马', 'longClaim') } },
    ...views.map(atSeat),
    ...views.map(inMiddle),
  ],
};
