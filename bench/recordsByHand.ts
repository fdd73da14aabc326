/** Reads and writes a record field by field, in code written by hand. The codec is compared with it. */
export interface Hand {
  /**
   * Fills the fields of this object from the record that starts at byte `at`; offsets in the
   * implementations count from there.
   */
  read(view: DataView, at: number): void;
  /**
   * Writes the fields as the last `read` left them. The benchmark decodes with the same object
   * before it encodes, so they hold the values of its packet by then.
   */
  write(view: DataView, at: number): void;
}

/**
 * Filling matters: `Array(30)` alone has only empty slots, not numbers.
 */
const zeros = (length: number) => Array<number>(length).fill(0);

/**
 * The score block inside a user record. Its fields end at byte 123, but UserInfoHead sets 128
 * bytes aside for it, a multiple of the eight bytes of its longest number.
 */
class UserScore implements Hand {
  gold = 0;
  goldHalves = '';
  longs = { score: 0, won: 0, lost: 0, drawn: 0, fled: 0, experience: 0 };
  memberTime = 0;
  /**
   * Allocated once and overwritten in place by each `read`, so decoding many packets makes no new
   * arrays.
   */
  items = zeros(30);
  memberEnd = 0;
  rest = { fewer: 0, logon: 0, beauty: 0, jiesun: 0, rose: 0 };

  /**
   * Every number longer than a byte is little-endian, hence the `true` in each call; without it
   * DataView would read big-endian.
   */
  read(view: DataView, at: number) {
    const low = view.getInt32(at, true);
    const high = view.getInt32(at + 4, true);
    // `low >>> 0` takes the low half as unsigned before the halves are joined. With high 1 and low
    // -1 the sum is 4294967296 + 4294967295 = 8589934591; a signed low half would give 4294967295.
    this.gold = high === 0 ? low : high * 2 ** 32 + (low >>> 0);
    // Keeps both halves exactly, as in "1,-1", since a number above 2 ** 53 can lose its last
    // digits.
    this.goldHalves = `${high},${low}`;
    this.longs.score = view.getInt32(at + 8, true);
    this.longs.won = view.getInt32(at + 12, true);
    this.longs.lost = view.getInt32(at + 16, true);
    this.longs.drawn = view.getInt32(at + 20, true);
    this.longs.fled = view.getInt32(at + 24, true);
    this.longs.experience = view.getInt32(at + 28, true);
    this.memberTime = view.getUint16(at + 32, true);
    // Thirty numbers of two bytes fill bytes 34 to 93. Bytes 94 and 95 are passed over, so that
    // the 8-byte number after them starts at 96, a multiple of eight.
    for (let i = 0; i < 30; i++) this.items[i] = view.getInt16(at + 34 + i * 2, true);
    this.memberEnd = view.getFloat64(at + 96, true);
    this.rest.fewer = view.getInt32(at + 104, true);
    this.rest.logon = view.getUint32(at + 108, true);
    this.rest.beauty = view.getInt32(at + 112, true);
    this.rest.jiesun = view.getInt32(at + 116, true);
    this.rest.rose = view.getInt32(at + 120, true);
  }

  write(view: DataView, at: number) {
    view.setInt32(at, this.gold, true);
    view.setInt32(at + 4, 0, true);
    view.setInt32(at + 8, this.longs.score, true);
    view.setInt32(at + 12, this.longs.won, true);
    view.setInt32(at + 16, this.longs.lost, true);
    view.setInt32(at + 20, this.longs.drawn, true);
    view.setInt32(at + 24, this.longs.fled, true);
    view.setInt32(at + 28, this.longs.experience, true);
    view.setUint16(at + 32, this.memberTime, true);
    // The offsets repeat those in `read`; a field that moves has to move in both.
    for (let i = 0; i < 30; i++) view.setInt16(at + 34 + i * 2, this.items[i], true);
    view.setFloat64(at + 96, this.memberEnd, true);
    view.setInt32(at + 104, this.rest.fewer, true);
    view.setUint32(at + 108, this.rest.logon, true);
    view.setInt32(at + 112, this.rest.beauty, true);
    view.setInt32(at + 116, this.rest.jiesun, true);
    view.setInt32(at + 120, this.rest.rose, true);
  }
}

/**
 * A user record with a score block nested in it. The block reads and writes itself through the
 * same view, at a shifted start.
 */
export class UserInfoHead implements Hand {
  face = 0;
  gender = 0;
  member = 0;
  user = 0;
  group = 0;
  right = 0;
  masterRight = 0;
  table = 0;
  chair = 0;
  delay = 0;
  status = 0;
  score = new UserScore();
  gameTime = 0;
  memberEnd = 0;
  items = zeros(30);
  camera = 0;
  faceEnable = 0;
  beauty = 0;
  rose = 0;

  read(view: DataView, at: number) {
    this.face = view.getUint16(at, true);
    this.gender = view.getUint8(at + 2);
    this.member = view.getUint8(at + 3);
    this.user = view.getUint32(at + 4, true);
    this.group = view.getUint32(at + 8, true);
    this.right = view.getUint32(at + 12, true);
    this.masterRight = view.getUint32(at + 16, true);
    this.table = view.getUint16(at + 20, true);
    this.chair = view.getUint16(at + 22, true);
    this.delay = view.getUint16(at + 24, true);
    this.status = view.getUint8(at + 26);
    // Bytes 27 to 31 are skipped, so the block starts at a multiple of eight. If `at` is 10, it
    // starts at 42 and its items at 42 + 34 = 76.
    this.score.read(view, at + 32);
    this.gameTime = view.getUint32(at + 160, true);
    this.memberEnd = view.getFloat64(at + 168, true);
    for (let i = 0; i < 30; i++) this.items[i] = view.getInt16(at + 174 + i * 2, true);
    this.camera = view.getUint8(at + 234);
    this.faceEnable = view.getUint8(at + 235);
    this.beauty = view.getInt32(at + 236, true);
    this.rose = view.getInt32(at + 240, true);
  }

  write(view: DataView, at: number) {
    view.setUint16(at, this.face, true);
    view.setUint8(at + 2, this.gender);
    view.setUint8(at + 3, this.member);
    view.setUint32(at + 4, this.user, true);
    view.setUint32(at + 8, this.group, true);
    view.setUint32(at + 12, this.right, true);
    view.setUint32(at + 16, this.masterRight, true);
    view.setUint16(at + 20, this.table, true);
    view.setUint16(at + 22, this.chair, true);
    view.setUint16(at + 24, this.delay, true);
    view.setUint8(at + 26, this.status);
    // Must use the same start as in `read`, or the whole block would shift.
    this.score.write(view, at + 32);
    view.setUint32(at + 160, this.gameTime, true);
    view.setFloat64(at + 168, this.memberEnd, true);
    for (let i = 0; i < 30; i++) view.setInt16(at + 174 + i * 2, this.items[i], true);
    view.setUint8(at + 234, this.camera);
    view.setUint8(at + 235, this.faceEnable);
    view.setInt32(at + 236, this.beauty, true);
    view.setInt32(at + 240, this.rose, true);
  }
}

/**
 * Eight bytes of header and a body of fixed length, 1032 bytes together.
 */
export class RespRecord implements Hand {
  size = 0;
  check = 0;
  version = 0;
  main = 0;
  sub = 0;
  body = zeros(1024);

  read(view: DataView, at: number) {
    this.size = view.getUint16(at, true);
    this.check = view.getUint8(at + 2);
    this.version = view.getUint8(at + 3);
    this.main = view.getUint16(at + 4, true);
    this.sub = view.getUint16(at + 6, true);
    // Copies all 1024 bytes whatever `size` says, so the view must reach at least to `at + 1032`.
    for (let i = 0; i < 1024; i++) this.body[i] = view.getUint8(at + 8 + i);
  }

  write(view: DataView, at: number) {
    view.setUint16(at, this.size, true);
    view.setUint8(at + 2, this.check);
    view.setUint8(at + 3, this.version);
    view.setUint16(at + 4, this.main, true);
    view.setUint16(at + 6, this.sub, true);
    for (let i = 0; i < 1024; i++) view.setUint8(at + 8 + i, this.body[i]);
  }
}

/**
 * Two numbers and a text of at most 1024 bytes, with one byte for each character.
 */
export class Message implements Hand {
  type = 0;
  length = 0;
  content = '';

  read(view: DataView, at: number) {
    this.type = view.getUint16(at, true);
    this.length = view.getUint16(at + 2, true);
    // The object is used for many packets, and without this the new text would be added to the
    // last one.
    this.content = '';
    for (let i = 0; i < 1024; i++) {
      const byte = view.getUint8(at + 4 + i);
      // A zero byte ends the text early: 72, 105, 0 gives "Hi". `length` is stored but does not
      // limit the loop. The benchmark's packet has no zero byte, so there all 1024 characters are
      // read, the longest case.
      if (byte === 0) break;
      this.content += String.fromCharCode(byte);
    }
  }

  write(view: DataView, at: number) {
    view.setUint16(at, this.type, true);
    view.setUint16(at + 2, this.length, true);
    // Writes as many bytes as the text has characters, and none for an empty text. Codes made by
    // `read` are at most 255, so each fits into its byte.
    for (let i = 0; i < this.content.length; i++) view.setUint8(at + 4 + i, this.content.charCodeAt(i));
  }
}
