import { HEAD_SIZE } from '../GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_OPTION, SUB_GF_SCENE } from '../GlobalFrame';
import { g_the_class_record } from '../replay/class_record';

/** Calls of `update` between two packets. */
export const FASTEST = 2;
export const SLOWEST = 40;
const USUAL_SPEED = 10;

/**
 * Plays a round again: takes its packets out of the download, which may still add others, and hands them to the room
 * session at regular intervals, as if they had just arrived.
 */
export class Playback {
  isRunning = false;
  speed = USUAL_SPEED;
  /** Packets played so far, and packets in the round. */
  played = 0;
  total = 0;
  private waited = 0;

  /** `hasScene` tells whether a scene can show the hand; its packets wait for that. */
  constructor(
    private readonly take: (main: number, sub: number, view: DataView, size: number) => void,
    private readonly hasScene: () => boolean,
  ) {}

  /** Starts the round of the present download. */
  play() {
    this.total = g_the_class_record._records_all_buff_length;
    this.played = this.waited = 0;
    this.speed = USUAL_SPEED;
    this.isRunning = true;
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
    const packets = g_the_class_record._records_all_buff;
    const [next] = packets;
    if (!next) return;
    const { wMainCmdID: main, wSubCmdID: sub } = next.Head.CommandInfo;
    if (isForScene(main, sub) && !this.hasScene()) return;

    packets.shift();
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
