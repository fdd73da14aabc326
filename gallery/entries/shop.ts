/*
 * Poses the shop, the quick purchase and the safe box. The shop reads its balances from shared
 * user data that is filled before it opens, while the safe box asks for its amounts and gets them
 * from functions replaced here. A pose then acts on the open panel.
 */
import { g_the_game_aux } from '../../src/base/bank/class_game_aux';
import { g_config } from '../../src/base/class_config';
import { g_the_global_data, PLAZA_DIAMOND, PLAZA_GOLD } from '../../src/base/class_global_data';
import { SHOW_FASTPAY, SHOW_FASTPAY_30 } from '../../src/base/facts/lobbyEnums';
import type { Node } from '../../src/engine';
import { BankLayer } from '../../src/Lobby/bank/BankLayer';
import { bankLayer } from '../../src/Lobby/bank/BankLayer.prefab';
import { g_vDiamondProducts, g_vGoldProducts } from '../../src/Lobby/pay/products';
import { ShopLayer } from '../../src/Lobby/pay/ShopLayer';
import { shopLayer } from '../../src/Lobby/pay/ShopLayer.prefab';
import { FastPayLayer } from '../../src/Public/pay/FastPayLayer';
import { fastPayLayer } from '../../src/Public/pay/FastPayLayer.prefab';
import { staged } from '../staged';

function shopOf(scene: Node, gold = 1_286_000, diamonds = 3280) {
  g_config.init_parameter(205);
  // Fills the address only when it is empty, so one that is already set survives.
  g_the_global_data._str_feedback_url ||= '/';
  // The balances must be in place before `show` and `Update`, or the shop would open on older
  // ones.
  Object.assign(g_the_global_data._the_user_data, { _long_gold: gold, _int_diamond: diamonds });
  const shop = scene.getComponentBelow(ShopLayer)!;
  shop.show();
  shop.Update(PLAZA_GOLD);
  return shop;
}

/**
 * `owned` is gold, then diamonds; what is left out falls back to the defaults of `shopOf`.
 */
const shop = (name: string, pose: (shop: ShopLayer) => void, ...owned: number[]) =>
  staged(`shop, ${name}`, 'lobby', [shopLayer], (scene) => pose(shopOf(scene, ...owned)));

const quick = (name: string, ground: 'mahjong' | 'cards', kind: number) =>
  staged(`quick purchase, ${name}`, ground, [fastPayLayer], (scene) =>
    scene.getComponentBelow(FastPayLayer)!.ShowLayer(true, kind),
  );

const safe = (name: string, carried: number, bank: number, pose: (box: BankLayer) => void = () => {}) =>
  staged(`safe box, ${name}`, 'lobby', [bankLayer], (scene) => {
    const box = scene.getComponentBelow(BankLayer)!;
    // The entry gives the answers of the bank's server.
    Object.assign(g_the_game_aux, {
      // Answers at once, within the call. Both replacements must be there before the box becomes
      // visible, or its questions would go to the real functions.
      ask_body_gold: () => box.on_notice_gold(carried),
      ask_bank_gold: () => box.on_notice_bank_gold(bank),
    });
    box.setVisible(true);
    pose(box);
  });

/**
 * The sums are chosen for width as well: 98,765,432,100 doesn't fit in 32 bits.
 */
export default [
  shop('gold', () => {}),
  shop('diamonds', (one) => one.ShowPage(PLAZA_DIAMOND), 1_234_567_890, 99_999_999),
  shop('ways to pay', (one) => one.m_pPayTypeNode.show(g_vGoldProducts[0])),
  shop('ways to pay for diamonds', (one) => one.m_pPayTypeNode.show(g_vDiamondProducts[1])),
  shop('diamonds to gold', (one) => one.show(true)),
  shop('more diamonds than there are', (one) => {
    one.show(true);
    // The shop holds 3280 diamonds here, so this asks for far more. `OnChange` is called by hand
    // after the text is set, and then the exchange is confirmed.
    one.m_pD2GLayer.diamonds.text = '999999999';
    one.m_pD2GLayer.OnChange();
    one.m_pD2GLayer.OnClickOK();
  }),
  quick('the smallest pack', 'mahjong', SHOW_FASTPAY),
  quick('the largest pack', 'cards', SHOW_FASTPAY_30),
  safe('as it opens', 386_000, 900_000),
  safe('gold on its way in', 386_000, 900_000, (box) => box.TranGold(380_000)),
  safe('a fortune', 1_234_567_890, 98_765_432_100),
  safe('empty', 0, 0),
];
