import type { Move } from '../../../server/games/mahjong/brain';
import { type ComponentClass, type NodeData, stage as tree } from '../../../src/engine';
import { type CMD_C_Action, CMD_C_PlayingMah } from '../../../src/mahjong/messages';
import type { MahjongScene } from '../../../src/mahjong/table/MahjongScene';
import { ClaimPanel } from '../../../src/mahjong/widgets/claims/ClaimPanel';
import type { MahjongView } from './sameMahjong';
import { type Door, isSeen, TablePerson } from './TablePerson';

const ownView = 2;

/** A player with the real scene of a mahjong game, who plays by touches. */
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

  /** Discards whatever else is offered on the own turn. */
  letsGo = false;

  /** The move of a sensible player who knows only what the scene shows. */
  protected abstract decide(): Move;
  /** Makes a move by touches. Discards are handled here already. */
  protected abstract act(move: Move): void;

  /** Number of tiles in each hand; undefined for a hand that lies open for a moment. */
  get shown() {
    return this.scene.chairs.map((chair) => {
      const { m_pMahNode } = this.scene.players[this.data.GetDirectionFromChair(chair)];
      if (isSeen(m_pMahNode.m_pMingMahNode)) return undefined;
      return m_pMahNode.m_pImgHandMah.filter(isSeen).length;
    });
  }

  /** The column of the mark over the last discard; the mark moves up and down in it. */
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
    // The result appears some time after the winner's hand.
    this.stage.run(1);
    this.tap(isSeen(m_pEndLayer.node) ? m_pEndLayer.m_pBtnReady : tree.world.child('Canvas/ButtonReady'));
    // The result takes a moment to close.
    this.stage.run(0.5);
  }

  move() {
    if (!this.mayAct || !isSeen(this.scene.players[ownView].m_pMahNode.m_phandMahsNode)) return false;
    const { data } = this;
    if (this.letsGo && data.m_bCanPlay) {
      this.discard(data.m_bHandMah[this.scene.get_self_chair_id()][0]);
      return true;
    }
    const move = this.decide();
    const [, record] = move;
    if (record instanceof CMD_C_PlayingMah) this.discard(record.bMah);
    else this.act(move);
    return true;
  }

  protected get claims() {
    return this.scene.m_pActionNode.components.find((one) => one instanceof ClaimPanel)!;
  }

  /** Discards a tile: the first tap raises it, the second throws it. */
  private discard(tile: number) {
    this.tapTile(tile);
    this.tapTile(tile);
  }

  /** Presses the button of a claim. Kongs have buttons that show their tile. */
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

  /** Taps a tile of the hand. One area over the whole hand takes all touches. */
  protected tapTile(tile: number) {
    const { m_listHandMah, m_nStart, m_pImgHandMah } = this.scene.players[ownView].m_pMahNode;
    const { x, y, width, height } = m_pImgHandMah[m_nStart + m_listHandMah.lastIndexOf(tile)].worldBox;
    tree.input.down(1, x + width / 2, y + height / 2);
    tree.input.up(1, x + width / 2, y + height / 2);
  }
}
