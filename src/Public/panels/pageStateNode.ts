import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { Label, type NodeData, node, part, type Receivers, Sprite, to, use } from '../../engine';
import { loadingSign } from '../overlays/LoadingLayer.prefab';
import { PageState } from './PageState';

interface State extends Pick<NodeData, 'pos' | 'align'> {
  /** The texts of an empty page: what is missing, and how to get it. */
  nothing: readonly [line: string, advice: string];
  /** Called by the button that tries again. */
  retry?: Receivers;
}

/** Stands in the middle of a page, hidden at first. */
export const pageState = ({ nothing, retry, ...place }: State): NodeData => ({
  name: 'state',
  active: false,
  align: { centerX: 0, centerY: 0 },
  ...place,
  size: [400, 400],
  components: [
    use(PageState, {
      window: part(Sprite, 'window'),
      sign: node('sign'),
      line: part(Label, 'line'),
      advice: part(Label, 'advice'),
      retry: node('retry'),
      nothing,
      canRetry: retry !== undefined,
    }),
  ],
  children: [
    { name: 'window', pos: [0, 88], size: [170, 170], sprite: {} },
    { ...loadingSign(88), scale: 1.7 },
    text('', 28, textOn.paper, { name: 'line', pos: [0, -54], style: { bold: true } }),
    text('', 22, textOn.paperHint, { name: 'advice', pos: [0, -94] }),
    textButton('jade', '重试', {
      name: 'retry',
      icon: 'arrow-clockwise-bold',
      pos: [0, -128],
      size: [180, 72],
      click: [to(PageState, 'OnClickRetry'), ...[retry ?? []].flat()],
    }),
  ],
});
