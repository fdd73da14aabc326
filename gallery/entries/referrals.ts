/*
 * Poses the referral panel with one made-up server reply. The panel opens, takes the reply through
 * its own callback, and then has a tab pressed, so the chosen page appears with its figures
 * already known.
 */
import { g_the_global_data } from '../../src/base/class_global_data';
import { gate } from '../../src/base/gate/gate';
import { Toggle } from '../../src/engine';
import { PromoteLayer } from '../../src/Lobby/Promote/PromoteLayer';
import { promoteLayer } from '../../src/Lobby/Promote/PromoteLayer.prefab';
import { staged } from '../staged';
import { webReply } from '../webReply';

const awardCnf = { gold: 10_000, diamonds: 5, bindGold: 3000, promoterGold: 2000, gameNum: 10 };

const sample = (name: string, page: string, given: object = {}) =>
  staged(`referrals, ${name}`, 'lobby', [promoteLayer], (scene) => {
    // Silences web requests before `show` can make any; the reply below is the one the panel gets.
    gate.channel.sendWeb = () => {};
    g_the_global_data._the_user_data._int_user_id = 1048576;
    const nothing = {
      awardGold: 0,
      awardDiamonds: 0,
      sendGold: 0,
      sendDiamonds: 0,
      userNum: 0,
      introducer: 0,
    };
    const panel = scene.getComponentBelow(PromoteLayer)!;
    panel.show();
    // Later spreads win: `given` replaces the zeros, so an introducer of 1002 overrides 0 while
    // the other counts stay 0.
    panel.on_http_get_promote_info(null, webReply({ ...nothing, awardCnf, ...given }));
    scene.child(`PromoteLayer/panel/tabs/${page}`).getComponent(Toggle)!.press();
  });

export default [
  sample('as it begins', 'promote'),
  sample('many friends', 'promote', {
    awardGold: 1_240_000,
    awardDiamonds: 12_500,
    sendGold: 98_000_000,
    sendDiamonds: 48_000,
    userNum: 12_345,
  }),
  sample('who brought me', 'checking'),
  sample('brought by a friend', 'checking', { introducer: 1002 }),
  sample('how it works', 'openAnswer'),
];
