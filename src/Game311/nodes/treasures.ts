/*
 * Describes the two rewards that show a picture with a number, and the announcement of a boss. The
 * numbers are empty here, and the components of the rewards get their labels by name. The
 * announcement stacks a dark cover, a red tide, the shadows with their eyes and a band of words,
 * and one clip moves all of it together.
 */
import { text } from '../../art';
import { creatureNode } from '../../art/arcade/creature';
import { colour, numeric } from '../../art/colours';
import { plain } from '../../art/parts/notices';
import {
  AnimationPlayer,
  delay,
  easeOut,
  fadeTo,
  Label,
  type NodeData,
  part,
  scaleTo,
  sequence,
  spawn,
  use,
} from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { bossBand, emberEye, redTide } from '../art/boss';
import { creatureOf } from '../art/fish';
import { chest, present } from '../art/treasure';
import { FishType, UIZOrder } from '../common/GameDefine311';
import { BossDie, GiftNode } from '../widgets';

/**
 * The name is also the path by which the component finds the label, so both must change together.
 */
const figure = (name: string, y: number) =>
  text('', 44, colour.gold200, {
    name,
    pos: [0, y],
    style: { bold: true, outline: { color: 0x5a180f, width: 8 } },
  });

export const treasures: NodeData[] = [
  {
    name: 'bossDie',
    z: UIZOrder.COIN_Z_ORDER,
    components: [use(BossDie, { boss_rote: part(Label, 'multiple') })],
    children: [{ sprite: { picture: chest() } }, figure('multiple', -66)],
  },
  {
    name: 'giftNode',
    z: UIZOrder.COIN_Z_ORDER,
    components: [use(GiftNode, { gift_text: part(Label, 'count') })],
    children: [{ sprite: { picture: present() } }, figure('count', -66)],
  },
];

/** The shadows of all three bosses, because the server does not tell which of them will come. */
const shadows = (
  [
    [FishType.FT_BLOOD_ZHANGYU, 0, 124, 0.92],
    [FishType.FT_BLOOD_SHARK, 370, 70, 0.8],
    [FishType.FT_BOSS_JINCHAN, -340, 68, 0.72],
  ] as const
).map(([kind, x, y, scale]) =>
  creatureNode(creatureOf(kind), {}, { pos: [x, y], scale, tint: 0x16060a, opacity: 235 }),
);
/**
 * The eyes are not children of the shadows, so their places must follow when a shadow is moved or
 * scaled. The pair at -389 and -291 lies 49 to either side of the shadow at -340, and the shadow
 * at 370 has a single eye at 494.
 */
const eyes = [
  [-38, 150],
  [38, 150],
  [-389, 121],
  [-291, 121],
  [494, 83],
].map(([x, y]): NodeData => ({ pos: [x, y], sprite: { picture: emberEye() } }));

const edge = { bold: true, outline: { color: numeric('#5A180F'), width: 12 } } as const;

/** The band opens from its middle, and closes by itself. */
const comes = () =>
  sequence(
    spawn(fadeTo(0, 255), scaleTo(0, 1, 0.04)),
    scaleTo(0.25, 1, 1).eased(easeOut),
    delay(3.5),
    fadeTo(0.25, 0),
  );

/**
 * The clip takes 4 seconds: 0.25 to open, 3.5 to stay and 0.25 to fade. It leaves the node
 * transparent and does not deactivate it. Its first step sets the opacity back to 255, without
 * which a second showing could not be seen.
 */
export const bossComing: NodeData = {
  name: 'bossComing',
  align: wholeScreen,
  z: UIZOrder.BOSS_COMING_Z_ORDER,
  active: false,
  components: [use(AnimationPlayer, { clips: { Boss_Coming: comes } })],
  children: [
    { name: 'Image_black', align: wholeScreen, sprite: { picture: plain('rgba(20,4,8,.42)') } },
    { name: 'Image_warning', sprite: { picture: redTide() } },
    ...shadows,
    ...eyes,
    {
      name: 'Image_2_0',
      align: { left: 0, right: 0, centerY: -40 },
      size: [1280, 190],
      sprite: { picture: bossBand() },
      children: [
        text('首领来袭', 88, colour.gold200, {
          pos: [-92, 0],
          style: { ...edge, serif: true, letterSpacing: 10 },
        }),
        text('', 80, '#FFFDF3', { name: 'boss_mul_text', pos: [250, 0], style: edge }),
      ],
    },
  ],
};
