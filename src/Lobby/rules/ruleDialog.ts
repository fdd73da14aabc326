/*
 * Turns a rule table into the node tree of a dialog and binds the layer's members to the nodes in
 * it. The lines of the table come first, followed by one for the fee and one for the base score,
 * and the height grows with their number. Members are found by path, so the names given to nodes
 * here and the paths below have to agree.
 */
import { textButton, titledPanel } from '../../art';
import { Button, Label, type NodeData, node, part, Toggle, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { basePad } from './basePad';
import { baseLine, type Dialog, feeLine, lineHeight, note, optionLine } from './lines';
import type { Line, RuleTable } from './ruleTable';

const head = 64;
const foot = 126;

/** The dialog that a table describes; it is called like its component. */
export function ruleDialog(type: Dialog, table: RuleTable): NodeData {
  const { lines } = table;
  // The 2 stands for the fee and base lines. Three table lines thus give 64 + 5 * lineHeight +
  // 126.
  const height = head + (lines.length + 2) * lineHeight + foot;
  // Centre of a line, counted from 0 at the top, with the panel's own centre as origin.
  const y = (line: number) => height / 2 - head - (line + 0.5) * lineHeight;
  const feeY = y(lines.length);
  const baseY = y(lines.length + 1);
  // TextCost and the cost note share one position, so they would overlap if both were shown.
  const panel = titledPanel('创建房间', {
    name: 'panel',
    size: [880, height],
    close: to(type, 'onClickNumEvent', 'close'),
    children: [
      ...lines.map((line, i) => optionLine(type, line, y(i))),
      feeLine(type, feeY),
      note('TextCost', '开房消耗金币，金币结算', 340, feeY),
      {
        name: 'diamondNotes',
        children: [
          note('cost', '开房消耗钻石，积分结算', 340, feeY),
          note('when', '注：钻石在开始游戏后第一局牌局结算后扣除，提前解散不扣钻石', 0, baseY),
        ],
      },
      baseLine(type, baseY),
      textButton('gold', '创建房间', {
        name: 'ok',
        size: [280, 76],
        pos: [0, 70 - height / 2],
        click: to(type, 'onClickNumEvent', 'clickOk'),
      }),
      basePad(type, baseY + lineHeight / 2),
    ],
  });
  const back = [part(Button, 'panel/PanelDF/BtnCloseSet'), part(Button, 'panel/close')];
  // Later spreads win: a table toggle named like a member of frame would replace it.
  return popup(type.id, panel, [use(type, { table, ...frame, ...members(lines) })], { back });
}

const frame = {
  ok: part(Button, 'panel/ok'),
  title: part(Label, 'panel/title/text'),
  m_pImgBack: node('panel'),
  m_pPanelDF: node('panel/PanelDF'),
  m_pImgDiBack: node('panel/Panel_setdifen/ImgDiBack'),
  m_pTxtHint: part(Label, 'panel/TextCost'),
  diamondNotes: node('panel/diamondNotes'),
  m_pZuan: part(Toggle, 'panel/fee/fees/zuan'),
  m_pJin: part(Toggle, 'panel/fee/fees/jin'),
  m_pCBDF1: part(Toggle, 'panel/PanelDF/bases/1fen'),
  m_pCBDF2: part(Toggle, 'panel/PanelDF/bases/2fen'),
  m_pCBDF5: part(Toggle, 'panel/PanelDF/bases/5fen'),
  m_pCBDFZDY: part(Toggle, 'panel/PanelDF/bases/zdyfen'),
};

/** The panels and toggles of the table. */
const members = (lines: readonly Line[]): object =>
  Object.fromEntries(
    lines.flatMap(({ panel, group = '', options }) => [
      [panel, node(`panel/${panel}`)],
      ...options.map(({ toggle, name }) => [toggle, part(Toggle, `panel/${panel}/${group}/${name}`)]),
    ]),
  );
