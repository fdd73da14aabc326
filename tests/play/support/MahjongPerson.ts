import type { Move } from '../../../server/games/mahjong/brain';
import { type ComponentClass, type NodeData, stage as tree } from '../../../src/engine';
import { type CMD_C_Action, CMD_C_PlayingMah } from '../../../src/mahjong/messages';
import type { MahjongScene } from '../../../src/mahjong/table/MahjongScene';
import { ClaimPanel } from '../../../src/mahjong/widgets/ClaimPanel';
import type { MahjongView } from './sameMahjong';
import { type Door, isSeen, TablePerson } from './TablePerson';

const ownView = 2;

/** The real scene of a mahjong game, played by touches alone. */
export abstract class MahjongPerson<Scene extends MahjongScene>
  extends TablePerson<Scene>
  implements MahjongView<Scene['data']>
{
  constructor(
    type: ComponentClass<Scene>,
    scene: NodeData,
    readonly data: Scene['data'],
    door: Door,
  ) {
    super(type, scene, door);
  }

  /** What a sensible player would do who knows no more than this. */
  protected abstract decide(): Move;
  /** Touches for anything but a discard. */
  protected abstract act(move: Move): void;

  /** A hand that lies open for a moment stays as it was. */
  get shown() {
    return this.scene.chairs.map((chair) => {
      const { m_pMahNode } = this.scene.players[this.data.GetDirectionFromChair(chair)];
      if (isSeen(m_pMahNode.m_pMingMahNode)) return undefined;
      return m_pMahNode.m_pImgHandMah.filter(isSeen).length;
    });
  }

  /** The mark hops over its discard, but stays in its column. */
  get markedColumn() {
    const { active, x } = this.scene.m_pDiamondArrow;
    return active && x;
  }

  get offered() {
    return this.claims.m_pengInfo._mahs[0] ?? this.data.m_bPlayingMah;
  }

  get mayAct() {
    return this.data.m_bCanPlay !== 0 || isSeen(this.claims.child('ButtonCancel'));
  }

  getReady() {
    const { m_pEndLayer } = this.scene;
    // The result comes after a look at the winner.
    this.stage.run(1);
    this.tap(isSeen(m_pEndLayer.node) ? m_pEndLayer.m_pBtnReady : tree.world.child('Canvas/ButtonReady'));
    // The result takes a moment to close.
    this.stage.run(0.5);
  }

  move() {
    if (!this.mayAct || !isSeen(this.scene.players[ownView].m_pMahNode.m_phandMahsNode)) return false;
    const move = this.decide();
    const [, record] = move;
    if (record instanceof CMD_C_PlayingMah) this.discard(record.bMah);
    else this.act(move);
    return true;
  }

  protected get claims() {
    return this.scene.m_pActionNode.components.find((one) => one instanceof ClaimPanel)!;
  }

  /** The first tap raises the tile, the second throws it. */
  private discard(tile: number) {
    this.tapTile(tile);
    this.tapTile(tile);
  }

  /** A claim by its button; kongs by the one that shows the tile. */
  protected claim({ dwAction, bMah }: CMD_C_Action, names: Readonly<Record<number, string>> = {}) {
    const { AT_NONE, AT_HU, AT_PENG } = this.scene.protocol.bits;
    const kong = this.claims.m_GangInfo.findIndex(
      ({ _action, _mahs }) => _action === dwAction && _mahs[0] === bMah,
    );
    const buttons = {
      [AT_NONE]: 'ButtonCancel',
      [AT_HU]: 'ButtonHu',
      [AT_PENG]: 'ButtonPeng',
      ...names,
    };
    this.tap(this.claims.child(buttons[dwAction] ?? `ButtonGang${kong}`));
  }

  /** Fingers on tiles are taken by an area over the whole hand. */
  protected tapTile(tile: number) {
    const { m_listHandMah, m_nStart, m_pImgHandMah } = this.scene.players[ownView].m_pMahNode;
    const { x, y, width, height } = m_pImgHandMah[m_nStart + m_listHandMah.lastIndexOf(tile)].worldBox;
    tree.input.down(1, x + width / 2, y + height / 2);
    tree.input.up(1, x + width / 2, y + height / 2);
  }
}
