import { playBand } from '../../../art/marks/bands';
import { claimBurst } from '../../../art/marks/claim';
import { paperPlane } from '../../../art/marks/plane';
import {
  type Action,
  AnimationPlayer,
  type Clip,
  call,
  delay,
  easeIn,
  easeOut,
  fadeIn,
  fadeOut,
  moveBy,
  type NodeData,
  onPart,
  place,
  scaleTo,
  sequence,
  spawn,
  use,
} from '../../../engine';

const onBand = (action: Action) => onPart('band', action);
const appear = (seconds: number) =>
  sequence(
    call((node) => {
      node.opacity = 0;
      node.scaleX = 0.3;
    }),
    spawn(fadeIn(seconds), scaleTo(seconds, 1).eased(easeOut)),
  );
const leave = () => sequence(delay(0.55), fadeOut(0.25));

/** Shows the name of the play over the cards for a moment. */
const banner: Clip = () => onBand(sequence(appear(0.18), leave()));

/** A paper plane crosses the table, followed by the name. */
const aircraft: Clip = () =>
  spawn(
    onPart(
      'plane',
      sequence(place(-330, -30), fadeIn(0), moveBy(0.7, 660, 60).eased(easeOut), fadeOut(0.15)),
    ),
    onBand(sequence(call(hidden), delay(0.2), appear(0.18), leave())),
  );

/** The sun falls on the table, and then the name appears. */
const bomb: Clip = () =>
  spawn(
    onPart(
      'burst',
      sequence(
        call((node) => {
          node.opacity = 0;
          node.scale = 4.5;
        }),
        spawn(fadeIn(0.14), scaleTo(0.16, 1.5).eased(easeIn)),
        spawn(scaleTo(0.5, 2.1).eased(easeOut), sequence(delay(0.2), fadeOut(0.35))),
      ),
    ),
    onBand(sequence(call(hidden), delay(0.16), appear(0.12), leave())),
  );

function hidden(node: { opacity: number }) {
  node.opacity = 0;
}

const band: NodeData = { name: 'band', pos: [0, -44], sprite: { picture: playBand('顺子') } };

/** The animations over a player's cards, by the names of their nodes and clips. */
export const momentNodes: readonly NodeData[] = [
  moment('AniNodeLian', 'liandui', banner),
  moment('AniNodeAir', 'aircraft', aircraft, [
    { name: 'plane', opacity: 0, sprite: { picture: paperPlane() } },
  ]),
  moment('AniNodeOne', 'oneline', banner),
  moment('AniNodeBoom', 'bomb', bomb, [{ name: 'burst', opacity: 0, sprite: { picture: claimBurst() } }]),
];

function moment(name: string, clipName: string, clip: Clip, behind: NodeData[] = []): NodeData {
  return {
    name,
    active: false,
    components: [use(AnimationPlayer, { clips: { [clipName]: clip } })],
    children: [...behind, band],
  };
}
