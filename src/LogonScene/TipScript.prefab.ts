/*
 * Builds the message box and places it over a scene. The prefab joins the panel, its three buttons
 * and the `TipNode` component by node paths; `placeMessageBox` then points the shared
 * `sceneMessageBox.show` at the new box, so callers elsewhere need no reference to it.
 */
import { textButton } from '../art';
import { sceneMessageBox } from '../base/messageBox';
import { Button, Label, type Node, node, part, prefab, to, use } from '../engine';
import { noticePanel, noticeText, popup } from '../Public/popupNodes';
import { placeOver, Z_ORDER } from '../Public/zOrders';
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from './TipScript';

/**
 * Names the panel node and begins the paths below, so both change together.
 */
const panel = 'public_bg';
/**
 * The string tells `OnClickEvent` which button was pressed; its upper and lower case differ
 * between buttons.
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
        textButton('paper', '取消', {
          name: 'btn_cancel',
          size: [210, 76],
          align: { centerX: -125, bottom: 32 },
          click: click('cancel'),
        }),
        textButton('gold', '确定', {
          name: 'btn_ok',
          size: [210, 76],
          align: { centerX: 125, bottom: 32 },
          click: click('ok'),
        }),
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
    [part(Button, `${panel}/btn_cancel`), part(Button, `${panel}/btn_sure`)],
  ),
);

/** Gives a scene its message box; services say through it what they have to say. */
export function placeMessageBox(scene: Node): TipNode {
  const box = placeOver(scene, tipNode, TipNode, Z_ORDER.messageBox);
  // Replaces the function of the scene before, so messages go to the box placed last.
  sceneMessageBox.show = (text, onOk) => {
    // Cancel is offered only if there is something to confirm; without `onOk` the box merely
    // informs.
    box.showTipeNode('提示', text, onOk ? MB_TIP_OKCANCEL : MB_TIP_OK, true, box, () => onOk?.());
  };
  return box;
}
