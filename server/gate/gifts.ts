/*
 * Answers each gift shop command with one push to the session; exchange and move run inside
 * settled, so a Refusal thrown there becomes the reply's rescode and resmsg.
 */
import { type Command, own } from './command';
import { pageOf, settled } from './settled';

/** Commands of the gift shop, where vouchers buy goods. */
export const giftCommands: Record<string, Command> = {
  dhconfig: own((session, { cmd }) => {
    const { products } = session.world.giftShop;
    // The product's field left goes out as cnt, keyed by product id.
    const rows = [...products].map(([id, { price, left: cnt }]) => [id, { id, price, cnt }]);
    session.push({ cmd, dhconfig: Object.fromEntries(rows) });
  }),
  dhgift: own((session, { cmd, id }, user) => {
    session.push({ cmd, ...settled(() => session.world.giftShop.exchange(user, Number(id))) });
  }),
  getaddr: own((session, { cmd }, user) => {
    session.push({ cmd, addr: session.world.giftShop.addressOf(user) });
  }),
  modaddr: own((session, { cmd, addr }, user) => {
    // Object() turns a missing address into an empty object, so move gets an object in any case.
    session.push({ cmd, ...settled(() => session.world.giftShop.move(user, Object(addr))) });
  }),
  dhhis: own((session, { page }, user) => {
    session.push(pageOf('dhhis', page, session.world.giftShop.exchangesOf(user), (one) => one));
  }),
};
