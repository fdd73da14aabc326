import { emotion, emotions } from '../art/emotions/emotions';
import { drawerPaper } from '../art/panels/frames';
import { prop, scatter } from '../art/props/props';
import { props } from '../base/props';
import { paintAhead } from './PaintAhead';
import { faceSize } from './talk/GameChatLayer.prefab';

/** What drawers show all at once: a hand runs on behind them. Nobody sees it below the scenery. */
export const drawersPaintedAhead = {
  ...paintAhead([
    { size: [580, 720], sprite: { picture: drawerPaper('right') } },
    ...emotions.map((_, i) => ({ size: faceSize, sprite: { picture: emotion(i)! } })),
    ...props.flatMap((_, i) => [prop(i)!, scatter(i)!].map((picture) => ({ sprite: { picture } }))),
  ]),
  z: -1,
};
