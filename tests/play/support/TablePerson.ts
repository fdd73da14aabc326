import { expect } from 'vitest';
import type { RoomInfo } from '../../../server/rooms/catalogue';
import { class_game_room_callback } from '../../../src/base/room/callbacks';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import {
  Button,
  type ComponentClass,
  Label,
  type Node,
  type NodeData,
  type Picture,
  Sprite,
  stage as tree,
} from '../../../src/engine';
import { testStage } from '../../../src/engine/testing';
import type { TableScene } from '../../../src/table/TableScene';
import { enterByClient } from './enterByClient';
import type { MemorySocket } from './MemoryNetwork';
import type { Person } from './PlayerSeat';

class Entrance extends class_game_room_callback {
  constructor(private readonly open: () => void) {
    super();
  }

  override StartGame() {
    this.open();
  }
}

/** The way of a player into a room. */
export interface Door {
  room: RoomInfo;
  userId: number;
  connect: (url: string) => MemorySocket;
  /** Seconds that a table takes to load. */
  loading: () => number;
}

/** A player with the real scene of a game, who plays by touches. Each game adds how. */
export abstract class TablePerson<Scene extends TableScene> implements Person {
  private line!: MemorySocket;
  protected readonly stage = testStage();
  private readonly before = this.stage.counts();
  /** Seconds until the table has loaded, once there is a seat. */
  private opensIn = Number.POSITIVE_INFINITY;

  constructor(
    private readonly type: ComponentClass<Scene>,
    scene: NodeData,
    private readonly door: Door,
  ) {
    tree.defineScene(type.id, () => scene);
    this.enter();
  }

  abstract getReady(): void;
  abstract move(): boolean;

  /** Enters the room, where the seat may still be kept. */
  enter() {
    const { connect, loading, room, userId } = this.door;
    const open = () => {
      this.opensIn = loading();
      this.load(0);
    };
    g_the_game_room.set_game_room_callback(new Entrance(open));
    enterByClient((url) => (this.line = connect(url)), userId, room);
  }

  /** Closes the page; the seat is kept. `enter` opens another one. */
  closePage() {
    this.scene.close_game();
    tree.scene?.destroy();
    tree.scene = null;
  }

  /** Cuts the line. The scene has to come back by itself. */
  loseLine() {
    this.line.terminate();
  }

  passTime(seconds: number) {
    this.load(seconds);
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

  /** Opens the bill of friends, if it isn't open yet but behind the last result. */
  openBill() {
    const way = this.labels.find(({ text }) => text === '查看账单');
    if (way) this.tap(way.node.parent!);
    this.stage.run(1);
  }

  get texts() {
    return this.labels.map(({ text }) => String(text));
  }

  private get labels() {
    return tree.scene!.getComponentsBelow(Label).filter(({ node }) => isSeen(node));
  }

  protected get scene() {
    return tree.scene!.getComponent(this.type)!;
  }

  /** Taps a node in the next frame, because the buttons take their places with it. */
  protected tap(node: Node) {
    this.stage.step(0);
    this.stage.tap(node.path);
  }

  /** Goes on loading the table for that long. */
  private load(seconds: number) {
    this.opensIn -= seconds;
    if (this.opensIn > 0) return;
    this.opensIn = Number.POSITIVE_INFINITY;
    tree.loadScene(this.type.id);
  }
}

export const isSeen = (node: Node) => node.activeInHierarchy;
export const pictureOf = (node: Node) => (node.getComponent(Sprite)!.picture as Picture).name;
export const canBePressed = (node: Node) => isSeen(node) && node.getComponent(Button)!.interactable;
