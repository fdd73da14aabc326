/*
 * Describes the node tree of the table and connects it to the scene class. The shared bomb table
 * gets the classes, seats, buttons and layers of this game, and builds the scene from them. Names
 * and paths under bind must match the nodes that the lists below create, since the scene's fields
 * are filled through them.
 */
import { toolButton } from '../art';
import { bombTable } from '../cards/bombs/table/bombTable';
import { playButtons } from '../cards/widgets/buttons/turnButtons';
import { Label, node, part, Sprite, to } from '../engine';
import { giftNode } from '../table/widgets/gifts/giftNode';
import { audioNode } from './AudioUtils108.prefab';
import { CardMgr108 } from './CardMgr108';
import { GameScene108 } from './GameScene108';
import * as nodes from './nodes';
import { gameAtlas } from './pictures';
import {
  BillLayer,
  ClockNode,
  GetGiftNode,
  HeadNodeUI,
  InfoNode,
  MissionNode,
  ToolbarLayer,
} from './widgets';

const { views } = nodes;

/**
 * The place of a seat in nodes.seats is its view, and so gives each gift popup its number: the
 * popup of seat 2 is GetGiftNode2, which bind looks up by the same number. Each popup starts
 * hidden and has the size of its player's portrait. The head's placement is spread last, so it
 * wins over what giftNode sets, and the gift appears exactly on the head.
 */
export const scene = bombTable({
  scene: GameScene108,
  bind: {
    m_pGameSpriteAtlas: gameAtlas,
    m_pAniNode: ['AniNodeOne', 'AniNodeLian', 'AniNodeBoom'].map((name) => node(name)),
    m_pImgFeiji: node('ImageFeiji'),
    m_pInfoNode: part(InfoNode, 'InfoNode'),
    m_pMissionNode: part(MissionNode, 'MissionNode'),
    m_pGetGiftNode: views.map((view) => part(GetGiftNode, `GetGiftNode${view}`)),
    m_pBtnMission: node('ButtonMission'),
    m_pBtnBottomBomb: node('ButtonBomb'),
    m_pBtnBottomWushik: node('ButtonWushik'),
    m_pImgResultFlag: part(Sprite, 'result/flag'),
    m_pImgPartnerflagAni: node('partnerFlight'),
    m_pImgMengAni: node('sealFlight'),
    m_pImgeBaWang: node('ImageBaWang'),
    m_ptr_partnercard_img: node('middle/partnerCard'),
    m_ptr_basescore_text: part(Label, 'middle/stake/base'),
    m_pImageFPBg: node('ImageFPBg'),
    m_pImageFP: [0, 1, 2, 3].map((place) => part(Sprite, `ImageFPBg/card${place}`)),
  },
  cards: [CardMgr108, nodes.cards],
  head: HeadNodeUI,
  clock: ClockNode,
  tools: ToolbarLayer,
  bill: [BillLayer, 'Torvan双剑战绩：', '解散'],
  seats: nodes.seats,
  line: 'oneRow',
  gains: nodes.gains,
  words: { BuBao: '不包' },
  buttons: [
    ['nowrap', '不包', 'paper', 'nowrap', 176],
    ['wrap', '包牌', 'gold', 'wrap', 176],
    ...playButtons,
  ],
  handTools: [
    ['ButtonSort', '理牌', 'sort', 24, 306],
    ['ButtonBomb', '炸弹', 'bomb', 126, 306],
    ['ButtonWushik', '五十K', '510k', 228, 306],
  ],
  audio: audioNode,
  felt: [nodes.middle, nodes.rest],
  corner: [
    toolButton('gift-fill', 'felt', {
      name: 'ButtonMission',
      align: { right: 26, top: 84 },
      click: to<GameScene108>(GameScene108, 'OnClickEvent', '礼券'),
    }),
  ],
  front: [
    nodes.info,
    ...nodes.celebrations,
    ...nodes.flights,
    nodes.resultFlag,
    nodes.specialAward,
    nodes.missions,
    ...nodes.seats.map(({ head, look }, view) => ({
      ...giftNode(GetGiftNode, `GetGiftNode${view}`),
      active: false,
      size: [look.size, look.size] as const,
      ...head,
    })),
  ],
});
