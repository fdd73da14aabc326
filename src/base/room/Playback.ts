import type { CMD_Record_Buffer } from '../CMD_Game';
import { HEAD_SIZE } from '../GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_OPTION, SUB_GF_SCENE } from '../GlobalFrame';

/** Calls of `update` between two packets. */
export const FASTEST = 2;
export const SLOWEST = 40;
const USUAL_SPEED = 10;

/**
 * Plays a round again: hands its packets to the room session at regular intervals, as if they had just
 * arrived.
 */
export class Playback {
  isRunning = false;
  speed = USUAL_SPEED;
  /** Packets played so far, and packets in the round. */
  played = 0;
  total = 0;
  private packets: CMD_Record_Buffer[] = [];
  private waited = 0;

  /** `hasScene` tells whether a scene can show the hand; its packets wait for that. */
  constructor(
    private readonly take: (main: number, sub: number, view: DataView, size: number) => void,
    private readonly hasScene: () => boolean,
  ) {}

  /** Starts a round. Takes the packets out of the list, while a download may still add others at its end. */
  play(packets: CMD_Record_Buffer[], total = packets.length) {
    this.packets = packets;
    this.total = total;
    this.played = this.waited = 0;
    this.speed = USUAL_SPEED;
    this.isRunning = true;
  }

  stop() {
    this.isRunning = false;
    this.packets = [];
  }

  playOrPause() {
    this.isRunning = !this.isRunning;
  }

  faster() {
    this.speed = Math.max(FASTEST, Math.floor(this.speed / 2));
  }

  slower() {
    const slower = this.speed * 2;
    this.speed = slower < 32 ? slower : SLOWEST;
  }

  /** Called in each frame. */
  update() {
    if (!this.isRunning || ++this.waited < this.speed) return;
    this.waited = 0;
    this.step();
  }

  step() {
    const [next] = this.packets;
    if (!next) return;
    const { wMainCmdID: main, wSubCmdID: sub } = next.Head.CommandInfo;
    if (isForScene(main, sub) && !this.hasScene()) return;

    this.packets.shift();
    this.played++;
    const packet = new Uint8Array(HEAD_SIZE + next.cbBuffer.length);
    const size = Math.min(next.Head.CmdInfo.wDataSize, next.cbBuffer.length);
    if (size > 0) packet.set(next.cbBuffer, HEAD_SIZE);
    this.take(main, sub, new DataView(packet.buffer), size);
  }
}

/** Whether a packet belongs to the hand or to the state of the table, which need a scene. */
const isForScene = (main: number, sub: number) =>
  main === MDM_GF_GAME || (main === MDM_GF_FRAME && (sub === SUB_GF_OPTION || sub === SUB_GF_SCENE));
