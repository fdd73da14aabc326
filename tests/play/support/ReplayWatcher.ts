/*
 * Replays a recorded round in the game's real scene over an in-memory connection. The constructor
 * hooks into the client's shared globals and requests the record; its arrival starts playback at
 * top speed. From then on `passTime` drives the frames, and `leave` takes down the observer,
 * socket and scene.
 */
import type { Round } from '../../../server/rounds/Rounds';
import { g_the_global_data, MSG_RECORD_PLAY_GAME } from '../../../src/base/class_global_data';
import { NotificationCenter } from '../../../src/base/NotificationCenter';
import { g_the_class_record } from '../../../src/base/replay/class_record';
import { class_game_room_callback } from '../../../src/base/room/callbacks';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { FASTEST } from '../../../src/base/room/Playback';
import { type ComponentClass, type NodeData, stage as tree } from '../../../src/engine';
import { testStage } from '../../../src/engine/testing';
import { sockets } from '../../../src/platform/sockets';
import type { TableScene } from '../../../src/table/TableScene';
import type { MemorySocket } from './MemoryNetwork';
import type { Person } from './PlayerSeat';

class Entrance extends class_game_room_callback {
  constructor(private readonly scene: string) {
    super();
  }

  override StartGame() {
    // Set before the scene loads, so that its start-up code already finds replay mode on.
    g_the_global_data._bool_replay = true;
    tree.loadScene(this.scene);
  }
}

/** Watches a hand again in the real scene, started like from the list of records. */
export class ReplayWatcher<Scene extends TableScene> implements Person {
  private readonly stage = testStage();

  constructor(
    private readonly type: ComponentClass<Scene>,
    scene: NodeData,
    { key, kind, pass }: Round,
    connect: (url: string) => MemorySocket,
    userId: number,
  ) {
    tree.defineScene(type.id, () => scene);
    sockets.openWebSocket = (url) => connect(url) as unknown as WebSocket;
    g_the_global_data._the_user_data._int_user_id = userId;
    g_the_game_room.set_game_room_callback(new Entrance(type.id));
    NotificationCenter.addObserver(MSG_RECORD_PLAY_GAME, this, () => {
      g_the_game_room.playback.play();
      g_the_game_room.playback.speed = FASTEST;
    });
    g_the_class_record.set_record_data(userId, pass, kind, key);
    // Comes last, when scene, socket opener, callback and observer are in place to meet whatever
    // it sets off.
    g_the_class_record.init_record('ws://memory/', 9009);
  }

  /**
   * Throws while no scene is loaded, so it can be read only between `StartGame` and `leave`.
   */
  get scene() {
    return tree.scene!.getComponent(this.type)!;
  }

  getReady() {}

  /**
   * With false from everyone, `PlayTable.step` lets half a second pass instead.
   */
  move() {
    return false;
  }

  passTime(seconds: number) {
    // A started frame counts whole: 0.5 seconds give 30 steps, 0.01 seconds still one.
    for (let frames = 60 * seconds; frames > 0; frames--) {
      // Until the table is open, the lobby drives the replay; there is none here.
      if (!tree.scene) g_the_game_room.update();
      this.stage.step(1 / 60);
    }
  }

  leave() {
    NotificationCenter.removeObserver(MSG_RECORD_PLAY_GAME, this);
    g_the_game_room.stop_play_socket();
    tree.scene?.destroy();
    // `passTime` tells by null that no table is open.
    tree.scene = null;
    this.stage.run(0.1);
  }
}
