/*
 * Builds the bar of replay controls, hidden at first: text and progress on the left, then the tool
 * buttons and the exit. All buttons call the same method of ReplayLayer and differ only in the
 * command they hand over. Pause and play share one place, because ReplayLayer shows just one of
 * them at a time.
 */
import { text, textButton, toolButton } from '../../art';
import { colour } from '../../art/colours';
import { progressBar } from '../../art/controlNodes';
import type { IconName } from '../../art/iconNames';
import { waitPlate } from '../../art/parts/plates';
import { BlockInput, Button, Label, type NodeData, ProgressBar, part, prefab, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { ReplayLayer } from './ReplayLayer';

/**
 * ReplayLayer compares the command with its own strings, and takes one it does not know as a
 * switch between pause and play. A changed word here must therefore be changed there too.
 */
const click = (command: string) => to(ReplayLayer, 'OnClickEvent', command);

/**
 * The name is also the path by which the component finds its button, so it must equal the one in
 * the bindings below.
 */
const control = (name: string, icon: IconName, x: number, size: number, command: string): NodeData =>
  toolButton(icon, 'felt', { name, pos: [x, 0], size: [size, size], click: click(command) });

/** The controls of a replay, between the table's middle and the own hand. */
export const replayLayer = prefab({
  name: 'ReplayLayer',
  active: false,
  z: Z_ORDER.table,
  size: [640, 100],
  align: { centerX: 0, bottom: 136 },
  sprite: { picture: waitPlate() },
  components: [
    use(BlockInput),
    use(ReplayLayer, {
      m_pTextTip: part(Label, 'Text_Tip'),
      progress: part(ProgressBar, 'progress'),
      m_pBtnPause: part(Button, 'Button_Pause'),
      m_pBtnPlay: part(Button, 'Button_Play'),
      m_pBtnRew: part(Button, 'Button_Rew'),
      m_pBtnFast: part(Button, 'Button_fast'),
    }),
  ],
  children: [
    text('', 24, colour.gold300, { name: 'Text_Tip', pos: [-206, 17], style: { bold: true } }),
    progressBar(174, { name: 'progress', pos: [-206, -18] }),
    control('Button_Rew', 'rewind-fill', -70, 60, '后退'),
    control('Button_Pause', 'pause-fill', 14, 76, '暂停'),
    control('Button_Play', 'play-fill', 14, 76, '播放'),
    control('Button_fast', 'fast-forward-fill', 98, 60, '快进'),
    textButton('paper', '退出', {
      name: 'Button_Close',
      pos: [228, 0],
      size: [130, 62],
      click: click('退出'),
    }),
  ],
});
