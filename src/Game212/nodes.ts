/*
 * Describes the node trees of this game by handing its component classes and sizes to the shared
 * builders. A seat is built per view by a function, while the other trees are constants made once
 * on loading. The tip for a winning tile is laid out here in full, and its component finds its
 * parts by child name, so those names have to change together.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { word } from '../art/marks/words';
import { openTileAtlases } from '../art/tiles/atlas';
import { Label, type NodeData, node, part, prefab, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import * as common from '../mahjong/widgets/felt/tableNodes';
import { endRow } from '../mahjong/widgets/results/endRow';
import { settlementLayer } from '../mahjong/widgets/results/settlementNodes';
import { seatNode } from '../mahjong/widgets/seats/seatNodes';
import { toolbarNode } from '../table/widgets/buttons/toolbarNode';
import { g_GameData } from './common/GameClientData212';
import { MAH_MA_COUNT } from './common/sizes';
import { EndLayer } from './EndLayer212';
import { PlayMahUI212 } from './PlayMahUI212';
import {
  AnimNodeUI212,
  ClockNode212,
  HeadNodeUI212,
  InfoNode212,
  MahHuTipNode212,
  PlayerUI212,
  ToolbarLayer212,
} from './widgets';

/**
 * The spread makes a separate object, so adding laidOut leaves the sizes of the table data as they
 * are. They are read once, on loading.
 */
const places = { ...g_GameData.sizes, laidOut: 0 };
export const largestHand = 1.25;

/** A side of the table, by view. */
export const playerUI = (view: number): NodeData =>
  seatNode({ seat: PlayerUI212, head: HeadNodeUI212, tiles: PlayMahUI212 }, view, {
    places,
    largestHand,
    discardScales: [1.18, 1],
    hasWildTiles: true,
    notice: { name: 'Image_feibao', sprite: { picture: word('宝牌', 'longClaim') } },
  });

export const clockNode = common.clockNode(ClockNode212);
export const infoNode = common.infoNode(InfoNode212);
export const animNodeUI = common.animationNode(AnimNodeUI212);
export const toolbarLayer = toolbarNode(ToolbarLayer212);

/**
 * Has to stand before endLayer, which takes it as its row while the module loads. The last
 * argument is the number of horse places of one chair, 10.
 */
export const resultRow = endRow(HeadNodeUI212, places, MAH_MA_COUNT);
export const endLayer = settlementLayer(EndLayer, {
  row: resultRow,
  players: places.players,
  caption: '广东麻将战绩：',
  // The handler is given by its name, so a renamed OnClickEvent has to be renamed here too.
  click: (command) => to(EndLayer, 'OnClickEvent', command),
});

/** One of the tiles that the hand would win on. */
export const mahHuTipNode = prefab({
  name: 'MahHuTipNode212',
  size: [69, 104],
  components: [
    use(MahHuTipNode212, {
      m_pImgbacks: node('back'),
      m_pImgMah: node('ImageMah'),
      m_pTextCount: part(Label, 'TextCount'),
      m_pTextFan: part(Label, 'TextFan'),
      m_pMahAtlas: openTileAtlases[ViewDirection.enDirectionSouth],
    }),
  ],
  children: [
    { name: 'back', size: [69, 104] },
    { name: 'ImageMah', pos: [0, 22], size: [38, 52], sprite: {} },
    text('', 20, textOn.dark, { name: 'TextCount', pos: [0, -20], style: { bold: true } }),
    text('', 20, textOn.darkNumber, { name: 'TextFan', pos: [0, -42], style: { bold: true } }),
  ],
});
