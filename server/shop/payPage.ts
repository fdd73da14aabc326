import type { IncomingMessage, ServerResponse } from 'node:http';
import type { World } from '../World';
import type { Order } from './Orders';

const paths = ['/PaySite/alipay', '/PaySite/weixinPay'];

/** The page where a browser pays. No real money is taken. False for all other paths. */
export function answerForPayPage({ orders }: World, request: IncomingMessage, response: ServerResponse) {
  const [path = '', query] = (request.url ?? '').split('?');
  if (!paths.includes(path)) return false;
  const order = orders.find(new URLSearchParams(query).get('orderid') ?? '');
  if (order && request.method === 'POST') orders.pay(order);
  response
    .writeHead(order ? 200 : 404, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    .end(page(order));
  return true;
}

/** Pays and shows the result in the same place of the browser's history, so that one step back leads into the game. */
const PAY = "fetch(location, { method: 'POST' }).then(() => location.reload())";
/** Where the game has opened no window for this page, it is a step back. */
const RETURN = 'window.close(); history.back()';

function page(order?: Order) {
  if (!order) return frame('<h1>订单不存在</h1><p>请返回游戏，重新下单</p>');
  const what = `<h1>${order.name}</h1><p class="price">￥${order.price}</p>`;
  return frame(
    order.isPaid
      ? `${what}<p id="paid">支付成功，已到账</p><button onclick="${RETURN}">返回游戏</button>`
      : `${what}<button id="pay" onclick="${PAY}">确认支付</button><p>练习服务器：不会真的扣款</p>`,
  );
}

const frame = (content: string) => `<!doctype html>
<html lang="zh">
<meta name="viewport" content="width=device-width">
<title>支付</title>
<link rel="icon" href="data:,">
<style>
  body { display: grid; place-items: center; min-height: 100vh; margin: 0; background: #0c3f3a; color: #2b1f14;
    font: 20px "Noto Sans SC", sans-serif; text-align: center }
  main { width: min(420px, 84vw); padding: 28px 0; border-radius: 24px; background: #fff8e6 }
  h1 { margin: 0; font-size: 32px }
  .price { margin: 8px; color: #c33d2e; font-size: 36px; font-weight: bold }
  button { width: 240px; padding: 16px; border: 0; border-radius: 16px; background: #f4ae2e; font: inherit; font-size: 24px;
    font-weight: bold }
</style>
<main>${content}</main>
</html>`;
