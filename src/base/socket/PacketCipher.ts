import { SOCKET_VER } from '../GlobalDef';
import { KEY_SEED, PACKET_KEY, SEED_ADDEND, SEED_MULTIPLIER, SEND_BYTE_MAP, START_KEY } from './cipherKeys';

/** The first bytes of a packet, which are not enciphered: size, check byte and version. */
const PLAIN_BYTES = 4;
const KEY_AT = 8;

const RECEIVE_BYTE_MAP = new Uint8Array(256);
SEND_BYTE_MAP.forEach((mapped, byte) => {
  RECEIVE_BYTE_MAP[mapped] = byte;
});

/** Number of zero bytes that fill a packet's last word. They change the keys, but are not sent. */
const padding = (size: number) => -size & 3;

/**
 * The cipher of a connection. Both directions start with one key, which the first packet sent contains. Each
 * further key is calculated from the words that were sent or received.
 */
export class PacketCipher {
  readonly m_SendByteMap = SEND_BYTE_MAP;
  readonly m_RecvByteMap = RECEIVE_BYTE_MAP;
  readonly m_dwPacketKey = PACKET_KEY;
  m_dwSendPacketCount = 0;
  m_cbSendRound = 0;
  m_cbRecvRound = 0;
  m_dwSendXorKey = START_KEY;
  m_dwRecvXorKey = START_KEY;

  protected resetKeys() {
    this.m_dwSendPacketCount = 0;
    this.m_cbSendRound = 0;
    this.m_cbRecvRound = 0;
    this.m_dwSendXorKey = START_KEY;
    this.m_dwRecvXorKey = START_KEY;
  }

  SeedRandMap(seed: number) {
    return (Math.imul(seed, SEED_MULTIPLIER) + SEED_ADDEND) >>> 16;
  }

  MapSendByte(byte: number) {
    const mapped = this.m_SendByteMap[(byte + this.m_cbSendRound) & 255];
    this.m_cbSendRound = (this.m_cbSendRound + 3) & 255;
    return mapped;
  }

  MapRecvByte(byte: number) {
    const plain = (this.m_RecvByteMap[byte] - this.m_cbRecvRound) & 255;
    this.m_cbRecvRound = (this.m_cbRecvRound + 3) & 255;
    return plain;
  }

  /**
   * Enciphers a packet in place and returns its new size. The buffer must have room for a key and the
   * padding.
   */
  EncryptBuffer(packet: DataView, size: number) {
    // The rest of a record that is cut short may lie behind the packet's end.
    for (let pad = size; pad < size + padding(size); pad++) packet.setUint8(pad, 0);
    let sum = 0;
    for (let at = PLAIN_BYTES; at < size; at++) {
      const plain = packet.getUint8(at);
      sum += plain;
      packet.setUint8(at, this.MapSendByte(plain));
    }
    const isFirst = this.m_dwSendPacketCount++ === 0;
    if (isFirst) this.m_dwSendXorKey = this.m_dwRecvXorKey = this.initialKey();
    const initialKey = this.m_dwSendXorKey;
    for (let at = PLAIN_BYTES; at < size; at += 4) {
      const word = packet.getUint32(at, true) ^ this.m_dwSendXorKey;
      packet.setUint32(at, word, true);
      this.m_dwSendXorKey = this.nextKey(word);
    }
    if (isFirst) size = insertKey(packet, size, initialKey);
    packet.setUint16(0, size, true);
    packet.setUint8(2, -sum);
    packet.setUint8(3, SOCKET_VER);
    return size;
  }

  /**
   * Deciphers a packet in place, with up to three bytes of room behind it. Returns false if its sum is wrong.
   */
  CrevasseBuffer(packet: DataView, size: number) {
    const end = size + padding(size);
    for (let at = PLAIN_BYTES; at < end; at += 4) {
      const key = this.m_dwRecvXorKey;
      // Restores the sender's enciphered padding, which was not sent.
      for (let pad = size; at + 4 === end && pad < end; pad++) packet.setUint8(pad, key >>> ((pad & 3) * 8));
      const word = packet.getUint32(at, true);
      packet.setUint32(at, word ^ key, true);
      this.m_dwRecvXorKey = this.nextKey(word);
    }
    let sum = packet.getUint8(2);
    for (let at = PLAIN_BYTES; at < size; at++) {
      const plain = this.MapRecvByte(packet.getUint8(at));
      packet.setUint8(at, plain);
      sum += plain;
    }
    return (sum & 255) === 0;
  }

  private initialKey() {
    const low = this.SeedRandMap(KEY_SEED);
    const high = this.SeedRandMap(low >>> 16);
    return ((high << 16) | low) ^ this.m_dwPacketKey;
  }

  private nextKey(word: number) {
    const high = this.SeedRandMap(word >>> 16);
    return ((high << 16) | this.SeedRandMap(word & 0xffff)) ^ this.m_dwPacketKey;
  }
}

/** Inserts the key between command and body, in plain, because the server needs it to read the body. */
function insertKey(packet: DataView, size: number, key: number) {
  const bytes = new Uint8Array(packet.buffer, packet.byteOffset, packet.byteLength);
  bytes.copyWithin(KEY_AT + 4, KEY_AT, size);
  packet.setUint32(KEY_AT, key, true);
  return size + 4;
}
