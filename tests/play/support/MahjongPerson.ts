import { expect } from 'vitest';
import type { Move } from '../../../server/games/mahjong/brain';
import { class_game_room_callback } from '../../../src/base/room/callbacks';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { type ComponentClass, type Node, type NodeData, stage as tree } from '../../../src/engine';
import { testStage } from '../../../src/engine/testing';
import { type CMD_C_Action, CMD_C_PlayingMah } from '../../../src/mahjong/messages';
import type { MahjongScene } from '../../../src/mahjong/table/MahjongScene';
import { ClaimPanel } from '../../../src/mahjong/widgets/ClaimPanel';
import { enterByClient } from './enterByClient';
import type { MemorySocket } from './MemoryNetwork';
import type { Person } from './PlayerSeat';
import type { MahjongView } from './sameMahjong';

const ownView = 2;

class Entrance extends class_game_room_callback {
  constructor(private readonly scene: string) {
    super();
  }

  override StartGame() {
    tree.loadScene(this.scene);
  }
}

/** The real scene of a mahjong game, played by touches alone. */
export abstract class MahjongPerson<Scene extends MahjongScene>
  implements Person, MahjongView<Scene['data']>
{
  private line!: MemorySocket;
  private readonly stage = testStage();
  private readonly before = this.stage.counts();

  constructor(
    private readonly type: ComponentClass<Scene>,
    scene: NodeData,
    readonly data: Scene['data'],
    room: { kind: number; connect: (url: string) => MemorySocket; port: number; userId: number },
  ) {
    tree.defineScene(type.id, () => scene);
    g_the_game_room.set_game_room_callback(new Entrance(type.id));
    enterByClient((url) => (this.line = room.connect(url)), room);
  }

  /** What a sensible player would do who knows no more than this. */
  protected abstract decide(): Move;
  /** Touches for anything but a discard. */
  protected abstract act(move: Move): void;

  /** The scene finds its way back by itself. */
  loseLine() {
    this.line.terminate();
  }

  /** A hand that lies open for a moment stays as it was. */
  get shown() {
    return this.scene.chairs.map((chair) => {
      const { m_pMahNode } = this.scene.players[this.data.GetDirectionFromChair(chair)];
      if (isSeen(m_pMahNode.m_pMingMahNode)) return undefined;
      return m_pMahNode.m_pImgHandMah.filter(isSeen).length;
    });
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

  passTime(seconds: number) {
    this.stage.run(seconds);
  }

  leave() {
    this.scene.close_game();
    tree.scene?.destroy();
    tree.scene = null;
    this.stage.run(0.1);
    expect(this.stage.counts()).toEqual(this.before);
  }

  protected get scene() {
    return tree.scene!.getComponent(this.type)!;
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

  protected tap(node: Node) {
    this.stage.tap(node.path);
  }
}

export const isSeen = (node: Node) => node.activeInHierarchy;
