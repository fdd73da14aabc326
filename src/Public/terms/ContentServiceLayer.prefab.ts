/*
 * Builds a popup whose fixed panel clips a taller page that scrolls inside it. The page starts
 * empty: ContentServiceLayer gets the title, the view and the page by path, and writes the
 * paragraphs into the page at each opening.
 */
import { titledPanel } from '../../art';
import { Label, Layout, node, part, prefab, ScrollView, to, use } from '../../engine';
import { popup } from '../popupNodes';
import { ContentServiceLayer } from './ContentServiceLayer';

/**
 * Given to both the view and the page. ContentServiceLayer wraps each paragraph at the page's
 * width, so 940 also sets the line length.
 */
const size = [940, 500] as const;

export const contentServiceLayer = prefab(
  popup(
    'ContentServiceLayer',
    titledPanel('服务条款', {
      name: 'panel',
      size: [1040, 600],
      ground: 'plain',
      close: to(ContentServiceLayer, 'OnClickClose'),
      children: [
        {
          name: 'view',
          pos: [0, -14],
          size,
          clip: true,
          components: [use(ScrollView, { content: node('page') })],
          children: [
            {
              name: 'page',
              size,
              components: [use(Layout, { type: 'vertical', spacingY: 10 })],
            },
          ],
        },
      ],
    }),
    [
      use(ContentServiceLayer, {
        title: part(Label, 'panel/title/text'),
        view: part(ScrollView, 'panel/view'),
        page: node('panel/view/page'),
      }),
    ],
  ),
);
