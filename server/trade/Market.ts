import { dateOf } from '../calendar';
import { Refusal } from '../gate/Refusal';
import type { Holdings, User } from '../users/User';
import type { Users } from '../users/Users';

/** The goods, by their number in the client. */
const kinds: Readonly<Record<number, 'tickets' | 'gifts'>> = { 1: 'tickets', 2: 'gifts' };
const DEAREST = 1_000_000_000;

export interface Offer {
  id: number;
  seller: User;
  kind: number;
  count: number;
  /** For the whole offer, in gold. */
  price: number;
}

export interface Trade extends Offer {
  buyer: User;
  date: string;
}

const isAmount = (value: unknown, most: number): value is number =>
  Number.isInteger(value) && Number(value) > 0 && Number(value) <= most;

/** The market where users sell to each other. The goods of an offer are taken from the seller at once. */
export class Market {
  private nextId = 10_001;
  private offers: Offer[] = [];
  private readonly trades: Trade[] = [];

  constructor(
    private readonly users: Users,
    private readonly now: () => number,
  ) {
    // Enough offers for more than one page.
    users.neighbours.forEach((seller, n) => {
      for (let i = 0; i < 6; i++) {
        this.add({ seller, kind: 1 + (i % 2), count: i + 1 + n, price: 8000 * (i + 1) * (n + 1) });
      }
    });
  }

  /** All open offers, the newest first. */
  get open(): readonly Offer[] {
    return this.offers;
  }

  tradesOf(user: User): readonly Trade[] {
    return this.trades.filter(({ seller, buyer }) => user === seller || user === buyer).reverse();
  }

  sell(seller: User, kind: number, count: unknown, price: unknown) {
    const thing = kinds[kind];
    if (!thing) throw new Refusal('不能出售该道具');
    if (!isAmount(count, seller[thing])) throw new Refusal('出售的数量不正确');
    if (!isAmount(price, DEAREST)) throw new Refusal('出售的总价不正确');
    this.users.book(seller, change(thing, -count));
    this.add({ seller, kind, count, price });
  }

  /** Sells an offer to its first buyer. */
  buy(buyer: User, id: number) {
    const offer = this.offers.find((one) => one.id === id);
    if (!offer) throw new Refusal('该商品已售出');
    const { seller, kind, count, price } = offer;
    if (seller === buyer) throw new Refusal('不能购买自己的商品');
    const bought = change(kinds[kind], count);
    if (!this.users.book(buyer, { ...bought, gold: -price })) throw new Refusal('您的金币不足');
    this.offers = this.offers.filter((one) => one !== offer);
    this.users.book(seller, { gold: price });
    this.trades.push({ ...offer, buyer, date: dateOf(this.now()) });
  }

  private add(offer: Omit<Offer, 'id'>) {
    this.offers = [{ id: this.nextId++, ...offer }, ...this.offers];
  }
}

const change = (thing: keyof Holdings, amount: number): Partial<Holdings> => ({ [thing]: amount });
