import { SHOW_FASTPAY, SHOW_FASTPAY_6, SHOW_FASTPAY_30 } from '../../base/facts/lobbyEnums';
import { goldPack } from '../../base/payment/Product';
import { isWeChatGame } from '../../platform/profile';

export const g_vFastPayProducts = [
  goldPack({ price: 1, content: '1万金币', icon: 1 }),
  goldPack({ price: 6, content: '6万金币', icon: 1 }),
  goldPack({ price: 30, content: '30万金币', icon: 5, hint: '送3万', isFirst: true }),
];

const kinds = [SHOW_FASTPAY, SHOW_FASTPAY_6, SHOW_FASTPAY_30];
/** Packs of the mini game are smaller, because the messenger takes a share. */
const inMiniGame = [
  { content: '6000金币', hint: '' },
  { content: '3.6万金币', hint: '' },
  { content: '18万金币', hint: '送1万' },
];

/** The content of a pack on this platform; undefined for an unknown kind. */
export function fastPayOffer(kind: number) {
  const row = kinds.indexOf(kind);
  if (row < 0) return undefined;
  const { _str_title: price, _str_content: content, _str_hint: hint } = g_vFastPayProducts[row];
  return { row, price, ...(isWeChatGame() ? inMiniGame[row] : { content, hint }) };
}
