import type { struct_product_data } from '../globalData/lobbyRecords';

type Fields = Omit<InstanceType<typeof struct_product_data>, 'reset'>;

/** A pack of gold or diamonds for money. */
export interface Product extends Fields {
  /** 1 for a recommended pack. */
  _int_flag: number;
  /** Text about the extra amount, such as "送3万". */
  _str_hint: string;
  _str_type: 'gold' | 'diamond';
}

interface Pack {
  price: number;
  content: string;
  /** The picture, by size: 1 to 8. */
  icon: number;
  hint?: string;
  isFirst?: boolean;
}

/** A pack of gold. Its price is its id, too. */
export const goldPack = ({ price, content, icon, hint = '', isFirst = false }: Pack): Product => ({
  _str_product_id: String(price),
  _str_title: `￥${price}`,
  _str_content: content,
  _int_price: price,
  _int_gold: price,
  _int_icon: icon,
  _int_flag: Number(isFirst),
  _str_hint: hint,
  _str_type: 'gold',
});

export const diamondPack = (id: string, pack: Pack): Product => ({
  ...goldPack(pack),
  _str_product_id: id,
  _str_type: 'diamond',
});
