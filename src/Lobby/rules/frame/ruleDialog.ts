/*
 * Turns a rule table into the node tree of a dialog and connects that tree to the component's
 * members. The table's own lines come first, then the fee and the base score, which are the same
 * everywhere; the height follows from their number. Nodes are found by path, so the names given
 * while building must agree with `frame` and `members`. The two exported builders differ only in
 * the handlers that get the options and the opening button.
 */
import { text, textButton, titledPanel } from '../../../art';
import { buttonText } from '../../../art/parts/button';
import { coin, gem } from '../../../art/parts/money';
import {
  Button,
  type ComponentClass,
  Label,
  Layout,
  type NodeData,
  node,
  part,
  type Receiver,
  Toggle,
  to,
  use,
} from '../../../engine';
import { popup } from '../../../Public/popupNodes';
import { basePad } from './basePad';
import { bases, fee } from './commonLines';
import { baseLine, besideFees, type Dialog, note, optionLine, type Tell, togglesOf } from './lines';
import type { PanelRuleLayer } from './PanelRuleLayer';
import type { Line, RuleTable } from './ruleTable';
import type { WordRuleLayer } from './WordRuleLayer';

const head = 64;
/**
 * Room for the opening button, which is 76 high with its middle 70 above the lower edge and so
 * ends 18 below the lines.
 */
const foot = 126;
/** Greatest height of all lines. With many of them they stand closer together. */
const most = 440;
const lineHeight = 68;

/**
 * Here the button's 'clickOk' goes straight to `OnClickOK`, while options have a handler apart
 * from the buttons.
 */
export const panelDialog = (type: ComponentClass<PanelRuleLayer>, table: RuleTable) =>
  ruleDialog(type, table, {
    option: (word) => to(type, 'OnEventToggleJS', word),
    open: to(type, 'onClickNumEvent', 'clickOk'),
  });

/**
 * Options and the button share one handler, which tells '确定' from the option words and passes it
 * on to `OnSureEvent`.
 */
export const wordDialog = (type: ComponentClass<WordRuleLayer>, table: RuleTable) =>
  ruleDialog(type, table, {
    option: (word) => to(type, 'onToggleCheckedEvent', word),
    open: to(type, 'onToggleCheckedEvent', '确定'),
  });

interface Receivers {
  option: Tell;
  /** The button that opens the room. */
  open: Receiver;
}

/** The dialog for a table, named by its component. */
function ruleDialog(type: Dialog, table: RuleTable, tell: Receivers): NodeData {
  const { lines } = table;
  // The 2 stands for fee and base score. Four lines give 440 / 6 = 73.3, so they keep 68; six give
  // 440 / 8 = 55 and stand closer.
  const step = Math.min(lineHeight, most / (lines.length + 2));
  const height = head + (lines.length + 2) * step + foot;
  // Middle of a line, counted from 0 at the top, with the panel's middle as origin. With four
  // lines the height is 598 and the first line stands at 299 - 64 - 34 = 201.
  const y = (line: number) => height / 2 - head - (line + 0.5) * step;
  const feeY = y(lines.length);
  const baseY = y(lines.length + 1);
  // The notes for gold and diamonds share a place beside the fees, so only one may show at a time.
  // The second diamond note uses the line of the base score, which is hidden then. The keys begin
  // at the upper edge of that line and cover the lines above, leaving the typed score in view.
  const panel = titledPanel('创建房间', {
    name: 'panel',
    size: [880, height],
    close: to(type, 'onClickNumEvent', 'close'),
    children: [
      ...lines.flatMap((line, i) => optionLine(tell.option, line, y(i), step)),
      ...optionLine(
        (word) => to(type, 'onToggleCheckedEvent', word),
        { ...fee, without: table.withoutFee },
        feeY,
        step,
      ),
      note('TextCost', '开房消耗金币，金币结算', besideFees, feeY),
      {
        name: 'diamondNotes',
        children: [
          note('cost', '开房消耗钻石，积分结算', besideFees, feeY),
          note('when', '注：钻石在开始游戏后第一局牌局结算后扣除，提前解散不扣钻石', 0, baseY),
        ],
      },
      baseLine(type, baseY, step),
      openButton(tell.open, 70 - height / 2),
      basePad(type, baseY + step / 2),
    ],
  });
  const back = [part(Button, 'panel/m_pPanelDF/BtnCloseSet'), part(Button, 'panel/close')];
  return popup(type.id, panel, [use(type, { table, ...frame, ...members([...lines, fee, bases]) })], {
    back,
  });
}

/** The button that opens the room and shows its price. */
const openButton = (click: Receiver, y: number) =>
  textButton('gold', '', {
    name: 'ok',
    size: [340, 76],
    pos: [0, y],
    click,
    children: [
      {
        name: 'offer',
        pos: [0, 3],
        components: [use(Layout, { spacingX: 10 })],
        children: [
          text('创建房间', 32, buttonText('gold'), { name: 'words', style: { bold: true } }),
          { name: 'gem', sprite: { picture: gem(32) } },
          { name: 'coin', sprite: { picture: coin(32) } },
          text('', 28, buttonText('gold'), { name: 'price', style: { bold: true } }),
        ],
      },
    ],
  });

/**
 * Members that don't depend on the table. A node that is renamed or moved in the tree needs its
 * path changed here as well.
 */
const frame = {
  ok: part(Button, 'panel/ok'),
  title: part(Label, 'panel/title/text'),
  price: part(Label, 'panel/ok/offer/price'),
  gem: node('panel/ok/offer/gem'),
  coin: node('panel/ok/offer/coin'),
  m_pImgBack: node('panel'),
  m_pImgDiBack: node('panel/Panel_setdifen/ImgDiBack'),
  m_pTxtHint: part(Label, 'panel/TextCost'),
  diamondNotes: node('panel/diamondNotes'),
};

/** Connects the panels, toggles and explanations of the lines to the dialog's members. */
const members = (lines: readonly Line[]): object =>
  Object.fromEntries(
    lines.flatMap((line) => {
      // For example, `m_pCBJS4` of `panelRounds` leads to `panel/m_pPanelJS/toggleJS/toggle4`. A
      // line with `explains` needs a `panel`, too, because the label's path is made from it.
      const { panel, explains } = line;
      return [
        ...(panel ? [[panel, node(`panel/${panel}`)]] : []),
        ...togglesOf(line).map(([name, path]) => [name, part(Toggle, `panel/${path}`)]),
        ...(explains ? [[explains, part(Label, `panel/${panel}/${explains}`)]] : []),
      ];
    }),
  );
