import { props } from '../../src/base/props';
import { Toggle } from '../../src/engine';
import { atPlay } from '../mahjong/atPlay';

/** One after the other, at the player on the left and at the one on the right. */
const inTurn = atPlay('table props, thrown', ({ scene }) => {
  let prop = 0;
  const play = () => {
    scene.PlayGift(1, 2, prop);
    scene.PlayGift(1, 0, (prop + 4) % props.length);
    prop = (prop + 1) % props.length;
  };
  play();
  scene.schedule(play, 2.6);
});

/** The page of a player's card. */
const choice = atPlay('table props, choice', ({ scene }) => {
  const { card } = scene.m_pFriendLayer;
  card.ShowLayer(true, 3);
  card.m_pCBProp!.isChecked = true;
  card.m_pGamePropLayer!.child('CheckBoxGift_2').getComponent(Toggle)!.isChecked = true;
  scene.PlayGift(1, 2, 2);
  scene.schedule(() => scene.PlayGift(1, 2, 2), 2.6);
});

export default [inTurn, choice];
