/*
 * Describes a sliding promotion panel as plain node data and exports it as a prefab. Three pages
 * are built as separate constants, put behind three tabs by `pagedPanel`, and wrapped by
 * `slidePanel`. Node names matter: the last block finds labels, buttons and pages by their path
 * and hands them to PromoteLayer, which can then fill them. In the other direction, buttons and
 * tabs reach PromoteLayer through command strings.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { textField } from '../../art/controlNodes';
import { inset } from '../../art/panels/papers';
import { coin, gem } from '../../art/parts/money';
import { listRow } from '../../art/parts/rows';
import { Button, EditBox, Label, type NodeData, node, part, prefab, Toggle, to, use } from '../../engine';
import { pagedPanel, pageSize } from '../../Public/panels/frames';
import { slidePanel } from '../../Public/panels/slides';
import { PromoteLayer } from './PromoteLayer';

/**
 * Buttons share the one handler `onClick` and tabs share `OnClickTab`; the command string alone
 * tells them apart, so it must match what PromoteLayer expects.
 */
const click = (command: string) => to(PromoteLayer, 'onClick', command);
const check = (command: string) => to(PromoteLayer, 'OnClickTab', command);
/**
 * Turns a distance from the top edge into a position measured upwards from the page's centre. On a
 * page 600 high, y(62) would be 300 - 62 = 238.
 */
const y = (fromTop: number) => pageSize[1] / 2 - fromTop;
const bold = { bold: true } as const;

/**
 * A picture with an amount beside it. The amount is anchored at its left edge, so longer numbers
 * grow away from the picture, and it reads `x--` until a real value is set. `name` becomes part of
 * the path used at the end.
 */
const worth = (name: string, kind: 'gold' | 'gems', x: number): NodeData => ({
  name,
  pos: [x, 0],
  children: [
    { sprite: { picture: kind === 'gold' ? coin(52) : gem(50) } },
    text('x--', 32, textOn.paper, { name: 'amount', pos: [36, 0], anchor: [0, 0.5], style: bold }),
  ],
});

/**
 * A label that starts empty and is filled at run time. The left anchor keeps its start in place
 * whatever the length of the text.
 */
const said = (name: string, size: number, paint: string, pos: readonly [number, number], style = {}) =>
  text('', size, paint, { name, pos, anchor: [0, 0.5], style });

/**
 * The page shown at first, as it alone is not set inactive. Its blocks are placed by their
 * centres: `own` covers 0 to 124 from the top, `award` 140 to 320 and `how` 334 to 526. Changing a
 * height means moving the centres below it as well.
 */
const promotion: NodeData = {
  name: 'promote',
  size: pageSize,
  children: [
    {
      name: 'own',
      pos: [0, y(62)],
      size: [880, 124],
      sprite: { picture: listRow('gold') },
      children: [
        said('code', 34, textOn.paper, [-404, 22], bold),
        said('each', 24, textOn.paperSecond, [-404, -26]),
        textButton('jade', '微信分享', {
          name: 'WechatBtn',
          icon: 'share-fat-fill',
          pos: [310, 0],
          size: [214, 76],
          fontSize: 28,
          click: click('wechat'),
        }),
      ],
    },
    {
      name: 'award',
      pos: [0, y(230)],
      size: [880, 180],
      sprite: { picture: inset() },
      children: [
        said('count', 24, textOn.paperSecond, [-404, 56]),
        said('gold', 24, textOn.paperSecond, [-60, 56]),
        said('diamonds', 24, textOn.paperSecond, [300, 56]),
        {
          name: 'waiting',
          pos: [0, -28],
          children: [worth('gold', 'gold', -370), worth('gems', 'gems', -120)],
        },
        textButton('gold', '领取奖励', {
          name: 'get',
          pos: [300, -28],
          size: [234, 80],
          click: click('award'),
        }),
      ],
    },
    {
      name: 'how',
      pos: [0, y(430)],
      size: [880, 192],
      children: [
        text('①把推广码或下载地址分享给好友', 22, textOn.paperSecond, { pos: [-404, 76], anchor: [0, 0.5] }),
        said('second', 22, textOn.paperSecond, [-404, 22], { align: 'left', lineHeight: 32 }),
        said('third', 22, textOn.paperSecond, [-404, -54], { align: 'left', lineHeight: 32 }),
      ],
    },
  ],
};

/**
 * Starts hidden. The tip, the input, the reward row and the verify button have separate names so
 * that each can be changed alone. In the reward row the caption is anchored at its right end and
 * the amount at its left, so both grow away from the coin between them.
 */
const checking: NodeData = {
  name: 'checking',
  active: false,
  size: pageSize,
  children: [
    text('请输入对方分享给你的推广码:', 28, textOn.paper, { name: 'tip', pos: [0, 150], style: bold }),
    textField(440, { name: 'code', pos: [0, 84], hint: '推广码', kind: 'amount', maxLength: 10 }),
    {
      name: 'reward',
      pos: [0, 10],
      children: [
        text('验证成功即可获得：', 24, textOn.paperSecond, { pos: [-20, 0], anchor: [1, 0.5] }),
        { pos: [8, 0], sprite: { picture: coin(40) } },
        text('', 28, textOn.paper, { name: 'gold', pos: [38, 0], anchor: [0, 0.5], style: bold }),
      ],
    },
    textButton('gold', '验证', { name: 'verify', pos: [0, -78], click: click('check') }),
  ],
};

/**
 * Written without numbers, since the page adds them from the position in the list; a rule can be
 * inserted or moved without renumbering.
 */
const rules = [
  '您的推广码就是您的游戏ID，把它告诉还没有玩过的好友。',
  '好友在“验证”页填写您的推广码，双方都有奖励。每位玩家只能验证一次，填写后不能更改。',
  '好友在金币场玩满规定的局数后，您还会得到金币和钻石。',
  '奖励不会自动到账，请在“推广”页点击“领取奖励”。',
];

/**
 * Fixed text that no field below points into; only the page as a whole is handed over. At 52 a
 * line the 380 high box holds seven lines, so four rules leave room for three wrapped ones.
 */
const answer: NodeData = {
  name: 'answer',
  active: false,
  size: pageSize,
  sprite: { picture: listRow() },
  children: [
    text('推广说明', 32, colour.jade600, { pos: [0, y(52)], style: bold }),
    text(rules.map((rule, i) => `${i + 1}. ${rule}`).join('\n'), 26, textOn.paperSecond, {
      pos: [0, -20],
      size: [800, 380],
      style: { overflow: 'wrap', align: 'left', lineHeight: 52 },
    }),
  ],
};

/**
 * Tabs and pages stand in the same order. The checked tab must be the one whose page starts
 * active, here `promote`. Tab names need not equal page names: `openAnswer` goes with the page
 * `answer`.
 */
const panel = pagedPanel('推广有奖', {
  tabs: [
    { name: 'promote', icon: 'gift-fill', words: '推广', check: check('promote'), isChecked: true },
    { name: 'checking', icon: 'check-bold', words: '验证', check: check('checking') },
    { name: 'openAnswer', icon: 'question-fill', words: '说明', check: check('openAnswer') },
  ],
  close: click('return'),
  pages: [promotion, checking, answer],
});

/**
 * Gives the path from the prefab's root: at('promote/own/code') is 'panel/pages/promote/own/code'.
 */
const at = (path: string) => `panel/pages/${path}`;

/**
 * Ties PromoteLayer's fields to nodes by path, so renaming or moving a node above means changing
 * its path here too. `node` hands over the whole node, as for pages that are switched on and off,
 * while `part` hands over one component on it. Two golds lie under `award`: `award/gold` is the
 * text line, and `award/waiting/gold/amount` the number beside the coin. A press beside the panel
 * sends the same `return` command as its close button.
 */
export const promoteLayer = prefab(
  slidePanel('PromoteLayer', panel, {
    beside: click('return'),
    components: [
      use(PromoteLayer, {
        pages: node('panel/pages'),
        m_pPromoteNode: node(at('promote')),
        m_pCheckNode: node(at('checking')),
        m_pAnswerNode: node(at('answer')),
        firstTab: part(Toggle, 'panel/tabs/promote'),
        m_pMyUserId: part(Label, at('promote/own/code')),
        m_pPromoteText: part(Label, at('promote/own/each')),
        m_pUserNum: part(Label, at('promote/award/count')),
        m_pGold: part(Label, at('promote/award/gold')),
        m_pDiamond: part(Label, at('promote/award/diamonds')),
        m_pTotalGold: part(Label, at('promote/award/waiting/gold/amount')),
        m_pTotalDiamond: part(Label, at('promote/award/waiting/gems/amount')),
        m_pBtnGetAward: part(Button, at('promote/award/get')),
        m_pTextExplain1: part(Label, at('promote/how/second')),
        m_pTextExplain2: part(Label, at('promote/how/third')),
        m_pTextTip: part(Label, at('checking/tip')),
        m_pPromoteEdit: part(EditBox, at('checking/code')),
        m_pBtnVerify: node(at('checking/verify')),
        m_pTextCanGet: node(at('checking/reward')),
        m_pBlindGold: part(Label, at('checking/reward/gold')),
      }),
    ],
  }),
);
