/** The address to which goods are sent. */
export class ExchangeInfo {
  /** Province. */
  sf = '';
  /** City. */
  cs = '';
  /** Street and house. */
  dz = '';
  /** The person's name. */
  xm = '';
  qq = '';
  /** The phone's number. */
  sj = '';
}

const rules: readonly [field: keyof ExchangeInfo, right: RegExp, text: string][] = [
  ['sf', /./, '省份不能为空'],
  ['cs', /./, '城市不能为空'],
  ['dz', /./, '地址不能为空'],
  ['xm', /./, '姓名不能为空'],
  ['qq', /./, 'QQ不能为空'],
  ['qq', /^\d+$/, 'QQ号只能为数字'],
  ['sj', /./, '手机不能为空'],
  ['sj', /^\d+$/, '手机号只能为数字'],
  ['sj', /^.{11}$/, '手机号位数不对'],
];

/** The first mistake in an address; undefined when it is complete. */
export const faultOf = (info: ExchangeInfo) => rules.find(([field, right]) => !right.test(info[field]))?.[2];
