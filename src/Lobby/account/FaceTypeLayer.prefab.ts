/*
 * Lays out the choice between camera and album. Every click goes to FaceTypeLayer.OnClickEvent
 * with a word that tells what was pressed.
 */
import { textButton, titledPanel } from '../../art';
import type { IconName } from '../../art/iconNames';
import { prefab, to, use } from '../../engine';
import { slidePanel } from '../../Public/panels/slides';
import { FaceTypeLayer } from './FaceTypeLayer';

const click = (data: string) => to(FaceTypeLayer, 'OnClickEvent', data);

/**
 * The data is both the node's name and the click's argument, so it must be a key of the sources in
 * FaceTypeLayer; 'Space' is none and merely closes.
 */
const source = (words: string, icon: IconName, data: string, y: number) =>
  textButton('paper', words, {
    name: data,
    icon,
    pos: [0, y],
    size: [360, 76],
    fontSize: 28,
    click: click(data),
  });

export const faceTypeLayer = prefab(
  slidePanel(
    'FaceTypeLayer',
    titledPanel('更换头像', {
      name: 'panel',
      size: [480, 304],
      close: click('Space'),
      children: [
        source('拍照', 'camera-fill', 'Camera', 36),
        source('从手机相册选择', 'image-fill', 'Gallery', -60),
      ],
    }),
    { beside: click('Space'), isSecond: true, components: [use(FaceTypeLayer)] },
  ),
);
