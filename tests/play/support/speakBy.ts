import type { Clock } from '../../../server/clock';
import type { Line } from '../../../server/wire/Line';
import type { Message } from '../../../server/wire/packet';
import type { MemoryNetwork, MemorySocket } from './MemoryNetwork';

/** A way in which another server could speak: it changes what a player is sent in one moment. */
export interface Habit {
  /** Changes the messages and their order. */
  tell?(messages: Message[]): Message[];
  /** Changes the pieces in which the packets travel. */
  send?(packets: Uint8Array[]): Uint8Array[];
}

/** Lets the server speak to one player by a habit. */
export function speakBy({ tell = same, send = same }: Habit, line: Line, socket: MemorySocket, world: World) {
  const say = line.send.bind(line);
  const post = socket.send.bind(socket);
  const hangUp = line.close.bind(line);
  const moment: Message[] = [];
  const packets: Uint8Array[] = [];
  let since = 0;
  const flush = () => {
    for (const message of tell(moment.splice(0))) say(message);
    for (const piece of send(packets.splice(0))) post(piece);
  };
  socket.send = (packet) => packets.push(packet.slice());
  line.send = (message) => {
    if (!line.isOpen) return;
    const now = world.clock.now();
    if (now !== since) flush();
    since = now;
    if (moment.length === 0) world.network.soon(flush);
    moment.push(message);
  };
  line.close = () => {
    flush();
    hangUp();
  };
}

interface World {
  clock: Clock;
  network: MemoryNetwork;
}

const same = <T>(list: T[]) => list;
