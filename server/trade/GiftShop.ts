import { dateOf } from '../calendar';
import { Refusal } from '../gate/Refusal';
import type { User } from '../users/User';
import type { Users } from '../users/Users';

interface Product {
  /** In gift vouchers. */
  price: number;
  left: number;
  /** Diamonds are given at once; other goods are sent to the user's address. */
  diamonds?: number;
}

export interface Address {
  sf: string;
  cs: string;
  dz: string;
  xm: string;
  qq: string;
  sj: string;
}

interface Exchange {
  dhid: number;
  price: number;
  dhdate: string;
  sj: string;
  /** 0 until the goods have been sent. */
  status2: number;
}

const nowhere: Address = { sf: '', cs: '', dz: '', xm: '', qq: '', sj: '' };

/** The gift shop, where vouchers buy goods. */
export class GiftShop {
  readonly products = new Map<number, Product>([
    [1, { price: 200, left: 0 }],
    [2, { price: 500, left: 36 }],
    [3, { price: 1600, left: 9 }],
    [4, { price: 880, left: 12 }],
    [5, { price: 960, left: 7 }],
    [6, { price: 18_800, left: 3 }],
    [7, { price: 32_000, left: 2 }],
    [8, { price: 68_000, left: 1 }],
    [100, { price: 60, left: 128, diamonds: 10 }],
  ]);
  private readonly addresses = new Map<User, Address>();
  private readonly exchanges = new Map<User, Exchange[]>();

  constructor(
    private readonly users: Users,
    private readonly now: () => number,
  ) {}

  addressOf(user: User) {
    return this.addresses.get(user) ?? nowhere;
  }

  /** Changes the user's address. `to` comes from the client and may hold any values. */
  move(user: User, to: Record<string, unknown>) {
    const fields = Object.keys(nowhere).map((field) => [field, String(to[field] ?? '')]);
    const address: Address = Object.fromEntries(fields);
    const isWhole = Object.values(address).every((text) => text !== '') && /^\d{11}$/.test(address.sj);
    if (!isWhole) throw new Refusal('兑换信息不完整');
    this.addresses.set(user, address);
  }

  /** The user's exchanges, the newest first. */
  exchangesOf(user: User): readonly Exchange[] {
    return this.exchanges.get(user) ?? [];
  }

  exchange(user: User, id: number) {
    const product = this.products.get(id);
    if (!product) throw new Refusal('商品不存在');
    const { price, diamonds = 0 } = product;
    const { sj } = this.addressOf(user);
    if (product.left <= 0) throw new Refusal('该商品已兑完');
    if (!diamonds && !sj) throw new Refusal('请先完善兑换资料');
    if (!this.users.book(user, { gifts: -price, diamonds })) throw new Refusal('您的礼券不足');
    product.left--;
    const done = { dhid: id, price, dhdate: dateOf(this.now()), sj, status2: Number(diamonds > 0) };
    this.exchanges.set(user, [done, ...this.exchangesOf(user)]);
  }
}
