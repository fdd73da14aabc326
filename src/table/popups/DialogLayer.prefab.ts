/*
 * Builds the question popup that DialogLayer fills and opens. The strings '0' and '1' passed to
 * OnAnswer are indices into that component's answers, so they must agree with the order of
 * captions, not with the order of the buttons.
 */
import { Label, part, prefab, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { answers, noticePanel, noticeText, popup } from '../../Public/popupNodes';
import { DialogLayer } from './DialogLayer';

export const dialogLayer = prefab(
  popup(
    'DialogLayer',
    noticePanel('提示', {
      name: 'panel',
      foot: answers(
        { name: 'second', words: '取消', click: to(DialogLayer, 'OnAnswer', '1') },
        { name: 'first', words: '确定', click: to(DialogLayer, 'OnAnswer', '0') },
      ),
    }),
    [
      use(DialogLayer, {
        text: part(Label, `panel/${noticeText}`),
        captions: [part(Label, 'panel/first/text'), part(Label, 'panel/second/text')],
      }),
    ],
    { z: Z_ORDER.question },
  ),
);
