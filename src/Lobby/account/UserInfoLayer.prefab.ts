/*
 * Lays out the player's own page: a portrait column on the left, gold and membership side by side
 * at the upper right, and a block of facts below them. The texts that depend on the player start
 * empty, and UserInfoLayer receives them by path, as it does every click here. The same root
 * carries PictureChoice and the layers for identity, picture source and picture editing. Names of
 * nodes, paths in the component lists and click words must be changed together.
 */
import { text, textButton, titledPanel, toolButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { icon } from '../../art/icons';
import { levelTrack } from '../../art/panels/pieces';
import { portraitGround } from '../../art/panels/portrait';
import { coin, plusMark } from '../../art/parts/money';
import { divider } from '../../art/parts/panel';
import { listRow } from '../../art/parts/rows';
import {
  darkens,
  Label,
  type NodeData,
  node,
  ProgressBar,
  part,
  prefab,
  Sprite,
  to,
  use,
} from '../../engine';
import { CertificateLayer } from '../../Public/identity/CertificateLayer';
import { certificateLayer } from '../../Public/identity/CertificateLayer.prefab';
import { panelSize } from '../../Public/panels/frames';
import { PlayerPicture, playerPicture } from '../../Public/panels/PlayerPicture';
import { slidePanel } from '../../Public/panels/slides';
import { FaceTypeLayer } from './FaceTypeLayer';
import { faceTypeLayer } from './FaceTypeLayer.prefab';
import { ImageEditLayer } from './ImageEditLayer';
import { imageEditLayer } from './ImageEditLayer.prefab';
import { PictureChoice } from './PictureChoice';
import { UserInfoLayer } from './UserInfoLayer';

/**
 * The word is all that UserInfoLayer gets to tell one button from another, so buttons that share a
 * word do the same.
 */
const click = (data: string) => to(UserInfoLayer, 'onClick', data);

/** From the panel's upper left corner to the middle of what stands there. */
const at = (x: number, y: number) => [x - panelSize[0] / 2, panelSize[1] / 2 - y] as const;

/**
 * Anchored at its left end, so a text of any length starts at the given x instead of spreading
 * around it.
 */
const left = (name: string, size: number, pos: readonly [number, number], paint: string, words = '') =>
  text(words, size, paint, { name, pos, anchor: [0, 0.5], style: { bold: true } });

/**
 * The picture and the small camera on it send the same command, so either one starts the change of
 * picture. A long nickname shrinks to fit its 310 units.
 */
const portrait: NodeData = {
  name: 'portrait',
  pos: at(210, 320),
  size: [340, 520],
  sprite: { picture: portraitGround([170, 150, 126]) },
  children: [
    playerPicture(176, {
      name: 'head',
      pos: [0, 102],
      button: { click: click('OnClickUpload'), looks: darkens },
    }),
    toolButton('camera-fill', 'felt', {
      name: 'camera',
      pos: [78, 24],
      size: [52, 52],
      click: click('OnClickUpload'),
    }),
    text('', 36, textOn.paper, {
      name: 'nick',
      pos: [0, -44],
      size: [310, 50],
      style: { bold: true, overflow: 'shrink' },
    }),
    text('', 22, textOn.paperSecond, { name: 'id', pos: [0, -84] }),
    {
      name: 'level',
      pos: [0, -190],
      size: [304, 104],
      sprite: { picture: listRow() },
      children: [
        left('name', 26, [-134, 24], textOn.paper),
        levelTrack(268, { name: 'bar', pos: [0, -8] }),
        text('', 20, textOn.paperSecond, { name: 'gold', pos: [0, -33] }),
      ],
    },
  ],
};

/**
 * Measured from the panel's left edge, this row runs from 567 - 167 = 400 to 734. The membership
 * row starts at 917 - 167 = 750, which leaves 16 between them.
 */
const gold: NodeData = {
  name: 'gold',
  pos: at(567, 112),
  size: [334, 104],
  sprite: { picture: listRow() },
  children: [
    { pos: [-124, 0], sprite: { picture: coin(58) } },
    text('', 30, textOn.paper, {
      name: 'amount',
      pos: [-82, 16],
      anchor: [0, 0.5],
      size: [180, 40],
      style: { bold: true, align: 'left', overflow: 'shrink' },
    }),
    text('金币', 20, textOn.paperHint, { pos: [-82, -20], anchor: [0, 0.5] }),
    {
      name: 'ButtonAddGold',
      pos: [128, 0],
      size: [44, 44],
      sprite: { picture: plusMark() },
      button: { click: click('shop'), looks: darkens },
    },
  ],
};

/**
 * The paper has no picture of its own here; UserInfoLayer gets the sprite as m_pImgVip. The arrow
 * sends 'shop', just like the plus sign in the gold row.
 */
const membership: NodeData = {
  name: 'vip',
  pos: at(917, 112),
  size: [334, 104],
  sprite: { picture: listRow() },
  children: [
    { name: 'paper', pos: [-110, 0], scale: 0.78, sprite: { fit: true } },
    left('title', 26, [-58, 16], textOn.paper, '会员'),
    text('', 20, textOn.paperHint, { name: 'text', pos: [-58, -20], anchor: [0, 0.5] }),
    {
      name: 'ButtonVip',
      pos: [144, 0],
      size: [44, 44],
      button: { click: click('shop'), looks: darkens },
      children: [{ sprite: { picture: icon('caret-right-bold', colour.ink500, 24) } }],
    },
  ],
};

/**
 * Gives two nodes, so callers spread the result. Only the value has a name, since the caption
 * never changes. The value starts 80 to the right of the caption and shrinks when it is wider than
 * 246.
 */
const fact = (name: string, caption: string, x: number, y: number): NodeData[] => [
  text(caption, 24, textOn.paperHint, { pos: [x, y], anchor: [0, 0.5] }),
  text('', 26, textOn.paper, {
    name,
    pos: [x + 80, y],
    anchor: [0, 0.5],
    size: [246, 36],
    style: { bold: true, align: 'left', overflow: 'shrink' },
  }),
];

/**
 * The left ends of the two columns, from the middle of the block. A value in the first column ends
 * at -314 + 80 + 246 = 12, which leaves 16 before the second.
 */
const [first, second] = [-314, 28];
/**
 * The lines are 97 apart, and the dividers at 48 and -48 lie about halfway between them. Moving a
 * line means moving its divider as well.
 */
const lines = [97, 0, -97] as const;

/**
 * The block is as wide as the two rows above it together: 742 - 342 = 400 to 742 + 342 = 1084. Its
 * third line holds two groups in the same place, certified and uncertified, of which one at a time
 * is meant to be visible. The certified group has a position of its own, so its children count
 * from there, while those of the other count from the middle of the block.
 */
const facts: NodeData = {
  name: 'facts',
  pos: at(742, 326),
  size: [684, 292],
  sprite: { picture: listRow() },
  children: [
    ...fact('account', '账号：', first, lines[0]),
    ...fact('sex', '性别：', second, lines[0]),
    ...fact('experience', '经验：', first, lines[1]),
    ...fact('phone', '手机：', second, lines[1]),
    text('实名：', 24, textOn.paperHint, { pos: [first, lines[2]], anchor: [0, 0.5] }),
    {
      name: 'certified',
      pos: [first + 80, lines[2]],
      children: [
        { pos: [16, 0], sprite: { picture: icon('shield-check-fill', colour.jade500, 32) } },
        left('text', 26, [40, 0], colour.jade600, '已认证'),
      ],
    },
    {
      name: 'uncertified',
      children: [
        left('text', 26, [first + 80, lines[2]], textOn.paper, '未认证'),
        textButton('jade', '实名认证', {
          name: 'certify',
          pos: [236, lines[2]],
          size: [168, 62],
          fontSize: 26,
          click: click('OnClickCertificate'),
        }),
      ],
    },
    ...[48, -48].map((y) => ({
      pos: [0, y] as const,
      size: [636, 2] as const,
      sprite: { picture: divider() },
    })),
  ],
};

/**
 * The edit button ends where its neighbours do: on the right at 954 + 130 = 1084, like the facts,
 * and at the bottom at 542 + 38 = 580, like the portrait.
 */
const panel = titledPanel('个人信息', {
  name: 'panel',
  pos: [0, -12],
  size: panelSize,
  close: click('return'),
  children: [
    portrait,
    gold,
    membership,
    facts,
    textButton('gold', '完善资料', {
      name: 'edit',
      icon: 'pencil-simple-fill',
      pos: at(954, 542),
      size: [260, 76],
      click: click('edit'),
    }),
  ],
});

/**
 * The paths start at the root of the layer. m_pImgPass and m_pBtnCertifitate are whole groups, so
 * switching the second also switches the text beside its button.
 */
const layer = slidePanel('UserInfoLayer', panel, {
  beside: click('return'),
  from: 'left',
  components: [
    use(UserInfoLayer, {
      m_pImgHead: part(PlayerPicture, 'panel/portrait/head'),
      m_pTxtNickName: part(Label, 'panel/portrait/nick'),
      m_pTxtID: part(Label, 'panel/portrait/id'),
      m_pTxtLevelName: part(Label, 'panel/portrait/level/name'),
      m_pLBLevel: part(ProgressBar, 'panel/portrait/level/bar'),
      m_pTxtLevel: part(Label, 'panel/portrait/level/gold'),
      m_pTxtGold: part(Label, 'panel/gold/amount'),
      ButtonAddGold: node('panel/gold/ButtonAddGold'),
      m_pImgVip: part(Sprite, 'panel/vip/paper'),
      m_pTxtVip: part(Label, 'panel/vip/text'),
      ButtonVip: node('panel/vip/ButtonVip'),
      m_pTxtAccount: part(Label, 'panel/facts/account'),
      m_pTxtGender: part(Label, 'panel/facts/sex'),
      m_pTxtExpName: part(Label, 'panel/facts/experience'),
      m_pTxtMobile: part(Label, 'panel/facts/phone'),
      m_pImgPass: node('panel/facts/certified'),
      m_pBtnCertifitate: node('panel/facts/uncertified'),
      m_pBtnEditNick: node('panel/edit'),
      m_pCertificateLayer: part(CertificateLayer, 'CertificateLayer'),
    }),
    use(PictureChoice, {
      m_pFaceTypeLayer: part(FaceTypeLayer, 'FaceTypeLayer'),
      m_pImageEditLayer: part(ImageEditLayer, 'ImageEditLayer'),
    }),
  ],
});

/**
 * The three layers stand next to the panel and not inside it, because the component lists above
 * look for them by bare names such as 'FaceTypeLayer'.
 */
export const userInfoLayer = prefab({
  ...layer,
  children: [...layer.children!, certificateLayer, faceTypeLayer, imageEditLayer],
});
