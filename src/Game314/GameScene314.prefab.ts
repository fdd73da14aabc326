/*
 * Describes the whole scene as data and hands the script its nodes. Each `part` names a node by
 * its path below 'Canvas', so the strings have to agree with the node names in the imported pieces
 * under `children`. The table's common overlays come from `tableOverlays`, and their fields from
 * `overlayParts`.
 */
import { lobbyScene } from '../art/scenery/daylight';
import { backdrop } from '../art/scenery/field';
import { Button, DigitLabel, Label, node, part, prefab, ScrollView, Sprite, Toggle, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { BallAniNode } from './BallAniNode';
import { GAME_PLAYER, SLOTS } from './common/GameMessage314';
import { GameScene314 } from './GameScene314';
import { audioNode } from './nodes/audio';
import { history, prizeTable, recordLine } from './nodes/boards';
import { chancesLayer } from './nodes/chances';
import { header } from './nodes/header';
import { machine } from './nodes/machine';
import { getAwardNode } from './nodes/prize';
import { BallDownNode, GetAwardNode } from './widgets';

/**
 * Slots count from 0, so the fourth path is 'prizes/slots/slot3'. Pictures and amounts are both
 * built from this list, which keeps index i of `m_pImageAward` and of `m_pTextPrice` on the same
 * slot.
 */
const slots = Array.from({ length: SLOTS }, (_, slot) => `prizes/slots/slot${slot}`);

/**
 * `overlayParts` is spread first, so a field of the same name written after it would win.
 */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene314, {
      ...overlayParts,
      m_pTextNmae: part(Label, 'name'),
      m_pTextGold: part(Label, 'gold/amount'),
      m_pTextDiamond: part(Label, 'diamonds/amount'),
      m_pTextGift: part(Label, 'vouchers/amount'),
      m_pTextTimeDown: part(DigitLabel, 'Panel_machine/countdown/time'),
      m_pImageAward: slots.map((slot) => part(Sprite, `${slot}/picture`)),
      m_pTextPrice: slots.map((slot) => part(Label, `${slot}/amount`)),
      m_pRecodView: part(ScrollView, 'history/lines'),
      m_pRecordFab: recordLine,
      m_pBallAniNode: part(BallAniNode, 'Panel_machine/balls'),
      m_pBallDownNode: part(BallDownNode, 'Panel_machine/BallDownNode'),
      m_pGetAwardNode: part(GetAwardNode, 'GetAwardNode'),
      m_pActiveWebViewLayer: node('chances'),
      m_pBtnNYN: part(Button, 'Panel_machine/Button_niu'),
      m_pCheckBoxLuck: part(Toggle, 'Panel_machine/CheckBox_luckyniu'),
      m_pTextGroup1: part(Label, 'Panel_machine/signboard/Image_RadioBroadcast/Text_group1'),
    }),
  ],
  children: [
    audioNode,
    backdrop(lobbyScene()),
    ...header,
    prizeTable,
    history,
    machine,
    ...tableOverlays(GameScene314.id, GAME_PLAYER, getAwardNode, chancesLayer),
  ],
});
