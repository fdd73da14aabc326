import { props } from '../../src/base/facts/props';
import { Toggle } from '../../src/engine';
import { atPlay, overAndOver } from '../mahjong/atPlay';

/** Each prop in turn, thrown at the players on the left and on the right. */
const inTurn = atPlay('table props, thrown', (pose) => {
  let prop = 0;
  overAndOver(pose, 2.6, () => {
    pose.scene.PlayGift(1, 2, prop);
    pose.scene.PlayGift(1, 0, (prop + 4) % props.length);
    prop = (prop + 1) % props.length;
  });
});

/** The page with the props on a player's card. */
const choice = atPlay('table props, choice', (pose) => {
  const { m_pFriendLayer: centre } = pose.scene;
  const { card } = centre;
  card.ShowLayer(true, 3);
  centre.OnWSMessage('finfo', { rescode: 0, friendinfo: { userid: 3, nick: '听雨' } });
  card.m_pCBProp!.isChecked = true;
  card.m_pGamePropLayer!.child('CheckBoxGift_2').getComponent(Toggle)!.isChecked = true;
  overAndOver(pose, 2.6, () => pose.scene.PlayGift(1, 2, 2));
});

export default [inTurn, choice];
