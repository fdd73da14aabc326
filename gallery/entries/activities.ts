/*
 * Shows the lobby's panel of activities with different lists and without a server. It stages the
 * panel, resets the shared activity data, hands over a made-up reply as if the web had answered,
 * opens the panel and lets pose bring it into a special state.
 */
import { activities } from '../../server/activities/activities';
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { gate } from '../../src/base/gate/gate';
import { ActiveLayer } from '../../src/Lobby/Active/ActiveLayer';
import { activeLayer } from '../../src/Lobby/Active/ActiveLayer.prefab';
import { staged } from '../staged';
import { webReply } from '../webReply';

const sample = (name: string, titles: string[], pose = (_: ActiveLayer) => {}) =>
  staged(`activities, ${name}`, 'lobby', [activeLayer], (scene) => {
    g_config.init_parameter(205);
    // Requests of the panel end here, so that the list comes from the reply below.
    gate.channel.sendWeb = () => {};
    g_the_global_data.set_active_version(0);
    g_the_global_data.m_MapActiveInfo.clear();
    const centre = scene.getComponentBelow(ActiveLayer)!;
    // The id counts from 0, index and picture from 1. Past the last activity, address and picture
    // begin again with the first.
    const list = titles.map((title, i) => {
      const { url } = activities[i % activities.length];
      return { id: i, index: i + 1, title, url, img: `/active/${(i % activities.length) + 1}.svg` };
    });
    centre.on_http_get_active_list(null, webReply(list));
    centre.ShowLayer(true);
    pose(centre);
  });

const titles = activities.map(({ title }) => title);

export default [
  sample('a few', titles),
  sample('more than fit, with long names', [...titles, ...titles, '一个名字特别特别长的活动']),
  sample('none', []),
  sample('a page', titles, (centre) => centre.onClickBtn(null, 'OnClickActiveImg')),
  sample('a page that is none of the web', ['坏地址'], (centre) => {
    // Replaced after the list has come in and before the click, so that DecodeURL and the click
    // meet this address.
    g_the_global_data.m_MapActiveInfo.find(1)!.url = 'javascript:alert(1)';
    centre.DecodeURL(1);
    centre.onClickBtn(null, 'OnClickActiveImg');
  }),
];
