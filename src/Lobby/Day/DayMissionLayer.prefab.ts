/*
 * Describes the panel of daily rewards as data: the sunrise for signing in above, a scrolling grid
 * of missions below, and a template from which a row is made for each game to try. Components get
 * their labels and buttons by paths relative to their own node, so renaming or moving a node means
 * changing the paths that lead to it. Clicks go either to the component of a row or, with a
 * command word, to DayMissionLayer.OnClickEvent, which also decides with UpdateNode which missions
 * are seen.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { friendDoor } from '../../art/lobby/doors';
import { prizeMachine } from '../../art/lobby/objects';
import { painted } from '../../art/painted';
import { amount } from '../../art/panels/pieces';
import { sunrise, sunriseSize, suns } from '../../art/panels/sunrise';
import { listRow } from '../../art/parts/rows';
import { settings } from '../../base/settings';
import {
  Button,
  Label,
  Layout,
  type NodeData,
  node,
  part,
  prefab,
  ScrollView,
  Sprite,
  to,
  use,
} from '../../engine';
import { slidePanel } from '../../Public/panels/slides';
import { DayMissionLayer } from './DayMissionLayer';
import { DiBaoNode } from './DiBaoNode';
import { GameMissionNode } from './GameMissionNode';
import { mission, reward } from './missionRows';
import { SignNode } from './SignNode';
import { WXShareNode } from './WXShareNode';

const [skyWidth, skyHeight] = sunriseSize;
/**
 * Turns a point measured from the upper left corner of the picture, with y downwards, into a
 * position from its centre, with y upwards. The corner 0, 0 becomes minus half the width and plus
 * half the height.
 */
const inSky = (x: number, y: number) => [x - skyWidth / 2, skyHeight / 2 - y] as const;

/** Shadows and frames of the rows lie a little outside of them. */
const rim = 6;

/**
 * There is one amount for each entry of suns, 74 below its point, and the names day0, day1 and so
 * on must match the paths in amounts. ButtonDo and ImageSign take the same place, so only one of
 * them should be active; at first it is the button.
 */
const signNode: NodeData = {
  name: 'SignNode',
  align: { centerX: 0, top: 58 },
  size: sunriseSize,
  sprite: { picture: sunrise(0, false) },
  components: [
    use(SignNode, {
      panel: part(DayMissionLayer, '../..'),
      sky: part(Sprite),
      amounts: suns.map((_, day) => part(Label, `day${day}/gold/text`)),
      m_pTextDay: part(Label, 'days'),
      m_pTextGold: part(Label, 'gold'),
      m_pButtonDo: part(Button, 'ButtonDo'),
      m_pImageSign: node('ImageSign'),
    }),
  ],
  children: [
    ...suns.map(
      ([x, y], day): NodeData => ({
        name: `day${day}`,
        pos: inSky(x, y + 74),
        size: [100, 36],
        sprite: { picture: listRow() },
        children: [amount('gold', { anchor: [0.5, 0.5] }, 22)],
      }),
    ),
    text('', 24, textOn.paperSecond, { name: 'days', pos: inSky(888, 62) }),
    text('', 24, textOn.paper, {
      name: 'gold',
      pos: inSky(888, 98),
      size: [296, 34],
      style: { bold: true, overflow: 'shrink' },
    }),
    textButton('gold', '点击领取', {
      name: 'ButtonDo',
      pos: inSky(888, 176),
      size: [240, 80],
      click: to(SignNode, 'OnClickButtonDo'),
    }),
    text('今日已签到', 28, colour.jade600, {
      name: 'ImageSign',
      active: false,
      pos: inSky(888, 160),
      style: { bold: true },
    }),
  ],
};

const capsuleMachine = painted('prize machine', [100, 100], prizeMachine);

/**
 * Shared by the row for sharing and the rows of games, where it lies behind the icon because it
 * comes first among the children.
 */
const landscape: NodeData = { scale: 0.142, sprite: { picture: friendDoor('join') } };

/**
 * Four steps up lead from a row over content, missions and panel to the layer, so the path to
 * DayMissionLayer depends on this nesting. The last two rows have no component of their own and
 * send a command instead. The 10000 is only a first value, which setFollowGift overwrites at each
 * UpdateNode.
 */
const missions: NodeData[] = [
  mission('DiBaoNode', {
    gives: reward(''),
    title: '低保任务',
    count: '',
    button: ['ButtonDo', '领取', to(DiBaoNode, 'OnClickButtonDo')],
    done: '已领完',
    components: [
      use(DiBaoNode, {
        panel: part(DayMissionLayer, '../../../..'),
        m_pTextLine: part(Label, 'line'),
        m_pTextGold: part(Label, 'gives/amount'),
        m_pTextInfo: part(Label, 'count'),
        m_pImgNoTime: node('done'),
        m_pDiBaoButton: part(Button, 'ButtonDo'),
      }),
    ],
  }),
  mission('WXShareNode', {
    gives: landscape,
    title: '好友分享',
    line: '邀请你的好友一起来玩\n{0}人自己的棋牌',
    button: ['ButtonShare', '微信分享', to(WXShareNode, 'onclickevent', 'invite')],
    components: [
      use(WXShareNode, { panel: part(DayMissionLayer, '../../../..'), line: part(Label, 'line') }),
    ],
  }),
  mission('NDGameNode', {
    gives: { size: [62, 62], sprite: { picture: capsuleMachine } },
    title: '幸运扭一扭',
    line: '邀请好友一起扭幸运',
    button: ['ButtonND', '幸运扭蛋', to(DayMissionLayer, 'OnClickEvent', 'capsules')],
  }),
  mission('GZHNode', {
    gives: reward('10000'),
    title: `关注【${settings.maker}游戏】公众号`,
    line: '进入【我的】，领取关注礼包',
    button: ['ButtonFollow', '点击关注', to(DayMissionLayer, 'OnClickEvent', 'gzh')],
  }),
];

/**
 * Not part of the tree: DayMissionLayer instantiates it for each game and names the copy after the
 * game's id, by which it later finds games that are already listed.
 */
const gameMissionNode = mission('GameMissionNode', {
  gives: { children: [landscape, { name: 'icon', size: [66, 66], sprite: {} }] },
  title: '任务',
  button: ['play', '立即体验', to(GameMissionNode, 'OnClickPlay')],
  done: '已完成',
  components: [
    use(GameMissionNode, {
      m_pImgIcon: part(Sprite, 'gives/icon'),
      m_pTxtTitle: part(Label, 'title'),
      m_pTxtContent: part(Label, 'line'),
      m_pBtnPaly: node('play'),
      m_pImgFinish: node('done'),
    }),
  ],
});

/**
 * The view clips, so it is wider by the rim on both sides and starts 6 higher, at 324; the padding
 * of 6 brings the rows back to 330 and to the width of the sky. The spacingY of 10 must equal gap
 * in DayMissionLayer, which reckons the panel's height with it.
 */
const list: NodeData = {
  name: 'missions',
  align: { centerX: 0, top: 330 - rim, bottom: 24 },
  size: [skyWidth + 2 * rim, 0],
  clip: true,
  components: [use(ScrollView, { content: node('content') })],
  children: [
    {
      name: 'content',
      anchor: [0.5, 1],
      size: [skyWidth + 2 * rim, 0],
      align: { top: 0 },
      components: [use(Layout, { type: 'grid', spacingX: 16, spacingY: 10, padding: rim })],
      children: missions,
    },
  ],
};

/**
 * The height holds only until DayMissionLayer.fit sets it from the number of active missions. The
 * list is tied to top and bottom and follows.
 */
const panel = titledPanel('每日必做', {
  name: 'panel',
  // High enough for sharing and what stands beside it.
  size: [1124, 466],
  close: to(DayMissionLayer, 'OnClickEvent', 'close'),
  children: [signNode, list],
});

/**
 * A click beside the panel sends the same command as its close button. The template of the games
 * is passed as plain data, while the other fields are looked up in the tree.
 */
export const dayMissionLayer = prefab(
  slidePanel('DayMissionLayer', panel, {
    from: 'place',
    beside: to(DayMissionLayer, 'OnClickEvent', 'close'),
    components: [
      use(DayMissionLayer, {
        m_pBack: node('panel'),
        content: node('panel/missions/content'),
        m_pSignNode: part(SignNode, 'panel/SignNode'),
        m_pWXShareNode: part(WXShareNode, 'panel/missions/content/WXShareNode'),
        m_pDiBaoNode: part(DiBaoNode, 'panel/missions/content/DiBaoNode'),
        m_pGZHNode: node('panel/missions/content/GZHNode'),
        m_pGZHGoldLabel: part(Label, 'panel/missions/content/GZHNode/gives/amount'),
        capsules: node('panel/missions/content/NDGameNode'),
        m_pGameMissionNode: gameMissionNode,
      }),
    ],
  }),
);
