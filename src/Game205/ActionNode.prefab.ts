/*
 * Builds the claim buttons and the two panels for laying out tiles, all hidden at first. Kinds
 * with several choices get one button per level, and the names with their level are what the
 * panel's code uses to match buttons with claims. A press reaches the panel as a command word.
 * Only the pass button has a fixed place here; the panel's code places the others when they are
 * offered. The laying-out panel takes its receiver from the caller, so it can stand under another
 * component.
 */
import { text, textButton } from '../art';
import { textOn } from '../art/colours';
import { waitPlate } from '../art/parts/plates';
import { openTileAtlases } from '../art/tiles/atlas';
import { type NodeData, prefab, type Receivers, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { claimButton } from '../mahjong/widgets/claims/claimNodes';
import { wholeScreen } from '../Public/popupNodes';
import { ActionNode } from './ActionNode';

const south = ViewDirection.enDirectionSouth;
/**
 * The command must match a word that OnClickEvent compares with, or the press does nothing but
 * make a sound. Chow and 勺 buttons share one command per kind, and the pressed node tells which
 * choice is meant. Kong commands carry the level instead: '杠2' is the third choice.
 */
const onClaim = (command: string): Receivers => to(ActionNode, 'OnClickEvent', command);
/**
 * Levels start at 0, so a count of 3 gives ButtonChi0 to ButtonChi2. The counts 3, 4 and 5 equal
 * the numbers of claims that ActionNode holds. A button beyond them would never be offered, and a
 * claim beyond the buttons could not be shown.
 */
const column = (count: number, make: (level: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));

/** The claim buttons. They stand left of the pass button, which never moves. */
export const actionNode = prefab({
  name: 'ActionNode',
  active: false,
  align: wholeScreen,
  components: [use(ActionNode, { m_pMahAtlas: openTileAtlases[south] })],
  children: [
    ...column(3, (level) =>
      claimButton({
        name: `ButtonChi${level}`,
        word: '吃',
        tiles: [`chi${level}`, 3],
        level,
        click: onClaim('吃'),
      }),
    ),
    claimButton({ name: 'ButtonPeng', word: '碰', tiles: ['peng', 3], click: onClaim('碰') }),
    ...column(4, (level) =>
      claimButton({
        name: `ButtonGang${level}`,
        word: '杠',
        tiles: [`gang${level}`, 4],
        level,
        click: onClaim(`杠${level}`),
      }),
    ),
    ...column(5, (level) =>
      claimButton({
        name: `ButtonShao${level}`,
        word: '勺',
        tiles: [`shao${level}`, 3],
        level,
        click: onClaim('勺'),
      }),
    ),
    claimButton({ name: 'ButtonTan', word: '摊', click: onClaim('摊') }),
    claimButton({ name: 'ButtonHu', word: '胡', kind: 'red', click: onClaim('胡') }),
    {
      ...claimButton({ name: 'ButtonCancel', word: '过', kind: 'paper', width: 112, click: onClaim('过') }),
      pos: [468, 0],
    },
  ],
});

/** The buttons that end the choice of tiles to lay out. */
export const tanPanel = (click: (command: string) => Receivers): NodeData => ({
  name: 'ImageTanBack',
  active: false,
  align: { bottom: 140 },
  size: [480, 92],
  sprite: { picture: waitPlate() },
  children: [
    textButton('paper', '取消', {
      name: 'ButtonTanCancel',
      pos: [-112, 0],
      size: [200, 68],
      click: click('TanCancel'),
    }),
    textButton('gold', '摊牌', {
      name: 'ButtonTanOK',
      pos: [112, 0],
      size: [200, 68],
      click: click('TanOK'),
    }),
  ],
});

/** A hint over the hand while one tile to lay out is chosen. */
export const tanHint: NodeData = {
  name: 'ImageTanHint',
  active: false,
  align: { bottom: 160 },
  size: [300, 48],
  sprite: { picture: waitPlate() },
  children: [text('请选择一张要摊的牌', 24, textOn.dark, { name: 'text', style: { bold: true } })],
};
