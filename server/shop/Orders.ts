import type { Holdings, User } from '../users/User';
import type { Users } from '../users/Users';

interface Pack {
  /** Shown to the user, like "33万金币". */
  name: string;
  brings: Partial<Holdings>;
}

export interface Order extends Pack {
  id: string;
  user: User;
  /** In yuan. */
  price: number;
  isPaid: boolean;
}

/** Amounts by price, with the bonus. */
const gold: Record<number, number> = {
  1: 10_000,
  6: 60_000,
  12: 130_000,
  30: 330_000,
  60: 680_000,
  98: 1_130_000,
};
/** The messenger takes a share of what its mini game sells. */
const goldInMiniGame: Record<number, number> = {
  1: 6000,
  6: 36_000,
  12: 72_000,
  30: 190_000,
  60: 390_000,
  98: 648_000,
};
const diamonds: Record<number, number> = { 6: 12, 18: 38, 50: 110 };

/** The goods for that price; undefined if there are none. */
export function packOf(type: string, price: number, isMiniGame: boolean): Pack | undefined {
  const sold = { gold: isMiniGame ? goldInMiniGame : gold, diamond: diamonds }[type]?.[price];
  if (!sold) return undefined;
  return type === 'gold'
    ? { name: `${sold / 10_000}万金币`, brings: { gold: sold } }
    : { name: `${sold}颗钻石`, brings: { diamonds: sold } };
}

/** The orders of all users. Each is delivered once, even if it is paid again. */
export class Orders {
  /** Called when a user has got what they bought. */
  onDelivery = (_user: User) => {};
  private readonly byId = new Map<string, Order>();

  constructor(
    private readonly users: Users,
    private readonly now: () => number,
  ) {}

  add(user: User, price: number, pack: Pack): Order {
    const id = `${Math.floor(this.now())}${String(this.byId.size + 1).padStart(6, '0')}`;
    const order = { ...pack, id, user, price, isPaid: false };
    this.byId.set(id, order);
    return order;
  }

  find(id: string) {
    return this.byId.get(id);
  }

  pay(order: Order) {
    if (order.isPaid) return;
    order.isPaid = true;
    this.users.book(order.user, order.brings);
    this.onDelivery(order.user);
  }
}
