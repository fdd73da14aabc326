/*
 * Lays out the message box with both sets of buttons: one 确定 for a plain message, and 取消 with 确定
 * for a question. All of them call the same TipNode method.
 */
import { textButton } from '../../art';
import { Button, Label, node, part, prefab, to, use } from '../../engine';
import { answers, noticePanel, noticeText, popup } from '../popupNodes';
import { TipNode } from './TipScript';
import { Z_ORDER } from './zOrders';

/**
 * Begins each path below, so the panel and the paths to its parts have to share this name.
 */
const panel = 'public_bg';
/**
 * `data` goes along with the click and tells OnClickEvent which button was pressed.
 */
const click = (data: string) => to(TipNode, 'OnClickEvent', data);

export const tipNode = prefab(
  popup(
    'TipNode',
    noticePanel('提示', {
      name: panel,
      foot: [
        textButton('gold', '确定', {
          name: 'btn_sure',
          align: { centerX: 0, bottom: 32 },
          click: click('Sure'),
        }),
        ...answers(
          { name: 'btn_cancel', words: '取消', click: click('cancel') },
          { name: 'btn_ok', words: '确定', click: click('ok') },
        ),
      ],
    }),
    [
      use(TipNode, {
        m_pLbTitle: part(Label, `${panel}/title/text`),
        m_pLbConent: part(Label, `${panel}/${noticeText}`),
        btn_sure: node(`${panel}/btn_sure`),
        btn_ok: node(`${panel}/btn_ok`),
        btn_cancel: node(`${panel}/btn_cancel`),
      }),
    ],
    { z: Z_ORDER.message, back: [part(Button, `${panel}/btn_cancel`), part(Button, `${panel}/btn_sure`)] },
  ),
);
