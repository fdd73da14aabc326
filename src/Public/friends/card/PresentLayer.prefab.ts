/*
 * Builds the popup in which a present is chosen and given. Every entry of `presents` becomes one
 * toggle, whose index goes to `OnEventPresent` as a string and later leaves with the send command
 * as the present's id. The component gets its toggles, button, label and loading layer by path, so
 * a node's name and the path in `part` have to change together.
 */
import { text, textButton, titledPanel } from '../../../art';
import { textOn } from '../../../art/colours';
import { present } from '../../../art/panels/presents';
import { gem } from '../../../art/parts/money';
import { listRow } from '../../../art/parts/rows';
import { presents } from '../../../base/facts/presents';
import {
  Button,
  Label,
  type NodeData,
  node,
  part,
  prefab,
  Toggle,
  ToggleGroup,
  to,
  use,
} from '../../../engine';
import { LoadingLayer } from '../../overlays/LoadingLayer';
import { loadingLayer } from '../../overlays/LoadingLayer.prefab';
import { Z_ORDER } from '../../overlays/zOrders';
import { purse } from '../../panels/frames';
import { slidePanel } from '../../panels/slides';
import { PresentLayer } from './PresentLayer';

/**
 * Toggle, paper and gold mark share this size, so the mark of the chosen present covers its paper
 * exactly.
 */
const size = [166, 172] as const;
/**
 * Distance between the centres of neighbours, which leaves a gap of 14 both ways. Present 5 stands
 * in column 1 of row 1, at x = (1 - 1.5) * 180 = -90 and y = (0.5 - 1) * 186 = -93. The 0.5
 * centres two rows of four; a ninth present would begin a third row below them.
 */
const pitch = [180, 186] as const;

/** A present to choose. The chosen one lies on gold. */
const choice = ({ name, price }: (typeof presents)[number], i: number): NodeData => ({
  name: `CheckBoxPresent_${i}`,
  pos: [((i % 4) - 1.5) * pitch[0], (0.5 - Math.floor(i / 4)) * pitch[1]],
  size,
  sprite: { picture: listRow() },
  components: [
    use(Toggle, { checkMark: node('mark'), check: to(PresentLayer, 'OnEventPresent', String(i)) }),
  ],
  children: [
    { name: 'mark', size, sprite: { picture: listRow('gold') } },
    { pos: [0, 26], size: [84, 84], sprite: { picture: present(i) } },
    text(name, 24, textOn.paper, { pos: [0, -34], style: { bold: true } }),
    { pos: [-16, -63], sprite: { picture: gem(20) } },
    text(String(price), 20, textOn.paperSecond, { pos: [2, -63], anchor: [0, 0.5], style: { bold: true } }),
  ],
});

export const presentLayer = prefab(
  slidePanel(
    'PresentLayer',
    titledPanel('送礼物', {
      name: 'panel',
      size: [820, 560],
      close: to(PresentLayer, 'OnClickSpace'),
      children: [
        {
          name: 'presents',
          pos: [0, 42],
          components: [use(ToggleGroup)],
          children: presents.map(choice),
        },
        purse('gems', { align: { left: 50, bottom: 46 } }),
        textButton('gold', '赠送', {
          name: 'Button_Send',
          // It notes the presses during the wait, too. Otherwise one right after the answer would buy another present.
          z: Z_ORDER.wait + 1,
          align: { right: 50, bottom: 30 },
          click: to(PresentLayer, 'OnClickSend'),
        }),
        loadingLayer,
      ],
    }),
    {
      beside: to(PresentLayer, 'OnClickSpace'),
      isSecond: true,
      components: [
        use(PresentLayer, {
          m_pCBPresent: presents.map((_, i) => part(Toggle, `panel/presents/CheckBoxPresent_${i}`)),
          m_pBtnSend: part(Button, 'panel/Button_Send'),
          m_pTxtDiamond: part(Label, 'panel/gems/amount'),
          m_pLoadingLayer: part(LoadingLayer, 'panel/LoadingLayer'),
        }),
      ],
    },
  ),
);
