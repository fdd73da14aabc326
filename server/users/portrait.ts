import { crc32, deflateSync } from 'node:zlib';

const SIZE = 96;
const GROUNDS = [0x7fb5a6, 0xe0a458, 0xc8553d, 0x588b8b, 0x8e7cc3, 0x5b8e7d, 0xd4a373, 0x6d9dc5];
const SKIN = 0xffe0c2;
const CLOTHES = 0xffffff;

/** A painted picture for a user: a head before a coloured ground. */
export function portrait(userId: number): Buffer {
  const rows = Array.from({ length: SIZE }, (_, y) => {
    const colours = Array.from({ length: SIZE }, (_, x) => colourAt(x, y, userId));
    return [0, ...colours.flatMap((colour) => [colour >> 16, (colour >> 8) & 255, colour & 255])];
  });
  const header = Buffer.from([0, 0, 0, SIZE, 0, 0, 0, SIZE, 8, 2, 0, 0, 0]);
  const signature = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1');
  const pixels = deflateSync(Buffer.from(rows.flat()));
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', pixels),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function colourAt(x: number, y: number, userId: number) {
  const isNear = (centreY: number, radius: number) => Math.hypot(x - SIZE / 2, y - centreY) < radius;
  if (isNear(38, 20)) return SKIN;
  if (isNear(100, 36)) return CLOTHES;
  return GROUNDS[userId % GROUNDS.length];
}

function chunk(type: string, data: Buffer) {
  const content = Buffer.concat([Buffer.from(type), data]);
  const numbers = Buffer.alloc(8);
  numbers.writeUInt32BE(data.length, 0);
  numbers.writeUInt32BE(crc32(content), 4);
  return Buffer.concat([numbers.subarray(0, 4), content, numbers.subarray(4)]);
}
