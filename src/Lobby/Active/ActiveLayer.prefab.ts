/*
 * Describes the activity layer as node data: a sliding panel with a list of titles and a picture,
 * and a web page that starts hidden. The components are wired by paths such as `panel/titles`, so
 * renaming or moving a node means changing the paths that lead to it. The row for one title is not
 * placed in the tree but handed to `ActiveLayer`, which makes a copy for each activity.
 */
import { text, textButton, titledPanel } from '../../art';
import { textOn } from '../../art/colours';
import { pagedBoard } from '../../art/panels/frames';
import { chosenPage } from '../../art/panels/papers';
import { tabText } from '../../art/parts/controls';
import { plain } from '../../art/parts/notices';
import {
  BlockInput,
  Label,
  type NodeData,
  node,
  part,
  prefab,
  Sprite,
  Toggle,
  to,
  use,
  WebPanel,
} from '../../engine';
import { PageState } from '../../Public/panels/PageState';
import { PageTabs } from '../../Public/panels/PageTabs';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { slidePanel } from '../../Public/panels/slides';
import { wholeScreen } from '../../Public/popupNodes';
import { ActiveLayer } from './ActiveLayer';
import { ActiveListNode } from './ActiveListNode';
import { ActiveWebViewLayer } from './ActiveWebViewLayer';
import { frame, panelSize, rail } from './measures';

const titleSize = [202, 76] as const;

/**
 * The text starts empty and is filled for each row. The name is fixed because the row looks its
 * labels up as `title` and `mark/title`.
 */
const title = (paint: string): NodeData =>
  text('', 26, paint, { name: 'title', size: [178, 36], style: { bold: true, overflow: 'shrink' } });

/**
 * The title exists twice: once on the bare row and once in gold inside `mark`, the toggle's check
 * mark. The mark is as large as the row, so the chosen look covers the plain one, and both labels
 * need the same text.
 */
const activeListNode: NodeData = {
  name: 'ActiveListNode',
  size: titleSize,
  components: [
    use(Toggle, {
      checkMark: node('mark'),
      check: to(ActiveListNode, 'OnItemSelected'),
      click: to(ActiveListNode, 'OnClick'),
    }),
    use(ActiveListNode, {
      m_pTextTitle: part(Label, 'title'),
      chosenTitle: part(Label, 'mark/title'),
      m_pChkActive: part(Toggle),
    }),
  ],
  children: [
    title(tabText.other),
    { name: 'mark', size: titleSize, sprite: { picture: chosenPage() }, children: [title(textOn.gold)] },
  ],
};

const panel: NodeData = {
  ...titledPanel('活动', {
    name: 'panel',
    size: panelSize(),
    close: to(ActiveLayer, 'onClickBtn', 'OnClickClose'),
    children: [
      rowList([titleSize[0], 500], {
        name: 'titles',
        gap: 10,
        align: { left: frame + 9, top: 52, bottom: 14 },
      }),
    ],
  }),
  sprite: { picture: pagedBoard(rail) },
};
/**
 * Relies on `titledPanel` putting its plate and cross before the children it was given. Another
 * child in front of them would silently shift all three names.
 */
const [plate, cross, titles] = panel.children!;

/**
 * The free line at the top holds the way back: its button starts at 8 and is 60 high, so it ends
 * at 68, above the page at 76.
 */
const below = { left: 0, right: 0, top: 76, bottom: 0 };

/** A web page over the whole screen, except for the line with the way back: nothing drawn can lie over it. */
const webPage: NodeData = {
  name: 'ActiveWebViewLayer',
  align: wholeScreen,
  components: [
    use(ActiveWebViewLayer, {
      m_pImgBack: node('back'),
      webview: part(WebPanel, 'back/webviewnode'),
      m_pLoadingLayer: part(PageState, 'back/state'),
    }),
  ],
  children: [
    {
      name: 'back',
      active: false,
      align: wholeScreen,
      sprite: { picture: plain('#0F4A41') },
      components: [use(BlockInput)],
      children: [
        { name: 'paper', align: below, sprite: { picture: plain('#FBF1DA') } },
        pageState({ nothing: ['', ''], retry: to(ActiveWebViewLayer, 'open') }),
        {
          name: 'webviewnode',
          align: below,
          components: [use(WebPanel)],
        },
        textButton('paper', '返回', {
          name: 'return',
          icon: 'arrow-left-bold',
          size: [150, 60],
          align: { left: 24, top: 8 },
          click: to(ActiveWebViewLayer, 'OnClickReturn'),
        }),
      ],
    },
  ],
};

/**
 * Rebuilds the panel's children in a new order, with the picture first and the plate and cross
 * last, so that the picture does not lie over them. The state text is centred on the space right
 * of the rail: that space's middle is half a rail right of the panel's middle, for example 100 for
 * a rail of 200.
 */
const layer = slidePanel(
  'ActiveLayer',
  {
    ...panel,
    components: [use(PageTabs)],
    children: [
      {
        name: 'picture',
        align: { left: rail, right: frame, top: frame, bottom: frame },
        sprite: {},
        button: { click: to(ActiveLayer, 'onClickBtn', 'OnClickActiveImg') },
      },
      titles,
      pageState({
        nothing: ['暂无活动', '敬请期待'],
        retry: to(ActiveLayer, 'askAgain'),
        align: { centerX: rail / 2, centerY: 0 },
      }),
      plate,
      cross,
    ],
  },
  {
    from: 'place',
    beside: to(ActiveLayer, 'onClickBtn', 'OnClickClose'),
    components: [
      use(ActiveLayer, {
        panel: node('panel'),
        m_pImgActive: part(Sprite, 'panel/picture'),
        m_pLVActive: part(RowList, 'panel/titles'),
        m_pTxtTip: part(PageState, 'panel/state'),
        m_pActiveListNode: activeListNode,
        page: part(ActiveWebViewLayer, 'ActiveWebViewLayer'),
      }),
    ],
  },
);

/**
 * The web page is a child of the layer and not of the panel, so that it can fill the screen.
 * `ActiveLayer` finds it by its name directly under the root.
 */
export const activeLayer = prefab({ ...layer, children: [...layer.children!, webPage] });
