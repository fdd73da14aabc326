import { text, textButton } from '../art';
import { textOn } from '../art/colours';
import { markAtlas } from '../art/marks/atlas';
import { seatState } from '../art/marks/seats';
import { waitPlate } from '../art/parts/plates';
import { lyingTile, openTileAtlases } from '../art/tiles/atlas';
import { Label, type NodeData, node, part, prefab, type Receivers, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { claimButton, claimTileSize } from '../mahjong/widgets/claimNodes';
import { endNode, settlementLayer } from '../mahjong/widgets/endNodes';
import { headNode } from '../mahjong/widgets/headNodes';
import { tileArea } from '../mahjong/widgets/seatNodes';
import {
  animationNode,
  infoNode as tableInfo,
  toolbarNode,
  clockNode as turnClock,
} from '../mahjong/widgets/tableNodes';
import { wholeScreen } from '../Public/popupNodes';
import { paintAhead } from '../table/PaintAhead';
import { ActionNode } from './ActionNode';
import { AnimNodeUI } from './AnimNodeUI';
import { ClockNode } from './ClockNode';
import { g_pAllMahs } from './common/GameData';
import { MAH_TAN_COUNT } from './common/sizes';
import { EndLayer } from './EndLayer';
import { HeadNodeUI } from './HeadNodeUI';
import { InfoNode } from './InfoNode';
import { kit } from './kit';
import { MahHuTipNode } from './MahHuTipNode';
import { MissionNode } from './MissionNode';
import { PlayerUI } from './PlayerUI';
import { PlayMahUI } from './PlayMahUI';
import { ToolbarLayer } from './ToolbarLayer';

export { diamondArrow, winningTilesPanel } from '../mahjong/widgets/tableNodes';

const allTiles = [...new Set(g_pAllMahs)];
const places = { ...kit.data.sizes, laidOut: MAH_TAN_COUNT };
const south = ViewDirection.enDirectionSouth;

type HeadPlace = [look: Pick<Parameters<typeof headNode>[1], 'size' | 'words'>, place: NodeData];
/** By view. */
const heads: HeadPlace[] = [
  [
    { size: 64, words: { side: 'right', width: 132 } },
    { pos: [304, 0], align: { top: 8 } },
  ],
  [
    { size: 76, words: { side: 'below', width: 124 } },
    { pos: [0, 126], align: { right: 28 } },
  ],
  [{ size: 80, words: { side: 'right', width: 146 } }, { align: { left: 24, bottom: 132 } }],
  [
    { size: 76, words: { side: 'below', width: 124 } },
    { pos: [0, 126], align: { left: 34 } },
  ],
];
/** Ready marks, and with them words, gifts and scores. */
const seatCentres = [
  [0, 190],
  [330, 64],
  [0, -120],
  [-330, 64],
] as const;

/** A side of the table, by view; it fills the scene, so that its places are places of the scene. */
export const playerUI = (view: number): NodeData => ({
  name: `PlayerUI${view}`,
  align: wholeScreen,
  components: [
    use(PlayerUI, {
      m_pHeadNode: part(HeadNodeUI, 'HeadNodeUI'),
      m_pMahNode: part(PlayMahUI, 'PlayMahUI'),
      m_pImgReady: node('ImageReady'),
    }),
  ],
  children: [
    { ...tiles(view) },
    headNode(
      HeadNodeUI,
      { view, ...heads[view]![0], click: (what) => to(HeadNodeUI, 'onclickevent', what) },
      heads[view]![1],
    ),
    { name: 'ImageReady', pos: seatCentres[view]!, sprite: { picture: seatState('ready') } },
  ],
});

function tiles(view: number): NodeData {
  const area = tileArea(PlayMahUI, view, {
    places,
    largestHand: kit.largestHand,
    discardScale: kit.discardScales[0],
  });
  return view === south ? { ...area, children: [...area.children!, tanHint] } : area;
}

const tanHint: NodeData = {
  name: 'ImageTanHint',
  active: false,
  align: { bottom: 160 },
  size: [300, 48],
  sprite: { picture: waitPlate() },
  children: [text('请选择一张要摊的牌', 24, textOn.dark, { name: 'text', style: { bold: true } })],
};

export const clockNode = turnClock(ClockNode);
export const infoNode = tableInfo(InfoNode);
export const animNodeUI = animationNode(AnimNodeUI);
export const toolbarLayer = toolbarNode(ToolbarLayer, (command) => to(ToolbarLayer, 'onClickEvent', command));

export const endLayer = settlementLayer(EndLayer, endNode(HeadNodeUI, places), places.players, (command) =>
  to(EndLayer, 'OnClickEvent', command),
);

const onClaim = (command: string): Receivers => to(ActionNode, 'OnClickEvent', command);
const tileNames = (kind: string, count: number) =>
  Array.from({ length: count }, (_, i) => `Image${kind}_${i}`);
const column = (count: number, make: (level: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));

/** The offers stand left of the pass button, which never moves. */
export const actionNode = prefab({
  name: 'ActionNode',
  active: false,
  align: wholeScreen,
  components: [use(ActionNode, { m_pMahAtlas: openTileAtlases[south] })],
  children: [
    ...column(3, (level) =>
      claimButton({
        name: `ButtonChi${level}`,
        word: '吃',
        tiles: tileNames(`chi${level}`, 3),
        level,
        click: onClaim('吃'),
      }),
    ),
    claimButton({ name: 'ButtonPeng', word: '碰', tiles: tileNames('peng', 3), click: onClaim('碰') }),
    ...column(4, (level) =>
      claimButton({
        name: `ButtonGang${level}`,
        word: '杠',
        tiles: tileNames(`gang${level}`, 4),
        level,
        click: onClaim(`杠${level}`),
      }),
    ),
    ...column(5, (level) =>
      claimButton({
        name: `ButtonShao${level}`,
        word: '勺',
        tiles: tileNames(`shao${level}`, 3),
        level,
        click: onClaim('勺'),
      }),
    ),
    claimButton({ name: 'ButtonTan', word: '摊', click: onClaim('摊') }),
    claimButton({ name: 'ButtonHu', word: '胡', kind: 'red', click: onClaim('胡') }),
    {
      ...claimButton({ name: 'ButtonCancel', word: '过', kind: 'paper', width: 112, click: onClaim('过') }),
      pos: [468, 0],
    },
  ],
});

/** All that an offer may show. */
export const claimsAhead = paintAhead([
  ...actionNode.children!,
  ...allTiles.map((tile): NodeData => ({ size: claimTileSize, sprite: { picture: lyingTile(tile) } })),
]);

/** Ends the choice of the tiles that are laid out. */
export const tanPanel = (click: (command: string) => Receivers): NodeData => ({
  name: 'ImageTanBack',
  active: false,
  align: { bottom: 140 },
  size: [480, 92],
  sprite: { picture: waitPlate() },
  children: [
    textButton('paper', '取消', {
      name: 'ButtonTanCancel',
      pos: [-112, 0],
      size: [200, 68],
      click: click('TanCancel'),
    }),
    textButton('gold', '摊牌', {
      name: 'ButtonTanOK',
      pos: [112, 0],
      size: [200, 68],
      click: click('TanOK'),
    }),
  ],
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
      m_pMahAtlas: openTileAtlases[south],
    }),
  ],
  children: [
    { name: 'back', size: [69, 84] },
    { name: 'ImageMah', pos: [0, 12], size: [38, 52], sprite: {} },
    text('', 20, textOn.dark, { name: 'TextCount', pos: [0, -30], style: { bold: true } }),
  ],
});

/** Stands in the middle when it is open. */
export const missionNode = prefab({
  name: 'MissionNode',
  active: false,
  pos: [0, 60],
  size: [600, 220],
  sprite: { picture: waitPlate() },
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
