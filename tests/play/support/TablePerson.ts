import { expect } from 'vitest';
import { class_game_room_callback } from '../../../src/base/room/callbacks';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { Button, type ComponentClass, type Node, type NodeData, stage as tree } from '../../../src/engine';
import { testStage } from '../../../src/engine/testing';
import type { TableScene } from '../../../src/table/TableScene';
import { enterByClient } from './enterByClient';
import type { MemorySocket } from './MemoryNetwork';
import type { Person } from './PlayerSeat';

class Entrance extends class_game_room_callback {
  constructor(private readonly scene: string) {
    super();
  }

  override StartGame() {
    tree.loadScene(this.scene);
  }
}

export interface Door {
  kind: number;
  connect: (url: string) => MemorySocket;
  port: number;
  userId: number;
}

/** A player with the real scene of a game, who plays by touches. Each game adds how. */
export abstract class TablePerson<Scene extends TableScene> implements Person {
  private line!: MemorySocket;
  protected readonly stage = testStage();
  private readonly before = this.stage.counts();

  constructor(
    private readonly type: ComponentClass<Scene>,
    scene: NodeData,
    door: Door,
  ) {
    tree.defineScene(type.id, () => scene);
    g_the_game_room.set_game_room_callback(new Entrance(type.id));
    enterByClient((url) => (this.line = door.connect(url)), door);
  }

  abstract getReady(): void;
  abstract move(): boolean;

  /** Cuts the line. The scene has to come back by itself. */
  loseLine() {
    this.line.terminate();
  }

  passTime(seconds: number) {
    this.stage.run(seconds);
  }

  /** Leaves the table, and checks that nothing of it is left on the stage. */
  leave() {
    // A player who was sent away is in the lobby already.
    tree.scene?.getComponent(this.type)?.close_game();
    tree.scene?.destroy();
    tree.scene = null;
    this.stage.run(0.1);
    expect(this.stage.counts()).toEqual(this.before);
  }

  protected get scene() {
    return tree.scene!.getComponent(this.type)!;
  }

  protected tap(node: Node) {
    this.stage.tap(node.path);
  }
}

export const isSeen = (node: Node) => node.activeInHierarchy;
export const canBePressed = (node: Node) => isSeen(node) && node.getComponent(Button)!.interactable;
