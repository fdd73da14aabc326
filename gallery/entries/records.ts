/*
 * Poses the panel of past games with a made-up page of records. The socket is set up before the
 * panel opens, and the entry then plays the gate by calling the panel's message handler. Entries
 * that give no answer show the panel still waiting, with or without a connection.
 */
import { g_config } from '../../src/base/class_config';
import { PLAZA_DIAMOND, PLAZA_GOLD } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { PaymentLayer } from '../../src/Lobby/records/PaymentLayer';
import { paymentLayer } from '../../src/Lobby/records/PaymentLayer.prefab';
import { staged } from '../staged';

/**
 * Months count from 0, so this is 5 March 2024, 20:15:08 local time, in seconds.
 */
const time = new Date(2024, 2, 5, 20, 15, 8).getTime() / 1000;
/**
 * The scores of a game add up to zero. 1387 minutes before the fixed time is 21:08:08 on the day
 * before.
 */
const games: [kind: number, minutesAgo: number, ...players: [name: string, score: number][]][] = [
  [205, 0, ['清风明月', 128], ['听雨', -46], ['南山客', -82]],
  [102, 33, ['清风明月', -24], ['晚风', 48], ['小鱼儿', -24]],
  [119, 1387, ['听雨', 35], ['清风明月', 35], ['老陈头', -35], ['山里人家', -35]],
  [212, 1425, ['清风明月', -12345678], ['南山客', 123456789], ['老陈头', 0], ['山里人家', -111111111]],
  [205, 4200, ['一只特别爱打麻将的大熊猫来了', 123456789], ['晚风', 0], ['清风明月', -123456789]],
];

const list = games.map(([kindid, minutesAgo, ...players]) => ({
  kindid,
  passwd: 123456,
  msec: time - 60 * minutesAgo,
  ...Object.fromEntries(
    [0, 1, 2, 3].flatMap((seat) => {
      // A game of three has no fourth player, so seat 3 gets an empty name and 0, and all four
      // pairs of keys exist.
      const [name, score] = players[seat] ?? ['', 0];
      return [
        [`account${seat}`, name],
        [`score${seat}`, score],
      ];
    }),
  ),
}));

/** The panel; `answer` gives it the gate's answer to its first request. */
const records = (
  name: string,
  answer: (panel: PaymentLayer) => void,
  plaza = PLAZA_DIAMOND,
  isOnline = true,
) =>
  staged(`records, ${name}`, 'lobby', [paymentLayer], (scene) => {
    g_config.init_parameter(205);
    // Replaces `send`, so requests go nowhere yet report success.
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: isOnline, send: () => true });
    const panel = scene.getComponentBelow(PaymentLayer)!;
    panel.ShowLayer(true, plaza);
    answer(panel);
  });

const page = (pageNum: number) => ({ pageNum, totalCount: 105, list });

export default [
  records('friends', (panel) => panel.OnWSMessage('frecordlist', page(0))),
  records(
    'for gold, the end of a long list',
    (panel) => {
      // 21 pages of 5 records make the 105 that `totalCount` promises.
      for (let i = 0; i < 21; i++) {
        panel.OnWSMessage('get_goldroom_his', page(i));
        panel.m_pPaymentScrollGold.list.view.scrollTo(1);
      }
    },
    PLAZA_GOLD,
  ),
  records('none yet', (panel) => panel.OnWSMessage('frecordlist', { pageNum: 0, totalCount: 0 })),
  records('on their way', () => {}),
  records('without a line', () => {}, PLAZA_GOLD, false),
];
