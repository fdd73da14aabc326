/*
 * Makes gallery entries for the lobby's update notice, its "more" menu and its broadcast strip.
 * Each of the three has a small factory that stages the prefab on the lobby and then drives the
 * component as the lobby would, with only the varying part as a parameter. The strip also writes
 * to the global data, which outlives the entry.
 */
import type { IconName } from '../../src/art/iconNames';
import { g_the_global_data } from '../../src/base/class_global_data';
import { struct_broadcast_data } from '../../src/base/globalData/lobbyRecords';
import { fill } from '../../src/base/record';
import { to } from '../../src/engine';
import { Broadcast } from '../../src/Lobby/bars/Broadcast';
import { broadcast } from '../../src/Lobby/bars/Broadcast.prefab';
import { MoreLayer } from '../../src/Lobby/popups/MoreLayer';
import { moreLayer } from '../../src/Lobby/popups/MoreLayer.prefab';
import { UpdateLayer } from '../../src/Lobby/popups/UpdateLayer';
import { updateLayer } from '../../src/Lobby/popups/UpdateLayer.prefab';
import { inOneLine } from '../../src/Public/broadcasts/inOneLine';
import { staged } from '../staged';

/**
 * Without `must` the layer gets undefined and shows the optional update; the entry for a needed
 * one passes 1.
 */
const update = (name: string, must?: number) =>
  staged(`update, ${name}`, 'lobby', [updateLayer], (scene) => {
    scene.getComponentBelow(UpdateLayer)!.ShowLayer(must);
  });

const entries: [caption: string, icon: IconName, words: string][] = [
  ['保险箱', 'vault-fill', '保险箱'],
  ['礼券夺宝', 'ticket-fill', '礼券夺宝'],
  ['推广有奖', 'gift-fill', '推广有奖'],
  ['金币账单', 'scroll-fill', '金币账单'],
  ['扭蛋机', 'storefront-fill', '扭蛋机'],
];

/**
 * The menu is built with all five entries, and `count` decides how many of them are offered: with
 * 2, only 保险箱 and 礼券夺宝.
 */
const more = (name: string, count: number) =>
  staged(
    `more menu, ${name}`,
    'lobby',
    [
      moreLayer(
        entries.map(([caption, icon, words]) => ({
          caption,
          icon,
          words,
          click: to(MoreLayer, 'OnClickClose'),
        })),
      ),
    ],
    (scene) => {
      const menu = scene.getComponentBelow(MoreLayer)!;
      // Entries are picked by caption, so the strings have to equal those the menu was built with.
      // The choice is made before the menu is shown.
      menu.offer(entries.slice(0, count).map(([caption]) => caption));
      menu.Show();
    },
  );

const strip = (name: string, _int_numid: number, _str_msg: string) =>
  staged(`lobby broadcast, ${name}`, 'lobby', [broadcast(608, { pos: [225, 232] })], () => {
    const said = fill(struct_broadcast_data, { _int_numid, _str_nickname: '清风明月', _str_msg });
    // The message is stored as the last broadcast as well as shown, so both places hold the same
    // record.
    g_the_global_data.lastBroadcast = said;
    Broadcast.show(...inOneLine(said));
  });

export default [
  update('optional'),
  update('needed', 1),
  more('two entries', 2),
  more('two rows', 5),
  strip('short', 7, '今晚八点打两圈，差一位，来吗？'),
  strip('system, long', 0, '服务器将于今晚十二点开始维护，预计两个小时，请提前安排好您的牌局。'),
];
