import { scatter } from '../art/props/props';
import { props } from '../base/facts/props';
import { type NodeData, paintAhead } from '../engine';
import { friendInfoLayer } from '../Public/friends/card/FriendInfoLayer.prefab';
import { inviteLayer } from './invite/InviteLayer.prefab';
import { lookOnLayer } from './onlookers/LookOnLayer.prefab';
import { gamePropLayer } from './props/GamePropLayer.prefab';
import { gameChatLayer } from './talk/GameChatLayer.prefab';

/** The pictures and texts of a layout, as separate nodes. */
function paintedIn({ size, sprite, label, children = [] }: NodeData): NodeData[] {
  const own = [...(sprite?.picture ? [{ size, sprite }] : []), ...(label?.text ? [{ size, label }] : [])];
  return [...own, ...children.flatMap(paintedIn)];
}

const known = ({ size, sprite, label }: NodeData) => JSON.stringify([size, sprite?.picture, label]);

/** Pictures of the drawers, which show many at once while a hand goes on behind them. */
const things = [
  ...[gameChatLayer, lookOnLayer, inviteLayer, friendInfoLayer(gamePropLayer)].flatMap(paintedIn),
  ...props.map((_, i) => ({ sprite: { picture: scatter(i)! } })),
];
export const drawersPaintedAhead: NodeData = paintAhead([
  ...new Map(things.map((thing) => [known(thing), thing])).values(),
]);
