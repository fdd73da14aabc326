import { PACKET_KEY, SEED_ADDEND, SEED_MULTIPLIER, SEND_BYTE_MAP } from '../../src/base/socket/cipherKeys';

/** Size, check byte and version are not enciphered. */
const PLAIN_BYTES = 4;

const RECEIVED = new Uint8Array(256);
SEND_BYTE_MAP.forEach((mapped, byte) => {
  RECEIVED[mapped] = byte;
});

/**
 * The server's side of the packet cipher. It shares only the constants with the client's, so that a mistake
 * on either side shows. Bytes missing from a packet's last word count as zeros, which are not sent.
 */
export class Cipher {
  private readonly incoming: Direction;
  private readonly outgoing: Direction;

  constructor(initialKey: number) {
    this.incoming = new Direction(initialKey);
    this.outgoing = new Direction(initialKey);
  }

  /** Deciphers a packet in place. False if the check byte is wrong. */
  open(packet: Uint8Array) {
    let sum = packet[2];
    this.incoming.pass(packet, (byte, keyByte, shift) => {
      const plain = (RECEIVED[byte ^ keyByte] - shift) & 255;
      sum += plain;
      return { travels: byte, here: plain };
    });
    return sum % 256 === 0;
  }

  /** Enciphers a packet in place and sets the check byte. */
  seal(packet: Uint8Array) {
    let sum = 0;
    this.outgoing.pass(packet, (plain, keyByte, shift) => {
      sum += plain;
      const travels = SEND_BYTE_MAP[(plain + shift) & 255] ^ keyByte;
      return { travels, here: travels };
    });
    packet[2] = -sum;
  }
}

/**
 * Converts one byte. `travels` is the byte on the line, from which the next key is made; `here` is the byte
 * that stays in the packet.
 */
type Turn = (byte: number, keyByte: number, shift: number) => { travels: number; here: number };

/**
 * One direction of a line. Its key follows from the words sent before, and its shift grows with each byte.
 */
class Direction {
  private shift = 0;

  constructor(private key: number) {}

  pass(packet: Uint8Array, turn: Turn) {
    for (let word = PLAIN_BYTES; word < packet.length; word += 4) {
      const travelled = [0, 1, 2, 3].map((i) => {
        const keyByte = (this.key >>> (8 * i)) & 255;
        const at = word + i;
        if (at >= packet.length) return keyByte;
        const { travels, here } = turn(packet[at], keyByte, this.shift);
        this.shift = (this.shift + 3) & 255;
        packet[at] = here;
        return travels;
      });
      const [a, b, c, d] = travelled;
      this.key = (seeded(a + b * 256) + seeded(c + d * 256) * 65536) ^ PACKET_KEY;
    }
  }
}

const seeded = (half: number) => Math.floor((half * SEED_MULTIPLIER + SEED_ADDEND) / 65536) % 65536;
