import { g_the_global_data } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { call, delay, ProgressBar, reportError, sequence, stage } from '../../engine';
import { tell } from '../../Public/speech';
import { app } from '../../platform/app';
import type { LogonLayer } from '../LogonLayer';

/** Milliseconds that the lobby waits for the gate. */
const PATIENCE = 5000;
/** Seconds without a press before the lobby loads a game by itself. */
const LOOKING_AROUND = 5;
/** The game of each edition that most players open first. */
const mainScenes: Record<number, string> = { 205: 'GameScene108', 298: 'GameScene', 299: 'GameScene' };

/** Fetches the lobby, shows how far it is, and opens it. */
export class LobbyEntry {
  /** When the lobby began to load, in milliseconds of the stage. */
  m_pStartNumber = 0;

  constructor(private readonly layer: LogonLayer) {}

  /** Loads the lobby and opens it. */
  async PreloadRes() {
    const { layer } = this;
    layer.m_pTypeLayer.active = false;
    layer.m_pLBLoad.active = true;
    layer.m_pLoadStrNode.active = true;
    this.m_pStartNumber = stage.time * 1000;
    layer.schedule(this.creep, 0.1);
    try {
      await stage.preloadScene('LobbyScene', (done, total) => {
        this.bar.progress = Number((done / total).toPrecision(2));
      });
      layer.schedule(this.enterLobby, 0.1);
    } catch (error) {
      reportError(error);
      layer.unschedule(this.creep);
      if (layer.isValid) tell('加载失败，请检查网络后重试！', () => app.renew());
    }
  }

  private get bar() {
    return this.layer.m_pLBLoad.getComponent(ProgressBar)!;
  }

  /** Moves the bar on while the lobby loads, because there is no progress to read: it comes in one piece. */
  private readonly creep = () => {
    this.bar.progress += Math.max(0, 0.9 - this.bar.progress) * 0.06;
  };

  private readonly enterLobby = () => {
    const waited = stage.time * 1000 - this.m_pStartNumber;
    if (waited < PATIENCE && !g_the_web_socket._the_game_socket.get_connect_status()) return;
    this.layer.unscheduleAll();
    stage.loadScene('LobbyScene', preloadMainGame);
  };
}

/**
 * Loads the game that most players open first while they look around, unless they have left the lobby by then. Running
 * its files takes a slow phone a moment, which must not be that of a press; and who presses on may want another game.
 */
function preloadMainGame() {
  const game = mainScenes[g_the_global_data.get_kind_id()] ?? '';
  const { scene } = stage;
  const wait = (seconds: number) => scene?.runAction(sequence(delay(seconds), call(preload)));
  const preload = () => {
    const rest = LOOKING_AROUND - stage.input.quiet;
    if (rest > 0) wait(rest);
    else stage.preloadScene(game).catch(() => {});
  };
  wait(LOOKING_AROUND);
}
