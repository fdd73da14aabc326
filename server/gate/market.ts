/*
 * Lists, searches and makes sales on the world's market, with one push to the session for each
 * command. Offers and finished trades are turned into flat fields by describeOffer and
 * describeTrade, which shares the offer's fields. Selling and buying run inside settled, so a
 * Refusal thrown there reaches the client as rescode and resmsg.
 */
import type { Offer, Trade } from '../trade/Market';
import { type Command, own } from './command';
import { Refusal } from './Refusal';
import { pageOf, settled } from './settled';

/** With this flag a search looks at the user's own trades, else at the open offers. */
const OWN_TRADES = 1;

const describeOffer = ({ id, seller, kind, count, price }: Offer) => ({
  id,
  selluserid: seller.id,
  sellnick: seller.nickname,
  selltype: kind,
  sellcnt: count,
  sellprice: price,
});

const describeTrade = (trade: Trade) => ({
  ...describeOffer(trade),
  buyuserid: trade.buyer.id,
  buynick: trade.buyer.nickname,
  buydate: trade.date,
});

/** Commands of the market, where users sell to each other. */
export const marketCommands: Record<string, Command> = {
  pmlist: own((session, { page }) => {
    session.push(pageOf('pmlist', page, session.world.market.open, describeOffer));
  }),
  pmhis: own((session, { page }, user) => {
    session.push(pageOf('pmhis', page, session.world.market.tradesOf(user), describeTrade));
  }),
  findpm: own((session, { cmd, id, ft }, user) => {
    const { market } = session.world;
    const trade = market.tradesOf(user).find((one) => one.id === id);
    const offer = market.open.find((one) => one.id === id);
    // A search without a match still answers with rescode 0; only info, then an empty object,
    // shows it.
    const found = ft === OWN_TRADES ? trade && describeTrade(trade) : offer && describeOffer(offer);
    session.push({ cmd, rescode: 0, resmsg: '', id, ft, info: found ?? {} });
  }),
  sellpm: own((session, { cmd, pid, pcnt, price }, user) => {
    session.push({ cmd, ...settled(() => session.world.market.sell(user, Number(pid), pcnt, price)) });
  }),
  buypm: own((session, { cmd, id }, user) => {
    const { market, members } = session.world;
    const buy = () => {
      // Thrown inside buy and so under settled, this becomes an ordinary reply. A user without a
      // member entry counts as not in a hand.
      if (members.get(user.id)?.isInHand) throw new Refusal('牌局中不能购买');
      market.buy(user, Number(id));
    };
    session.push({ cmd, ...settled(buy) });
  }),
};
