/*
 * Lays out a notice with two buttons that both report to DialogLayer.OnAnswer: 'first' (确定) with
 * '0' and 'second' (取消) with '1'.
 */
import { textButton } from '../art';
import { Label, part, prefab, to, use } from '../engine';
import { DialogLayer } from './DialogLayer';
import { noticePanel, noticeText, popup } from './popupNodes';

/**
 * The paths given to part() follow the node names, and captions runs first, second, the reverse of
 * the order in foot; renaming or reordering breaks the match.
 */
export const dialogLayer = prefab(
  popup(
    'DialogLayer',
    noticePanel('提示', {
      name: 'panel',
      foot: [
        textButton('paper', '取消', {
          name: 'second',
          size: [210, 76],
          align: { centerX: -125, bottom: 32 },
          click: to(DialogLayer, 'OnAnswer', '1'),
        }),
        textButton('gold', '确定', {
          name: 'first',
          size: [210, 76],
          align: { centerX: 125, bottom: 32 },
          click: to(DialogLayer, 'OnAnswer', '0'),
        }),
      ],
    }),
    [
      use(DialogLayer, {
        text: part(Label, `panel/${noticeText}`),
        captions: [part(Label, 'panel/first/text'), part(Label, 'panel/second/text')],
      }),
    ],
  ),
);
