/*
 * Assembles the server's state and the doors through which connections reach it. createWorld
 * builds the services around one shared clock, then the rooms, and openWorld adds the gate and one
 * door for each room. The caller looks up a door by the request's path and hands it the new line.
 */
import { bankLine } from './bankLine';
import { guarded, Timers } from './clock';
import { Gate } from './gate/Gate';
import { logonLine } from './logon/logonLine';
import { defaults, type ServerOptions } from './options';
import { roomsOf } from './rooms/catalogue';
import { Room } from './rooms/Room';
import { roomLine } from './rooms/roomLine';
import { Rounds } from './rounds/Rounds';
import { recordLine } from './rounds/recordLine';
import { Orders } from './shop/Orders';
import { GiftShop } from './trade/GiftShop';
import { Market } from './trade/Market';
import { Passes } from './users/Passes';
import { Pictures } from './users/Pictures';
import { Users } from './users/Users';
import { Clips } from './voice/Clips';
import type { World } from './World';
import type { Line } from './wire/Line';

/** The server without a network: its state, and by path the function that handles a new connection. */
export function openWorld(options: Partial<ServerOptions>) {
  const world = createWorld({ ...defaults, ...options });
  const gate = new Gate(world);
  const doors: Record<string, (line: Line) => void> = {
    login: (line) => logonLine(world, line),
    aux: (line) => bankLine(world, line),
    gate: (line) => gate.open(line),
    9009: (line) => recordLine(world, line),
  };
  // Ports become string keys, as paths are: port 9010 would answer at /9010. A room on port 9009
  // would replace the record door above.
  for (const room of world.rooms) doors[room.info.port] = (line) => roomLine(room, line);
  return { world, gate, doors };
}

function createWorld(options: ServerOptions) {
  const clock = new Timers(guarded(options.clock, options.onFault));
  const users = new Users(options.testPassword, () => clock.now());
  // Rooms need the finished world in their constructor, so the list starts empty and is filled in
  // place afterwards.
  const world: World = {
    options,
    clock,
    random: options.random,
    users,
    passes: new Passes(clock),
    pictures: new Pictures(Math.floor(clock.now())),
    clips: new Clips(),
    rounds: new Rounds(),
    orders: new Orders(users, () => clock.now()),
    giftShop: new GiftShop(users, () => clock.now()),
    market: new Market(users, () => clock.now()),
    rooms: [],
    members: new Map(),
  };
  world.rooms.push(...roomsOf(options.games).map((info) => new Room(info, world)));
  // A buyer who is in no room has no entry in members, and then nobody is told.
  world.orders.onDelivery = ({ id }) => world.members.get(id)?.tellScore();
  return world;
}
