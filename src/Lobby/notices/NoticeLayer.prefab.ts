/*
 * Builds the notice panel: five tabs that share a single page, on which NoticeLayer exchanges
 * title and text. No page is switched here; a tab merely tells the component which words were
 * chosen. The component gets its nodes by path, so the names have to match those in noticeLayer.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { listRow } from '../../art/parts/rows';
import { Label, Layout, type NodeData, node, part, prefab, ScrollView, Toggle, to, use } from '../../engine';
import { type PageTab, pagedPanel, pageSize } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { slidePanel } from '../../Public/panels/slides';
import { NEWEST, NoticeLayer } from './NoticeLayer';

const width = 800;
const view = [width, 468] as const;

/**
 * The caption itself is the click data. NoticeLayer compares it with NEWEST or looks it up in
 * standing, so a changed caption needs the same change there.
 */
const tab = (name: string, icon: IconName, words: string): PageTab => ({
  name,
  icon,
  words,
  check: to(NoticeLayer, 'onClick', words),
});

/**
 * The view clips its content to a height of 468, and the scroll view moves the text node inside
 * it. The layout stacks the title above the content with a gap of 14, so a title that wraps pushes
 * the content down.
 */
const page: NodeData = {
  name: 'page',
  size: pageSize,
  sprite: { picture: listRow() },
  children: [
    {
      name: 'view',
      size: view,
      clip: true,
      components: [use(ScrollView, { content: node('text') })],
      children: [
        {
          name: 'text',
          size: view,
          components: [use(Layout, { type: 'vertical', spacingY: 14 })],
          children: [
            text('', 32, textOn.paper, {
              name: 'title',
              size: [width, 0],
              style: { bold: true, overflow: 'wrap' },
            }),
            text('', 26, textOn.paperSecond, {
              name: 'content',
              size: [width, 0],
              style: { overflow: 'wrap', align: 'left', lineHeight: 46 },
            }),
          ],
        },
      ],
    },
    pageState({ nothing: ['暂无公告', ''] }),
  ],
};

/**
 * The names newest and fish are used in paths below: the first tab is checked on opening, and the
 * other can be hidden.
 */
const panel = pagedPanel('公告', {
  tabs: [
    tab('newest', 'megaphone-fill', NEWEST),
    tab('payment', 'wallet-fill', '充值限额'),
    tab('health', 'shield-check-fill', '防沉迷'),
    tab('vouchers', 'ticket-fill', '礼券兑换'),
    tab('fish', 'target-fill', '捕鱼概率'),
  ],
  close: to(NoticeLayer, 'OnClickButtonClose'),
  pages: [page],
});

export const noticeLayer = prefab(
  slidePanel('NoticeLayer', panel, {
    beside: to(NoticeLayer, 'OnClickSpace'),
    components: [
      use(NoticeLayer, {
        m_pScrollDetailNotcie: part(ScrollView, 'panel/pages/page/view'),
        m_pDetailTitleLable: part(Label, 'panel/pages/page/view/text/title'),
        m_pDetailContentLable: part(Label, 'panel/pages/page/view/text/content'),
        m_pTipNode: part(PageState, 'panel/pages/page/state'),
        m_pNoticeToggle: part(Toggle, 'panel/tabs/newest'),
        m_pFishToggleNode: node('panel/tabs/fish'),
      }),
    ],
  }),
);
