/** Presents for friends, in the order of their numbers; the price is in diamonds. */
export const presents = [
  { name: '玫瑰', price: 1 },
  { name: '清茶', price: 2 },
  { name: '月饼', price: 3 },
  { name: '灯笼', price: 5 },
  { name: '折扇', price: 8 },
  { name: '锦鲤', price: 12 },
  { name: '玉佩', price: 20 },
  { name: '金冠', price: 50 },
] as const;
