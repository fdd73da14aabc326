/*
 * Lays out the notice of a new version with a button for later and one for now. The buttons are
 * 210 wide and centred 125 to either side of the middle, which leaves 40 between them. Renaming a
 * button means changing the paths by which UpdateLayer receives it.
 */
import { textButton } from '../art';
import { Button, Label, node, part, prefab, to, use } from '../engine';
import { noticePanel, noticeText, popup } from '../Public/popupNodes';
import { UpdateLayer } from './UpdateLayer';

export const updateLayer = prefab(
  popup(
    'UpdateLayer',
    noticePanel('版本更新', {
      name: 'panel',
      foot: [
        textButton('paper', '以后再说', {
          name: 'later',
          size: [210, 76],
          align: { centerX: -125, bottom: 32 },
          click: to(UpdateLayer, 'OnClickLater'),
        }),
        textButton('gold', '立即更新', {
          name: 'now',
          size: [210, 76],
          align: { centerX: 125, bottom: 32 },
          click: to(UpdateLayer, 'OnClickNow'),
        }),
      ],
    }),
    [
      use(UpdateLayer, {
        text: part(Label, `panel/${noticeText}`),
        now: node('panel/now'),
        later: node('panel/later'),
      }),
    ],
    [part(Button, 'panel/later')],
  ),
);
