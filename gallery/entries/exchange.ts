/*
 * Shows the exchange centre on each of its tabs, with goods, an address and a history that are
 * made up here. A sample sets the player's gold and gifts and a stubbed socket, opens the layer,
 * feeds it the answers by command name and at last selects the tab. Leaving an answer out shows
 * the page as it is while that answer is still to come.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { Toggle } from '../../src/engine';
import { MissionLayer } from '../../src/Lobby/exchange/MissionLayer';
import { missionLayer } from '../../src/Lobby/exchange/MissionLayer.prefab';
import { staged } from '../staged';

const goods: [id: number, price: number, left: number][] = [
  [1, 200, 0],
  [2, 500, 36],
  [3, 1600, 9],
  [4, 880, 12],
  [5, 960, 7],
  [6, 18_800, 3],
  [7, 32_000, 0],
  [8, 68_000, 1],
  [100, 60, 128],
];
/**
 * Keyed by id, so that the history below can look up the price of what was exchanged.
 */
const dhconfig = Object.fromEntries(goods.map(([id, price, cnt]) => [id, { id, price, cnt }]));
const addr = {
  sf: '四川省',
  cs: '成都市',
  dz: '清溪路 18 号 3 栋 602',
  xm: '李明月',
  qq: '1048576',
  sj: '13800000000',
};
/**
 * Id 99 is not among the goods, so its price falls back to 1. The month runs from 9 down to 1 and
 * starts again at 9 for the tenth line, which keeps it to one digit after the `0`. `i && 1` gives
 * status 0 to the first line and 1 to the others.
 */
const dhhis = [2, 4, 3, 1, 5, 100, 8, 7, 6, 99].map((dhid, i) => ({
  dhid,
  price: dhconfig[dhid]?.price ?? 1,
  dhdate: `2026-0${9 - (i % 9)}-05 20:15:08`,
  sj: addr.sj,
  status2: i && 1,
}));

/** The exchange centre on one of its pages, with these answers of the gate. */
const exchange = (name: string, tab: string, answers: Record<string, object>, isOnline = true) =>
  staged(`exchange, ${name}`, 'lobby', [missionLayer], (scene) => {
    g_config.init_parameter(205);
    Object.assign(g_the_global_data._the_user_data, { _long_gold: 1_286_000, _int_gift: 860 });
    // Nothing is sent: `send` just reports success, and the answers come from the loop below.
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: isOnline, send: () => true });
    const centre = scene.getComponentBelow(MissionLayer)!;
    centre.ShowLayer(true);
    // The answers arrive in the order in which the sample lists them, so the goods come before the
    // history.
    for (const [command, answer] of Object.entries(answers)) centre.OnWSMessage(command, answer);
    centre.node.child(`panel/tabs/${tab}`).getComponent(Toggle)!.isChecked = true;
  });

/**
 * `all` is the number of lines in `dhhis`, which are ten.
 */
const past = { dhhis, page: 0, all: 10 };
const none = { dhhis: [], page: 0, all: 0 };

export default [
  exchange('credit and diamonds', 'togPhoneCard', { dhconfig: { dhconfig }, dhhis: past }),
  exchange('prices on their way', 'togPhoneCard', {}),
  exchange('devices', 'togDigProduct', { dhconfig: { dhconfig }, dhhis: past }),
  exchange('for the kitchen', 'togDailyUse', { dhconfig: { dhconfig }, dhhis: past }),
  exchange('history', 'togExChange', { dhhis: past }),
  exchange('no history', 'togExChange', { dhhis: none }),
  exchange('history without a line', 'togExChange', {}, false),
  exchange('address', 'togAddr', { getaddr: { addr }, dhhis: past }),
  exchange('no address', 'togAddr', { dhhis: none }),
  exchange('treasure', 'giftCatch', { dhhis: none }),
];
