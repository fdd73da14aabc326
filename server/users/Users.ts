import { UR_REALNAME, USER_RIGHT_FACE_URL, USER_RIGHT_ROBOT } from '../../src/base/facts/lobbyEnums';
import { set } from '../../src/base/record';
import { md5 } from '../../src/base/tools/md5';
import { dayOf } from '../calendar';
import type { Holdings, User } from './User';

/** Seconds that one new account takes up on average, at the most. */
const SECONDS_PER_NEWCOMER = 10;
const FIRST_BOT = 900_001;
const FIRST_NEIGHBOUR = 1101;
const FIRST_OF_TOWN = 1201;
/** Number of bots that fill the rankings. Each owns less than the one before. */
const TOWNSPEOPLE = 24;

/** All users and bots that the server knows. */
export class Users {
  /** Called whenever a user's holdings change. */
  onChange = (_user: User) => {};
  private readonly byId = new Map<number, User>();
  private readonly byAccount = new Map<string, User>();
  private readonly seen = new Set<string>();
  /** Goes on from the clock: clients keep talks by id, so no account may get an id from before a restart. */
  private nextId = Math.floor(this.now() / SECONDS_PER_NEWCOMER);
  private nextBot = FIRST_BOT;
  /** Bots that are always there. */
  readonly neighbours: readonly User[];
  /** Bots that are removed when they leave their table. */
  private readonly passing = new Set<number>();

  /** The test accounts always have the same ids, so that clients find them again after a restart. */
  constructor(
    testPassword: string,
    private readonly now: () => number,
  ) {
    for (const n of [1, 2, 3, 4, 5]) {
      const rights = UR_REALNAME | (n > 2 ? USER_RIGHT_FACE_URL : 0);
      this.add(1000 + n, {
        account: `test0${n}`,
        digest: md5(testPassword),
        nickname: ['云卷云舒', '山间明月', '听雨楼', '一叶轻舟', '松间照月'][n - 1],
        gender: n % 2,
        face: n,
        rights,
        gifts: 1000,
        tickets: 5,
      });
    }
    this.neighbours = NEIGHBOURS.map((neighbour, i) => this.addBot(FIRST_NEIGHBOUR + i, neighbour));
    for (let i = 0; i < TOWNSPEOPLE; i++) this.addBot(FIRST_OF_TOWN + i, townsman(i));
  }

  find(id: number) {
    return this.byId.get(id);
  }

  /** Finds a user by the account's name, or by the phone that is bound to it. */
  findAccount(name: string) {
    return this.byAccount.get(name) ?? this.everybody.find(({ phone }) => name !== '' && phone === name);
  }

  get everybody() {
    return [...this.byId.values()];
  }

  /** Adds another name by which the account can log on. */
  addName(name: string, user: User) {
    this.byAccount.set(name, user);
  }

  /** The user, if the digest is right. */
  identify(id: number, digest: string, address: string) {
    const user = this.byId.get(id);
    if (!user?.digest || user.digest !== digest) return undefined;
    this.remember(user, address);
    return user;
  }

  remember(user: User, address: string) {
    this.seen.add(`${user.id} ${address}`);
  }

  /**
   * Whether the user has shown the right digest from this address before. For requests that have no field for
   * it.
   */
  wasIdentified(id: number, address: string) {
    return this.seen.has(`${id} ${address}`);
  }

  register(given: Partial<User> & Pick<User, 'account' | 'digest'>) {
    const id = this.nextId++;
    return this.add(id, { nickname: `玩家${String(id).slice(-4)}`, rights: UR_REALNAME, ...given });
  }

  hireBot() {
    const id = this.nextBot++;
    this.passing.add(id);
    return this.addBot(id, { nickname: BOT_NAMES[id % BOT_NAMES.length] });
  }

  dismissBot({ id }: User) {
    if (this.passing.delete(id)) this.byId.delete(id);
  }

  /** Keeps a bot that would be removed after its table, because a user wants to find it again. */
  keep(id: number) {
    this.passing.delete(id);
  }

  /** Books all changes; or none, if the user can't pay one of them. Returns whether it did. */
  book(user: User, changes: Partial<Holdings>) {
    const entries = Object.entries(changes) as [keyof Holdings, number][];
    if (entries.some(([name, change]) => !(user[name] + change >= 0))) return false;
    for (const [name, change] of entries) user[name] += change;
    // Each shot of a player books the gold of the whole table, most of it by 0.
    if (entries.some(([, change]) => change !== 0)) this.onChange(user);
    return true;
  }

  /** Books what the user wins or loses in a game. */
  bookWinnings(user: User, gold: number) {
    this.weekOf(user).won += gold;
    this.book(user, { gold });
  }

  /** The user's present week, which begins anew each Monday. */
  weekOf({ week, weeklyGift }: User) {
    // 1970 began on a Thursday.
    const number = Math.floor((dayOf(this.now()) + 3) / 7);
    return week.number === number ? week : set(week, { number, won: weeklyGift, hasAward: false });
  }

  private addBot(id: number, given: Partial<User>) {
    const bot = { account: `bot${id}`, digest: '', gender: id % 2, pay: 0 };
    return this.add(id, { ...bot, rights: USER_RIGHT_ROBOT | UR_REALNAME, ...given });
  }

  private add(id: number, given: Partial<User> & Pick<User, 'account' | 'digest'>) {
    const daily = { signedOn: 0, signedInARow: 0, sharedOn: 0, relievedOn: 0, reliefs: 0, triedGames: [] };
    const referral = {
      introducer: 0,
      brought: [],
      settled: [],
      waiting: { gold: 0, diamonds: 0 },
      taken: { gold: 0, diamonds: 0 },
    };
    const week = { number: 0, won: 0, hasAward: false };
    const user: User = { ...NEWCOMER, face: (id % 10) + 1, daily, referral, week, ...given, id };
    this.byId.set(id, user);
    // Bots can't log on.
    if (user.digest !== '') this.byAccount.set(user.account, user);
    return user;
  }
}

const NEWCOMER = {
  nickname: '',
  gender: 0,
  rights: 0,
  experience: 200,
  pay: 1,
  phone: '',
  gold: 50_000,
  bankGold: 200_000,
  diamonds: 30,
  gifts: 0,
  tickets: 0,
  wins: 0,
  losses: 0,
  draws: 0,
  weeklyGift: 0,
};

const BOT_NAMES = [
  '小桥流水',
  '清风徐来',
  '南山采菊',
  '半夏微凉',
  '茶香满屋',
  '烟雨江南',
  '竹影清风',
  '秋水长天',
];

const NEIGHBOURS: readonly Partial<User>[] = [
  { nickname: '南山客', city: '成都', gold: 98_000, signature: '打牌是为了交朋友' },
  { nickname: '晚风', city: '昆明', gold: 415_000, signature: '慢慢来，牌会好的' },
];

const PLACES = ['山里', '江南', '竹林', '渡口', '城东', '桥头'];
const PEOPLE = ['人家', '茶客', '老友', '书生'];

const townsman = (i: number): Partial<User> => ({
  // Each pair of words occurs once.
  nickname: PLACES[i % PLACES.length] + PEOPLE[(i + Math.floor(i / 12)) % PEOPLE.length],
  gold: Math.round(123_456_789 * 0.62 ** i),
  weeklyGift: Math.round(2_567_890 * 0.35 ** i),
});
