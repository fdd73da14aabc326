import { felt } from '../art/scenery/felt';
import { backdrop } from '../art/scenery/field';
import { buttonPlaces } from '../cards/widgets/buttons/buttonPlaces';
import { friendBillNode } from '../cards/widgets/results/friendBillNode';
import { Button, Label, node, part, prefab, Sprite, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { tableButtons } from '../table/widgets/buttons/tableButtons';
import { toolbarNode } from '../table/widgets/buttons/toolbarNode';
import { roomCorner } from '../table/widgets/corner/roomCorner';
import { matchHint } from '../table/widgets/matchHint';
import { audioNode } from './AudioUtils119.prefab';
import { CardMgr119 } from './CardMgr119';
import { GameScene119 } from './GameScene119';
import * as cards from './layout/cards';
import { obey, views } from './layout/common';
import * as panels from './layout/panels';
import { amount, seatNodes } from './layout/seats';
import { OutCardNode } from './OutCardNode119';
import { traits } from './traits';
import { ClockNode, EndLayer, HeadNodeUI, ToolbarLayer } from './widgets';

/** These buttons are made with the tools of the hand or with its cover. */
const { dissolve, dissolveMatch, cancelTrustee, ...places } = buttonPlaces('twoRows');

/** The whole table. What lies in front comes later. */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene119, {
      ...overlayParts,
      m_pHeadNode: views.map((view) => part(HeadNodeUI, `Head_${view}`)),
      m_pImgReady: views.map((view) => node(`Head_${view}/ImageReady${view}`)),
      m_pClockNode: views.map((view) => part(ClockNode, `Clock_${view}`)),
      m_pOutCardNode: views.map((view) => part(OutCardNode, `OutCardNode_${view}`)),
      m_pOutCardLastNode: views.map((view) => part(OutCardNode, `OutCardLastNode_${view}`)),
      m_pImageAni: views.map((view) => part(Sprite, `Image_play_ani_${view}`)),
      m_pImageBaoFanFlag: views.map((view) => part(Sprite, `Image_bubao_${view}`)),
      m_pCheckBoxColor: views.map((suit) => part(Button, `ImageChoseZhuBg/CheckBoxColor_${suit}`)),
      m_pTextColorFont: views.map((suit) => part(Label, `ImageChoseZhuBg/CheckBoxColor_${suit}/text`)),
      m_pCardLayer: part(CardMgr119, 'CardLayer'),
      m_pBaseCardPanel: node('BaseCardPanel'),
      m_pImageChoseZhuBg: node('ImageChoseZhuBg'),
      m_pAskPanel: node('AskPanel'),
      m_pActionPanel: node('ActionPanel'),
      m_pBottomPanel: node('BottomPanel'),
      m_pEndLayer: part(EndLayer, 'EndLayer'),
      m_pToolbarLayer: part(ToolbarLayer, 'ToolbarLayer'),
      m_pBtnSpeak: part(Button, 'ButtonVoice'),
      m_pImgMatchTableHint: node('ImageMatchTableHint'),
    }),
  ],
  children: [
    audioNode,
    backdrop(felt('cards')),
    cards.cardLayer,
    ...roomCorner(traits.nodes, { felt: 'cards', plate: 'growing', least: 310 }),
    ...panels.score,
    ...views.map((view) => cards.playedCards('OutCardNode', view)),
    ...views.map((view) => cards.playedCards('OutCardLastNode', view)),
    ...views.flatMap(seatNodes),
    panels.baseCards,
    panels.trumpChoice,
    ...panels.answerPanels,
    panels.bottomPanel,
    matchHint('cards'),
    panels.trustCover,
    ...tableButtons(obey, traits.nodes, places),
    toolbarNode(ToolbarLayer),
    ...views.map(amount),
    ...panels.moments,
    ...tableOverlays(
      GameScene119.id,
      views.length,
      friendBillNode(EndLayer, {
        name: 'EndLayer',
        players: views.length,
        caption: 'Torvan打十战绩：',
        faces: '玩家头像',
        leave: '解散房间',
      }),
    ),
  ],
});
