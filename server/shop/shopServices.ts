import { PAY_CHANNEL, PAY_TYPE } from '../../src/base/facts/lobbyEnums';
import { GOLD_FOR_DIAMOND } from '../../src/base/facts/prices';
import { Refusal } from '../gate/Refusal';
import type { UserServices } from '../gate/services';
import { packOf } from './Orders';

/** Payment channels by the way to pay that the client asks for; others are paid on the page. */
const channels: Record<string, number> = {
  [PAY_TYPE.PT_WEIXIN]: PAY_CHANNEL.PC_WEXPAY,
  [PAY_TYPE.PT_HUAWEI]: PAY_CHANNEL.PC_HWPAY,
};

/** How the mini game marks its orders. */
const MINI_GAME = '33';

/** Orders, their delivery, and the exchange of diamonds. */
export const shopServices: UserServices = {
  '/pay/createorder': ({ world, query, user }) => {
    const price = Number(query.get('parprice'));
    const isMiniGame = query.get('ext[version]') === MINI_GAME;
    const pack = packOf(query.get('proptype') ?? '', price, isMiniGame);
    if (!pack) throw new Refusal('商品不存在');
    const { id: orderid } = world.orders.add(user, price, pack);
    const channeltype = channels[query.get('ext[paytype]') ?? ''] ?? PAY_CHANNEL.PC_ZIFBPAY;
    // Phone apps pass these values on to the payment service.
    return { orderid, ext: { channeltype, orderinfo: orderid, signstr: orderid } };
  },

  /** Delivers an order that was paid in the phone's own store. */
  '/pay/hwdelivery': ({ world, query, user }) => {
    const order = world.orders.find(query.get('orderid') ?? '');
    if (order?.user !== user || !query.get('purchaseToken')) throw new Refusal('订单不存在');
    world.orders.pay(order);
    return { orderid: order.id };
  },

  /**
   * Tells whether an order of the mini game is paid. The messenger can't be reached from here, so such orders
   * are paid on the page.
   */
  '/pay/midas': ({ world, query, user }) => {
    const order = world.orders.find(query.get('orderid') ?? '');
    if (order?.user !== user || !query.get('code')) throw new Refusal('订单不存在');
    if (!order.isPaid) throw new Refusal('订单尚未支付');
    return {};
  },

  '/exchange/diamondToGold': ({ world, query, user }) => {
    const diamond = query.get('diamond') ?? '';
    const count = /^\d{1,9}$/.test(diamond) ? Number(diamond) : 0;
    if (count === 0) throw new Refusal('请输入合法的数量');
    if (!world.users.book(user, { diamonds: -count, gold: count * GOLD_FOR_DIAMOND })) {
      throw new Refusal('您的钻石不足');
    }
    return {};
  },
};
