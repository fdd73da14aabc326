/*
 * Builds the claim panel of Game212 as node data, hidden at first. Each button carries a command
 * that ActionNode212 receives in OnClickEvent, and that class also shows, fills and shifts the
 * buttons, finding them by their names.
 */
import { openTileAtlases } from '../art/tiles/atlas';
import { type NodeData, prefab, type Receivers, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { claimButton } from '../mahjong/widgets/claims/claimNodes';
import { wholeScreen } from '../Public/popupNodes';
import { ActionNode212 } from './ActionNode212';

/**
 * The commands must match those that OnClickEvent knows. A kong ends in its level, so '杠1' leads
 * to m_GangInfo[1].
 */
const onClaim = (command: string): Receivers => to(ActionNode212, 'OnClickEvent', command);
/**
 * Returns a copy with the position set, replacing a pos that the button already has.
 */
const at = (x: number, button: NodeData): NodeData => ({ ...button, pos: [x, 0] });

/** The row of claim buttons up to the pass button, with room for all that can be offered at once. */
export const actionNode = prefab({
  name: 'ActionNode',
  active: false,
  align: wholeScreen,
  components: [use(ActionNode212, { m_pMahAtlas: openTileAtlases[ViewDirection.enDirectionSouth] })],
  children: [
    at(-46, claimButton({ name: 'ButtonPeng', word: '碰', tiles: ['peng', 3], click: onClaim('碰') })),
    ...[0, 1, 2].map((level) =>
      at(
        156,
        claimButton({
          name: `ButtonGang${level}`,
          word: '杠',
          tiles: [`gang${level}`, 4],
          level,
          click: onClaim(`杠${level}`),
        }),
      ),
    ),
    at(336, claimButton({ name: 'ButtonHu', word: '胡', kind: 'red', click: onClaim('胡') })),
    at(
      468,
      claimButton({ name: 'ButtonCancel', word: '过', kind: 'paper', width: 112, click: onClaim('过') }),
    ),
  ],
});
