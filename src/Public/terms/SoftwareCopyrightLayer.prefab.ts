/*
 * Builds a notice with one button, which closes it through SoftwareCopyrightLayer and is also
 * handed to the popup as its `back` entry.
 */
import { textButton } from '../../art';
import { Button, Label, part, prefab, to, use } from '../../engine';
import { noticePanel, noticeText, popup } from '../popupNodes';
import { SoftwareCopyrightLayer } from './SoftwareCopyrightLayer';

/**
 * The names 'panel' and 'ok' are parts of the paths used below, so change them together.
 */
const panel = noticePanel('软件著作权', {
  name: 'panel',
  size: [640, 312],
  foot: [
    textButton('gold', '确定', {
      name: 'ok',
      align: { centerX: 0, bottom: 32 },
      click: to(SoftwareCopyrightLayer, 'OnClickClose'),
    }),
  ],
});

export const softwareCopyrightLayer = prefab(
  popup(
    'SoftwareCopyrightLayer',
    panel,
    [use(SoftwareCopyrightLayer, { message: part(Label, `panel/${noticeText}`) })],
    { back: [part(Button, 'panel/ok')] },
  ),
);
