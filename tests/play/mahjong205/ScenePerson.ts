import { expect } from 'vitest';
import { class_game_room_callback } from '../../../src/base/room/callbacks';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { type Node, stage as tree } from '../../../src/engine';
import { testStage } from '../../../src/engine/testing';
import { ActionNode } from '../../../src/Game205/ActionNode';
import { g_GameData } from '../../../src/Game205/common/GameClientData';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import { CMD_C_Action, CMD_C_PlayingMah } from '../../../src/Game205/common/GameMessage';
import { GameScene205 } from '../../../src/Game205/GameScene205';
import { scene as gameScene205 } from '../../../src/Game205/GameScene205.prefab';
import { enterByClient } from '../support/enterByClient';
import type { MemorySocket } from '../support/MemoryNetwork';
import type { Person } from '../support/PlayerSeat';
import { decide, type TableView } from './TableView';

const { AT_NONE, AT_PENG, AT_HU, AT_TAN2 } = PlayerAction;
const OWN_VIEW = 2;

class Entrance extends class_game_room_callback {
  override StartGame() {
    tree.loadScene('GameScene205');
  }
}

/** The real scene, played by touches alone. */
export class ScenePerson implements Person, TableView {
  private line!: MemorySocket;
  private readonly stage = testStage();
  private readonly before = this.stage.counts();

  constructor(connect: (url: string) => MemorySocket, port: number, userId: number) {
    tree.defineScene('GameScene205', () => gameScene205);
    g_the_game_room.set_game_room_callback(new Entrance());
    enterByClient((url) => (this.line = connect(url)), { kind: 205, port, userId });
  }

  /** The scene finds its way back by itself. */
  loseLine() {
    this.line.terminate();
  }

  readonly data = g_GameData;

  /** A hand that lies open for a moment stays as it was. */
  get shown() {
    return [0, 1, 2].map((chair) => {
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
    if (!this.mayAct || !isSeen(this.scene.players[OWN_VIEW].m_pMahNode.m_phandMahsNode)) return false;
    const [, record] = decide(this);
    if (record instanceof CMD_C_PlayingMah) this.discard(record.bMah);
    else if (record instanceof CMD_C_Action) this.answer(record.dwAction, record.bMah);
    else this.layOutSets();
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

  private get scene() {
    return tree.scene!.getComponent(GameScene205)!;
  }

  private get claims() {
    return this.scene.m_pActionNode.getComponent(ActionNode)!;
  }

  /** The first tap raises the tile, the second throws it. */
  private discard(tile: number) {
    this.tapTile(tile);
    this.tapTile(tile);
  }

  private answer(action: number, tile: number) {
    const { claims, data } = this;
    const kong = claims.m_GangInfo.findIndex(({ _action, _mahs }) => _action === action && _mahs[0] === tile);
    const names = {
      [AT_NONE]: 'ButtonCancel',
      [AT_HU]: 'ButtonHu',
      [AT_PENG]: 'ButtonPeng',
      [AT_TAN2]: 'ButtonTan',
    };
    this.tap(claims.child(names[action as keyof typeof names] ?? `ButtonGang${kong}`));
    if (action === AT_TAN2 && data.m_dwWaitAction === AT_TAN2) this.tapTile(tile);
  }

  /** All that can be laid out stands raised already. */
  private layOutSets() {
    this.tap(this.claims.child('ButtonTan'));
    const panel = this.scene.m_pImgTanBack.node;
    if (isSeen(panel)) this.tap(panel.child('ButtonTanOK'));
  }

  /** Fingers on tiles are taken by an area over the whole hand. */
  private tapTile(tile: number) {
    const { m_listHandMah, m_nStart, m_pImgHandMah } = this.scene.players[OWN_VIEW].m_pMahNode;
    const { x, y, width, height } = m_pImgHandMah[m_nStart + m_listHandMah.lastIndexOf(tile)].worldBox;
    tree.input.down(1, x + width / 2, y + height / 2);
    tree.input.up(1, x + width / 2, y + height / 2);
  }

  private tap(node: Node) {
    this.stage.tap(node.path);
  }
}

const isSeen = (node: Node) => node.activeInHierarchy;
