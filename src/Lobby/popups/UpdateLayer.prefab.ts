/*
 * Lays out the update notice and ties its two answers to UpdateLayer. The button for later also
 * serves as the popup's way back, and UpdateLayer hides it when the update is a must.
 */
import { Button, Label, node, part, prefab, to, use } from '../../engine';
import { answers, noticePanel, noticeText, popup } from '../../Public/popupNodes';
import { UpdateLayer } from './UpdateLayer';

export const updateLayer = prefab(
  popup(
    'UpdateLayer',
    noticePanel('版本更新', {
      name: 'panel',
      foot: answers(
        { name: 'later', words: '以后再说', click: to(UpdateLayer, 'OnClickLater') },
        { name: 'now', words: '立即更新', click: to(UpdateLayer, 'OnClickNow') },
      ),
    }),
    [
      use(UpdateLayer, {
        text: part(Label, `panel/${noticeText}`),
        now: node('panel/now'),
        later: node('panel/later'),
      }),
    ],
    { back: [part(Button, 'panel/later')] },
  ),
);
