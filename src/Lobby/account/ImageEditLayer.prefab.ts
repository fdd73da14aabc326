/*
 * Lays out the editor in which a square is cut from a new picture: a window with the photo, a zoom
 * slider, and buttons to cancel or use. PhotoFrame handles the window and the slider, while
 * ImageEditLayer receives the clicks and the loading layer.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { slider } from '../../art/controlNodes';
import { icon } from '../../art/icons';
import { photoWindow } from '../../art/panels/portrait';
import { Button, part, prefab, Slider, Sprite, to, use } from '../../engine';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { slidePanel } from '../../Public/panels/slides';
import { ImageEditLayer } from './ImageEditLayer';
import { PhotoFrame } from './PhotoFrame';

/**
 * Window, clipped view and edge share this side. PhotoFrame takes the cut's side from the width of
 * the frame alone, so the frame must stay square.
 */
const side = 320;
const click = (data: string) => to(ImageEditLayer, 'OnClickEvent', data);

/**
 * The signs are pictures without a click; they only mark the ends of the slider.
 */
const sign = (name: 'minus-bold' | 'plus-bold', x: number) => ({
  pos: [x, -108] as const,
  sprite: { picture: icon(name, colour.jade600, 28) },
});

/**
 * The slider stands beside the frame and not in it, hence the path '../zoom' that PhotoFrame gets.
 */
const panel = titledPanel('更换头像', {
  name: 'panel',
  size: [560, 600],
  close: click('cancel'),
  children: [
    {
      name: 'frame',
      pos: [0, 84],
      size: [side, side],
      sprite: { picture: photoWindow('ground') },
      components: [use(PhotoFrame, { photo: part(Sprite, 'view/photo'), zoom: part(Slider, '../zoom') })],
      children: [
        {
          name: 'view',
          size: [side, side],
          clip: true,
          children: [{ name: 'photo', size: [side, side], sprite: {} }],
        },
        { name: 'edge', size: [side, side], sprite: { picture: photoWindow('edge') } },
      ],
    },
    sign('minus-bold', -198),
    slider(300, { name: 'zoom', pos: [0, -108] }),
    sign('plus-bold', 198),
    text('拖动图片，选取头像', 20, textOn.paperHint, { name: 'advice', pos: [0, -150] }),
    textButton('paper', '取消', {
      name: 'cancel',
      pos: [-125, -226],
      size: [210, 76],
      click: click('cancel'),
    }),
    textButton('gold', '使用', { name: 'use', pos: [125, -226], size: [210, 76], click: click('use') }),
  ],
});

const layer = slidePanel('ImageEditLayer', panel, {
  beside: click('cancel'),
  isSecond: true,
  components: [
    use(ImageEditLayer, {
      frame: part(PhotoFrame, 'panel/frame'),
      use: part(Button, 'panel/use'),
      m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
    }),
  ],
});

/**
 * The loading layer joins the root's own children, because the path 'LoadingLayer' above starts
 * there.
 */
export const imageEditLayer = prefab({ ...layer, children: [...layer.children!, loadingLayer] });
