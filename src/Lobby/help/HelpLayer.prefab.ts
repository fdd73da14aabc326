/*
 * Builds the node tree of the help drawer: a title, a round picture, a question with advice, and
 * one button. Both things a player can do here end in HelpLayer: the button calls `OnClick` with
 * "qq", and a touch beside the drawer calls `OnClickSpace`.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { roundWindow } from '../../art/panels/window';
import { roundButton } from '../../art/parts/roundButton';
import { prefab, to, use } from '../../engine';
import { drawer, drawerWidth } from '../../Public/panels/slides';
import { HelpLayer } from './HelpLayer';

/**
 * "qq" must stay the same text that `OnClick` compares with, or the button only makes its sound.
 * The title and the button keep their distance from the top and bottom edges, while the parts
 * between them have fixed positions.
 */
export const helpLayer = prefab(
  drawer(
    'HelpLayer',
    [
      text('帮助', 32, textOn.paper, {
        name: 'title',
        align: { centerX: 0, top: 40 },
        style: { bold: true },
      }),
      {
        name: 'picture',
        pos: [0, 110],
        size: [220, 220],
        sprite: { picture: roundWindow('calm') },
        children: [{ pos: [72, -72], sprite: { picture: roundButton('headset-fill', 'felt', 76) } }],
      },
      text('游戏里遇到了问题？', 28, textOn.paper, {
        name: 'question',
        pos: [0, -50],
        style: { bold: true },
      }),
      text('把您的编号和发生的事告诉客服，我们会尽快帮您解决。', 22, textOn.paperSecond, {
        name: 'advice',
        pos: [0, -114],
        size: [360, 0],
        style: { overflow: 'wrap' },
      }),
      textButton('gold', '联系客服', {
        name: 'service',
        icon: 'headset-fill',
        size: [drawerWidth, 76],
        align: { centerX: 0, bottom: 34 },
        click: to(HelpLayer, 'OnClick', 'qq'),
      }),
    ],
    { beside: to(HelpLayer, 'OnClickSpace'), components: [use(HelpLayer)] },
  ),
);
