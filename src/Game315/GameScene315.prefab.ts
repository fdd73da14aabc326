import { coin } from '../art/parts/money';
import { backdrop } from '../art/scenery/field';
import { openTileAtlases } from '../art/tiles/atlas';
import { sides } from '../art/tiles/tile';
import { DigitLabel, Label, node, part, prefab, Sprite, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { terraceScene } from './art/terraces';
import { GAME_PLAYER, SET_SIZE } from './common/GameMessage315';
import { GameScene315 } from './GameScene315';
import { audioNode } from './nodes/audio';
import { bar, multiples, tileRow } from './nodes/bar';
import { holes } from './nodes/holes';
import { autoCollection, help, toolbar } from './nodes/panels';
import { heads, readyMarks, scores } from './nodes/seats';
import { AutoCollectionLayer, CoinUI, HeadNodeUI315, HelpLayer315, ToolbarLayer315 } from './widgets';

const board = 'Panel_Zodiac';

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
    multiples,
    toolbar,
    autoCollection,
    help,
    ...tableOverlays(GameScene315.id, GAME_PLAYER),
  ],
});
