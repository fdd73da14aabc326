import type { Timers } from './clock';
import type { ServerOptions } from './options';
import type { Member } from './rooms/Member';
import type { Room } from './rooms/Room';
import type { Rounds } from './rounds/Rounds';
import type { Orders } from './shop/Orders';
import type { GiftShop } from './trade/GiftShop';
import type { Market } from './trade/Market';
import type { Passes } from './users/Passes';
import type { Pictures } from './users/Pictures';
import type { Users } from './users/Users';
import type { Clips } from './voice/Clips';

/** The state of the whole server, from its start to its end. */
export interface World {
  readonly options: ServerOptions;
  /** Its timers end with the server. */
  readonly clock: Timers;
  readonly random: () => number;
  readonly users: Users;
  readonly passes: Passes;
  readonly pictures: Pictures;
  readonly clips: Clips;
  readonly rounds: Rounds;
  readonly orders: Orders;
  readonly giftShop: GiftShop;
  readonly market: Market;
  readonly rooms: Room[];
  /** The users in rooms, by user id. */
  readonly members: Map<number, Member>;
}
