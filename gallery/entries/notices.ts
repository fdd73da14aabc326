/*
 * Opens the notice panel on each of its tabs, with or without a notice to read. `open` returns the
 * function that `signedIn` runs on the finished stage.
 */
import { g_the_global_data } from '../../src/base/class_global_data';
import { type Node, Toggle } from '../../src/engine';
import { NoticeLayer } from '../../src/Lobby/notices/NoticeLayer';
import { noticeLayer } from '../../src/Lobby/notices/NoticeLayer.prefab';
import { signedIn } from '../account';
import type { Entry } from '../entries';

const open = (tab: string, notice?: [title: string, content: string]) => (stage: Node) => {
  const row = notice && {
    _int_id: 1,
    _int_type: 0,
    _str_title: notice[0],
    _str_content: notice[1],
    _str_date: '',
  };
  // The getter on the shared object is replaced before the layer becomes visible. Each entry
  // replaces it again, so an entry without a notice gets an empty list instead of an earlier
  // one's.
  g_the_global_data.get_all_notice = () => (row ? [row as never] : []);
  const layer = stage.getComponentBelow(NoticeLayer)!;
  layer.setVisible(true);
  layer.node.child(`panel/tabs/${tab}`).getComponent(Toggle)!.isChecked = true;
};

export default [
  signedIn(
    'notices, newest',
    noticeLayer,
    open('newest', [
      '国庆活动公告',
      '亲爱的玩家，十月一日至七日每天登录即可领取双倍签到金币。\n活动期间好友房开房免钻石，欢迎邀上三五好友打两圈。',
    ]),
  ),
  signedIn('notices, none yet', noticeLayer, open('newest')),
  signedIn('notices, health', noticeLayer, open('health')),
  signedIn('notices, long', noticeLayer, open('fish')),
] satisfies Entry[];
