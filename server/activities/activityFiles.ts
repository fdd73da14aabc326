import { readFileSync } from 'node:fs';
import { activities } from './activities';
import { poster } from './poster';

/** The pictures and the page of the activities; undefined for any other path. */
export function activityFile(path: string): [type: string, content: string] | undefined {
  if (path === '/active/page') return ['text/html; charset=utf-8', page];
  const [, number] = /^\/active\/(\d)\.svg$/.exec(path) ?? [];
  const activity = activities[Number(number) - 1];
  return activity && ['image/svg+xml', poster(activity, Number(number))];
}

/** The script that operators' pages load from the game. */
const script = readFileSync(new URL('../../public/activityPage.js', import.meta.url), 'utf8');

/** A page of an activity. It reaches the client only by links or messages. */
const page = `<!doctype html>
<html lang="zh">
<meta name="viewport" content="width=device-width">
<title>月圆人团圆</title>
<style>
  body { display: grid; place-items: center; min-height: 100vh; margin: 0; background: #fff8e6; color: #2b1f14;
    font: 20px "Noto Sans SC", sans-serif; text-align: center }
  a { display: inline-block; margin: 8px; padding: 14px 28px; border-radius: 16px; background: #f4ae2e; color: inherit;
    font-weight: bold; text-decoration: none }
</style>
<main>
  <h1>月圆人团圆</h1>
  <p>今晚的牌桌已经摆好</p>
  <a id="pay" href="ccjs://pay">去充值</a>
  <a href="ccjs://openroom">约好友</a>
  <a href="ccjs://promote">邀请有奖</a>
  <a href="ccjs://close">返回大厅</a>
</main>
<script>${script}</script>
</html>`;
