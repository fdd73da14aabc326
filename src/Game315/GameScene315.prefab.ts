/*
 * Builds the node tree of the table and wires the fields of GameScene315 to it. Imported builders
 * supply the holes, the bar, the seats and the panels; node and part then name their targets by
 * path, so a renamed node needs a new path too. The lists of heads, ready marks and scores must
 * keep their order, because the scene reads them by view. Pictures that turn up in the middle of
 * play, five for each animal besides the impact, the puff, the coin and the digits of a gain, go
 * to paintAhead, so that they need not wait for their first use.
 */
import { digits } from '../art/digits';
import { coin } from '../art/parts/money';
import { backdrop } from '../art/scenery/field';
import { openTileAtlases } from '../art/tiles/atlas';
import { sides } from '../art/tiles/tile';
import { DigitLabel, Label, type NodeData, node, paintAhead, part, prefab, Sprite, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { impact } from './art/mallet';
import { puff } from './art/marks';
import { chest, head, paws, portrait } from './art/portraits';
import { terraceScene } from './art/terraces';
import { GAME_PLAYER, SET_SIZE, ZodiacEnum } from './common/GameMessage315';
import { GameScene315 } from './GameScene315';
import { audioNode } from './nodes/audio';
import { bar, multiples, tileRow } from './nodes/bar';
import { holes } from './nodes/holes';
import { autoCollection, help, toolbar } from './nodes/panels';
import { heads, readyMarks, scores } from './nodes/seats';
import { AutoCollectionLayer, CoinUI, HeadNodeUI315, HelpLayer315, ToolbarLayer315 } from './widgets';

/**
 * Name of the panel and the start of the paths to its parts, as in Panel_Zodiac/bar/hammer.
 * GameScene315 looks up hole_0 and the following holes as children of this node, and the tests tap
 * Canvas/Panel_Zodiac/bar/Button_mul, so the holes and the bar have to stay under it.
 */
const board = 'Panel_Zodiac';

/** What appears during a game: several animals may come, go or be hit in one moment. */
const paintedSoon: NodeData[] = [
  ...Array.from({ length: ZodiacEnum.Zodiac_count }, (_, id) => [
    ...[portrait(id), chest(id), paws(id)],
    ...[head(id), head(id, 'hit')],
  ]).flat(),
  ...[impact(), puff(), coin(34)],
  ...[...'+0123456789'].map((digit) => digits('gain')(digit)),
].map((picture) => ({ sprite: { picture } }));

/** The whole table. What lies in front has the higher order. */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene315, {
      ...overlayParts,
      m_pPanelZodiac: node(board),
      m_pImageHammer: part(Sprite, `${board}/bar/hammer`),
      m_pTextFontHammer: part(Label, `${board}/bar/stake`),
      m_pBfontScore: scores.map(({ name }) => part(DigitLabel, name)),
      m_pBfontAward: part(Label, `${board}/MjBg/award`),
      m_pBfontBei: part(Label, `${board}/MjBg/multiple`),
      m_pAwardBg: node(`${board}/MjBg/AwardBg`),
      m_pMulBg: node('MulBg'),
      m_pMjSprite: Array.from({ length: SET_SIZE }, (_, i) => part(Sprite, `${board}/MjBg/tile${i}`)),
      m_pMahAtlas: openTileAtlases[sides.indexOf('south')],
      m_pAutoColletionLayer: part(AutoCollectionLayer, 'AutoCollectionLayer'),
      m_pZdBtn: node(`${board}/bar/Button_zd`),
      m_pZdzNode: node(`${board}/bar/running`),
      aim_clock: part(Sprite, `${board}/bar/clock`),
      aim_clock_label: part(Label, `${board}/bar/clock/seconds`),
      m_pCoinPrefab: { name: 'coin', sprite: { picture: coin(34) }, components: [use(CoinUI)] },
      m_pHeadNode: heads.map(({ name }) => part(HeadNodeUI315, name)),
      readyMarks: readyMarks.map(({ name }) => node(name!)),
      m_pToolbarLayer: part(ToolbarLayer315, 'ToolbarLayer'),
      m_pHelpLayer: part(HelpLayer315, 'HelpLayer315'),
    }),
  ],
  children: [
    audioNode,
    backdrop(terraceScene()),
    { name: board, align: wholeScreen, children: [...holes, bar, tileRow] },
    ...heads,
    ...readyMarks,
    ...scores,
    paintAhead(paintedSoon),
    multiples,
    toolbar,
    autoCollection,
    help,
    ...tableOverlays(GameScene315.id, GAME_PLAYER),
  ],
});
