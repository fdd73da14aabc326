/*
 * Shows the lobby's market on its different pages, with no server behind it. `market` stages the
 * layer, writes an account and a socket state to the shared global objects, opens the panel and
 * picks a tab. The callback then plays the gate's part by handing messages to the panel, or opens
 * one of its dialogs.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { Toggle } from '../../src/engine';
import { SellLayer } from '../../src/Lobby/market/SellLayer';
import { sellLayer } from '../../src/Lobby/market/SellLayer.prefab';
import { staged } from '../staged';

const names = ['听雨', '一只特别爱打麻将的大熊猫来了', '南山客'];
/**
 * The second offer belongs to user 1001, who is the signed-in player below; the rest are a
 * stranger's. Counts grow sevenfold, from 12 to 1,411,788, to try narrow and wide numbers.
 */
const offers = [99_999, 2_500_000, 120_000_000, 8000, 100_000, 56_000, 1_000_000_000].map((sellprice, i) => ({
  id: 1_002_003 - i,
  selluserid: i === 1 ? 1001 : 1002,
  sellnick: names[i % 3],
  selltype: 1 + (i % 2),
  sellcnt: 12 * 7 ** i,
  sellprice,
}));
/**
 * The buyer is the next name in the ring, so nobody buys from himself. Days run from 07 down to
 * 01, which works for up to seven offers.
 */
const trades = offers.map((offer, i) => ({
  ...offer,
  buynick: names[(i + 1) % 3],
  buydate: `2026-10-0${7 - i} 20:15:08`,
}));

/** The market on one of its pages; `pose` gives it the gate's answers. */
const market = (name: string, tab: string, pose: (market: SellLayer) => void, isOnline = true) =>
  staged(`market, ${name}`, 'lobby', [sellLayer], (scene) => {
    g_config.init_parameter(205);
    const owned = { _int_user_id: 1001, _long_gold: 1_286_000, _int_gift: 860, _int_ticket: 5 };
    Object.assign(g_the_global_data._the_user_data, owned);
    // Replacing `send` keeps requests from leaving the page. It has to happen before the panel
    // updates and shows itself.
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: isOnline, send: () => true });
    const panel = scene.getComponentBelow(SellLayer)!;
    panel.Update();
    panel.show();
    panel.node.child(`panel/tabs/${tab}`).getComponent(Toggle)!.isChecked = true;
    pose(panel);
  });

const fill = (panel: SellLayer) => {
  panel.OnWSMessage('pmlist', { page: 0, all: 7, pmlist: offers });
  panel.OnWSMessage('pmhis', { page: 0, all: 7, pmhis: trades });
};

export default [
  market('offers', 'OnEventInfo', fill),
  market('no offers', 'OnEventInfo', (panel) => panel.OnWSMessage('pmlist', { page: 0, all: 0, pmlist: [] })),
  market('without a line', 'OnEventInfo', () => {}, false),
  market('buying', 'OnEventInfo', (panel) => {
    fill(panel);
    panel.buyDialog.showLayer(1_002_003, 2, 1200, 1_000_000_000);
  }),
  market('things to sell', 'OnEventSell', fill),
  market('selling', 'OnEventSell', (panel) => panel.sellDialog.showLayer(2, 860)),
  market('past trades', 'OnEventHis', fill),
];
