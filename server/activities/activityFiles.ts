import { activities } from './activities';
import { poster } from './poster';

/** Pictures and the page of the activities; undefined for any other path. */
export function activityFile(path: string): [type: string, content: string] | undefined {
  if (path === '/active/page') return ['text/html; charset=utf-8', page];
  const [, number] = /^\/active\/(\d)\.svg$/.exec(path) ?? [];
  const activity = activities[Number(number) - 1];
  return activity && ['image/svg+xml', poster(activity, Number(number))];
}

/** A page calls the client by messages; it can do nothing else to it. */
const page = `<!doctype html>
<html lang="zh">
<meta name="viewport" content="width=device-width">
<title>月圆人团圆</title>
<style>
  body { display: grid; place-items: center; min-height: 100vh; margin: 0; background: #fff8e6; color: #2b1f14;
    font: 20px "Noto Sans SC", sans-serif; text-align: center }
  button { margin: 8px; padding: 14px 28px; border: 0; border-radius: 16px; background: #f4ae2e; font: bold 22px inherit }
</style>
<main>
  <h1>月圆人团圆</h1>
  <p>今晚的牌桌已经摆好</p>
  <button id="pay" data-call="pay">去充值</button>
  <button data-call="openroom">约好友</button>
  <button data-call="promote">邀请有奖</button>
  <button data-call="close">返回大厅</button>
</main>
<script>
  for (const button of document.querySelectorAll('button')) {
    button.onclick = () => parent.postMessage('ccjs://' + button.dataset.call, '*');
  }
</script>
</html>`;
