/*
 * Builds the node tree of the table and ties it to the fields of GameScene212. The fields find
 * their nodes by path, so a name among the children and the path given to node or part must stay
 * equal: PanelCaishenShow/Image_mah_open stops resolving if either the panel or the tile is
 * renamed. Nodes that appear later in a hand, such as the wild panel and the dice button, start
 * inactive and are switched on by the scene. The painted tiles and the felt take the same seat,
 * info and clock nodes that the fields refer to.
 */
import { text, textButton } from '../art';
import { textOn } from '../art/colours';
import { feltPlate, glow } from '../art/parts/plates';
import { openTileAtlases } from '../art/tiles/atlas';
import { Button, Label, type NodeData, node, part, prefab, to, use } from '../engine';
import { faces } from '../mahjong/tiles';
import { ViewDirection } from '../mahjong/views';
import { mahjongFelt } from '../mahjong/widgets/felt/mahjongFelt';
import { playedTile } from '../mahjong/widgets/hands/tileArea';
import { paintedAhead } from '../mahjong/widgets/paintedAhead';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { actionNode } from './ActionNode212.prefab';
import { audioNode } from './AudioUtils212.prefab';
import { BuyHorseLayer } from './BuyHorseLayer';
import { buyHorseLayer } from './BuyHorseLayer.prefab';
import { GAME_PLAYER } from './common/sizes';
import { EndLayer } from './EndLayer212';
import { GameScene212 } from './GameScene212';
import {
  animNodeUI,
  clockNode,
  endLayer,
  infoNode,
  largestHand,
  playerUI,
  resultRow,
  toolbarLayer,
} from './nodes';
import { AnimNodeUI212, ClockNode212, InfoNode212, PlayerUI212, ToolbarLayer212 } from './widgets';

/**
 * These numbers are the views, not the chairs. They give the seats their order in players and end
 * the names PlayerUI0 to PlayerUI3, so players[2] is the node PlayerUI2.
 */
const views = [0, 1, 2, 3];
/**
 * Turns a command word into a click handler, so obey('DoDice') calls OnClickEvent of the scene
 * with DoDice. The felt gets the function itself and makes a handler for each of its own buttons.
 */
const obey = (command: string) => to(GameScene212, 'OnClickEvent', command);

/**
 * The sprite starts without a picture, because the tile is not known before the hand. Both tiles
 * made here share the place and size of the glow behind them, so they would cover each other if
 * both were active.
 */
const wildTile = (name: string): NodeData => ({ name, pos: [0, 13], size: [42, 60], sprite: {} });

/** The panel with the wild tile. It stays visible for the whole hand. */
const wildPanel: NodeData = {
  name: 'PanelCaishenShow',
  active: false,
  align: { right: 24 },
  pos: [0, -26],
  size: [60, 98],
  sprite: { picture: feltPlate() },
  children: [
    { name: 'Image_mah_back', pos: [0, 13], size: [42, 60], sprite: { picture: glow('tile') } },
    wildTile('Image_mah_open'),
    wildTile('Image_mah_caishen'),
    text('宝牌', 20, textOn.darkNumber, { name: 'Text_caishen_tip', pos: [0, -33], style: { bold: true } }),
  ],
};

/** The whole table. What lies in front comes later. */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene212, {
      ...overlayParts,
      players: views.map((view) => part(PlayerUI212, `PlayerUI${view}`)),
      m_pPlayingMahAtlas: openTileAtlases[ViewDirection.enDirectionSouth],
      m_pActionNode: node('ActionNode'),
      m_pImgPlayingAction: node('PlayingMahAction'),
      m_pAniNode: part(AnimNodeUI212, 'AnimNodeUI'),
      m_pInfoNode: part(InfoNode212, 'InfoNode'),
      m_pClockNode: part(ClockNode212, 'ClockNode'),
      m_pBuyHorseLayer: part(BuyHorseLayer, 'BuyHorseLayer'),
      m_pToolbarLayer: part(ToolbarLayer212, 'ToolbarLayer'),
      m_pEndLayer: part(EndLayer, 'EndLayer'),
      m_pBtnSpeak: part(Button, 'ButtonVoice'),
      m_pImgMatchTableHint: node('ImageMatchTableHint'),
      m_pPnlCaishenShowBlock: node('PanelCaishenShow'),
      m_pImgMahOpen: node('PanelCaishenShow/Image_mah_open'),
      m_pImgMahCaishen: node('PanelCaishenShow/Image_mah_caishen'),
      m_pImgMahBack: node('PanelCaishenShow/Image_mah_back'),
      m_pTxtCaishenTip: part(Label, 'PanelCaishenShow/Text_caishen_tip'),
    }),
  ],
  children: [
    audioNode,
    paintedAhead({
      tiles: faces,
      largestHand,
      claims: actionNode,
      seat: playerUI,
      result: endLayer,
      resultRow,
    }),
    ...mahjongFelt({
      maker: '广东麻将',
      info: infoNode,
      seats: views.map(playerUI),
      clock: clockNode,
      click: obey,
    }),
    wildPanel,
    textButton('gold', '掷骰子', {
      name: 'ButtonDoDice',
      // Below the dice that open the hand.
      pos: [0, -190],
      size: [240, 76],
      active: false,
      click: obey('DoDice'),
    }),
    { ...playedTile, name: 'PlayingMahAction' },
    actionNode,
    animNodeUI,
    toolbarLayer,
    ...tableOverlays(GameScene212.id, GAME_PLAYER, buyHorseLayer, endLayer),
  ],
});
