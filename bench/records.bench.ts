import { CMD_GR_Message, CMD_GR_RespRecord } from '../src/base/CMD_Game';
import { HEAD_SIZE, tagUserInfoHead } from '../src/base/GlobalDef';
import { readBuffer, sizeof, writeBuffer } from '../src/base/lobby_define';
import type { WireRecord } from '../src/base/record';
import { medianMs } from './measure';
import * as byHand from './recordsByHand';

/** How many times slower the codec may be than code written by hand. */
const ALLOWED = 3;
const PACKETS = 2000;

/** No byte is 0, so that texts fill their fields. */
const packet = () => new DataView(Uint8Array.from({ length: 2056 }, (_, at) => 1 + (at % 100)).buffer);

const repeat = (run: () => void) => () => {
  for (let i = 0; i < PACKETS; i++) run();
};

/** Compares both sides in turn, so that a busy machine slows both; the median of the rounds counts. */
function compare(label: string, run: () => void, reference: () => void) {
  const rounds = Array.from({ length: 15 }, () => {
    const [ms, byHand] = [medianMs(repeat(run), 5), medianMs(repeat(reference), 5)];
    return { ms, limit: ALLOWED * byHand, ratio: ms / byHand };
  });
  const { ms, limit } = rounds.sort((a, b) => a.ratio - b.ratio)[rounds.length >> 1];
  return { label, ms, limit };
}

function bothWays(label: string, record: WireRecord, hand: byHand.Hand) {
  const view = packet();
  const decode = () => readBuffer(record, HEAD_SIZE, view, HEAD_SIZE + sizeof(record));
  const encode = () => writeBuffer(record, HEAD_SIZE, view);
  return [
    compare(`${label}, decoded`, decode, () => hand.read(view, HEAD_SIZE)),
    compare(`${label}, encoded`, encode, () => hand.write(view, HEAD_SIZE)),
  ];
}

export default {
  name: `Room records, ${PACKETS} packets: at most ${ALLOWED} times the same by hand`,
  run: () => [
    ...bothWays('user who comes in', new tagUserInfoHead(), new byHand.UserInfoHead()),
    ...bothWays('recorded packet', new CMD_GR_RespRecord(), new byHand.RespRecord()),
    ...bothWays('room message', new CMD_GR_Message(), new byHand.Message()),
  ],
};
