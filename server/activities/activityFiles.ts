import { activities } from './activities';

/** Pictures and the page of the activities; undefined for any other path. */
export function activityFile(path: string): [type: string, content: string] | undefined {
  if (path === '/active/page') return ['text/html; charset=utf-8', page];
  const [, number] = /^\/active\/(\d)\.svg$/.exec(path) ?? [];
  const activity = activities[Number(number) - 1];
  return activity && ['image/svg+xml', poster(activity, Number(number))];
}

const skies = ['#0e3047,#7fb0be', '#7f2418,#f0a066', '#14564a,#a9d8b8', '#40244d,#d9a7c7', '#11374f,#5bb4ce'];

/** A moon over hills, and the words. */
function poster({ title, line }: (typeof activities)[number], number: number) {
  const [top, foot] = skies[(number - 1) % skies.length]!.split(',');
  const lantern = (x: number, length: number, size: number) =>
    `<path d="M${x} 0V${length}" stroke="#f4ae2e" stroke-width="2"/>
    <ellipse cx="${x}" cy="${length + size}" rx="${size * 1.25}" ry="${size}" fill="#e0573d"/>
    <path d="M${x - size / 2} ${length}h${size}M${x - size / 2} ${length + 2 * size}h${size}M${x} ${length + 2 * size}v${size}"
      stroke="#ffcb55" stroke-width="6"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="973" height="562">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${foot}"/></linearGradient>
  <rect width="973" height="562" fill="url(#sky)"/>
  <circle cx="720" cy="230" r="156" fill="#fff3cf"/>
  <path d="M-9 440Q160 260 330 430T620 420T860 400T990 380V570H-9Z" fill="#2f8578" stroke="#ffdf94" opacity=".8"/>
  <path d="M-9 500Q180 380 380 500T760 490T990 450V570H-9Z" fill="#0d3f38" stroke="#ffdf94"/>
  ${lantern(64, 66, 32)}${lantern(166, 24, 22)}${lantern(836, 74, 34)}${lantern(926, 30, 24)}
  <g font-family="Noto Sans SC, sans-serif" fill="#fff3cf" stroke-linejoin="round" paint-order="stroke" stroke="#062622">
    <text x="66" y="262" font-size="78" font-weight="bold" stroke-width="12">${title}</text>
    <text x="70" y="330" font-size="34" stroke-width="6">${line}</text>
  </g>
</svg>`;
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
