/** Things that players throw at each other, by number. `clip` names the animation and the sound. */
export const props = [
  { name: '丘比特', clip: 'qiubite' },
  { name: '钱', clip: 'qian' },
  { name: '玫瑰', clip: 'hua' },
  { name: '闪电', clip: 'dian' },
  { name: '机枪', clip: 'jiqiang' },
  { name: '泼水', clip: 'poshui' },
  { name: '拖鞋', clip: 'tuoxie' },
  { name: '抓鸡', clip: 'ji' },
] as const;

export type PropClip = (typeof props)[number]['clip'];

/** Gold for each throw. */
export const PROP_PRICE = 1000;
