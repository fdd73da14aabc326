/*
 * Puts together the nodes of this table from the common builders, giving them this game's
 * components, sizes and captions. The sizes are gathered once in `places`, which the seats and the
 * result rows share. The seats, the row and the end layer are also used by paintedAhead.ts, so a
 * change of size or scale here reaches the tiles painted ahead.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { markAtlas } from '../art/marks/atlas';
import { openTileAtlases } from '../art/tiles/atlas';
import { Label, node, part, prefab, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import * as common from '../mahjong/widgets/felt/tableNodes';
import { endRow } from '../mahjong/widgets/results/endRow';
import { settlementLayer } from '../mahjong/widgets/results/settlementNodes';
import { seatNode } from '../mahjong/widgets/seats/seatNodes';
import { toolbarNode } from '../table/widgets/buttons/toolbarNode';
import { giftPanelNode } from '../table/widgets/gifts/giftPanelNode';
import { tanHint } from './ActionNode.prefab';
import { g_GameData } from './common/GameClientData';
import { MAH_TAN_COUNT } from './common/sizes';
import { EndLayer } from './EndLayer';
import { PlayMahUI } from './PlayMahUI';
import {
  AnimNodeUI,
  ClockNode,
  HeadNodeUI,
  InfoNode,
  MahHuTipNode,
  MissionNode,
  PlayerUI,
  ToolbarLayer,
} from './widgets';

/**
 * Copied when the module loads, so g_GameData must have its sizes by then; later changes to them
 * do not arrive here.
 */
const places = { ...g_GameData.sizes, laidOut: MAH_TAN_COUNT };
/**
 * kit.ts holds the same 1.18 for the common widgets, so the two have to change together.
 */
export const largestHand = 1.18;

/** A side of the table, by view. */
export const playerUI = (view: number) =>
  seatNode({ seat: PlayerUI, head: HeadNodeUI, tiles: PlayMahUI }, view, {
    places,
    largestHand,
    discardScales: [0.96, 0.816],
    ownHint: tanHint,
  });

export const clockNode = common.clockNode(ClockNode);
export const infoNode = common.infoNode(InfoNode);
export const animNodeUI = common.animationNode(AnimNodeUI);
export const toolbarLayer = toolbarNode(ToolbarLayer);
/**
 * The places are found by index: the undefined one keeps the last at index 3. The `!` only quiets
 * the type check, so each play named here needs a mark in the atlas.
 */
export const missionNode = giftPanelNode(
  use(MissionNode, { places: [{ x: 0, y: 226 }, { x: 365, y: 90 }, undefined, { x: -365, y: 90 }] }),
  '本局任务奖励礼券',
  ['shuangji', 'ziangang', 'qixing'].map((play) => markAtlas(play)!),
);

/**
 * Kept apart from the end layer because paintedAhead.ts needs the row by itself too.
 */
export const resultRow = endRow(HeadNodeUI, places);
export const endLayer = settlementLayer(EndLayer, {
  row: resultRow,
  players: places.players,
  caption: 'Torvan麻将战绩：',
  click: (command) => to(EndLayer, 'OnClickEvent', command),
});

/** One of the tiles that the hand would win on. */
export const mahHuTipNode = prefab({
  name: 'MahHuTipNode',
  size: [69, 84],
  components: [
    use(MahHuTipNode, {
      m_pImgbacks: node('back'),
      m_pImgMah: node('ImageMah'),
      m_pTextCount: part(Label, 'TextCount'),
      m_pMahAtlas: openTileAtlases[ViewDirection.enDirectionSouth],
    }),
  ],
  children: [
    { name: 'back', size: [69, 84] },
    { name: 'ImageMah', pos: [0, 12], size: [38, 52], sprite: {} },
    text('', 20, textOn.dark, { name: 'TextCount', pos: [0, -30], style: { bold: true } }),
  ],
});
