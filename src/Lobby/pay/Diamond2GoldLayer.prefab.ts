/*
 * Builds the popup in which the player types a number of diamonds and sees the gold for it. Each
 * change of the field calls OnChange, which rewrites the result label beside it, and the buttons
 * lead to the other handlers of Diamond2GoldLayer. The rate in the lead is plain text while the
 * sums use GOLD_FOR_DIAMOND, so the two have to change together.
 */
import { text } from '../../art';
import { colour, textOn } from '../../art/colours';
import { veil } from '../../art/parts/notices';
import { EditBox, Label, part, prefab, to, use } from '../../engine';
import { formPopup } from '../../Public/forms/formNodes';
import { Diamond2GoldLayer } from './Diamond2GoldLayer';

/**
 * Shared by the field and its result label, which starts at 300 / 2 + 12 = 162 and so moves along
 * with a wider field.
 */
const width = 300;

export const diamond2GoldLayer = prefab({
  ...formPopup('Diamond2GoldLayer', {
    title: '钻石换金币',
    lead: text('兑换比例:1钻石=5000金币', 26, textOn.paper, { name: 'rate', style: { bold: true } }),
    fields: [
      {
        name: 'diamonds',
        hint: '请填入兑换钻石的数量',
        kind: 'amount',
        width,
        changed: to(Diamond2GoldLayer, 'OnChange'),
        beside: [
          text('= 0金币', 26, colour.jade600, {
            name: 'result',
            pos: [width / 2 + 12, 0],
            anchor: [0, 0.5],
            size: [168, 38],
            style: { bold: true, overflow: 'shrink', align: 'left' },
          }),
        ],
      },
    ],
    buttons: [{ name: 'submit', words: '确定', click: to(Diamond2GoldLayer, 'OnClickOK') }],
    close: to(Diamond2GoldLayer, 'OnClickClose'),
    components: [
      use(Diamond2GoldLayer, {
        diamonds: part(EditBox, 'panel/diamonds'),
        result: part(Label, 'panel/diamonds/result'),
      }),
    ],
  }),
  sprite: { picture: veil('second') },
});
