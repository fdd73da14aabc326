/*
 * Describes the nodes of a fish and of a flying reward. Both start inactive, and their components
 * are given child nodes by name, so the names in `use` and in `children` must agree.
 */
import { digits } from '../../art/digits';
import { coin } from '../../art/parts/money';
import { DigitLabel, type NodeData, node, part, Sprite, use } from '../../engine';
import { Coin } from '../Coin';
import { UIZOrder } from '../common/GameDefine311';
import { BAR, Fish, Runner } from '../Fish';

const COINS = 10;

export const fishNode: NodeData = {
  name: 'fish',
  z: UIZOrder.FISH_Z_ORDER,
  active: false,
  components: [use(Fish, { runAnim: part(Runner, 'run'), bar: part(Sprite, 'bar') })],
  children: [
    { name: 'run', components: [use(Runner)] },
    { name: 'bar', size: [BAR.width, BAR.height], active: false, sprite: {} },
  ],
};

/**
 * These names make both the child nodes and the references of the component, so a change of COINS
 * reaches both.
 */
const coins = Array.from({ length: COINS }, (_, i) => `coin${i}`);

export const coinNode: NodeData = {
  name: 'coins',
  z: UIZOrder.COIN_Z_ORDER,
  active: false,
  components: [use(Coin, { coins: coins.map((name) => node(name)), amount: part(DigitLabel, 'amount') })],
  children: [
    ...coins.map((name) => ({ name, sprite: { picture: coin(32) } })),
    { name: 'amount', components: [use(DigitLabel, { digits: digits('gain') })] },
  ],
};
