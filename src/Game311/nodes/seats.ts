/*
 * Lays out what belongs to each of the four seats: the player's panel, the cannon and the signs
 * near it, which all start inactive. Each hangs on a node without size that `corner` aligns to the
 * seat's side and edge, so it keeps its distance on any screen. Offsets within are mirrored for
 * the right seats, and cannons and arrows are turned round for the upper ones. Components get
 * their parts by names that contain the seat number.
 */
import { text, toolButton } from '../../art';
import { stakePlate } from '../../art/arcade/gauges';
import { colour, textOn } from '../../art/colours';
import { digits } from '../../art/digits';
import { coin } from '../../art/parts/money';
import { feltPlate } from '../../art/parts/plates';
import { playerFrame } from '../../art/playerPictures';
import {
  AnimationPlayer,
  DigitLabel,
  easeInOut,
  Label,
  moveBy,
  type NodeData,
  node,
  part,
  repeatForever,
  Sprite,
  sequence,
  to,
  use,
} from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { barrel, barrelAnchor, barrelSize } from '../art/barrel';
import { cannonBase } from '../art/cannonBase';
import { hereArrow } from '../art/tools';
import { Cannon } from '../Cannon';
import { UIZOrder } from '../common/GameDefine311';
import { HeadNode } from '../HeadNode';

/**
 * The order counts: the lists made from it are indexed by seat.
 */
const seats = [0, 1, 2, 3] as const;
/** Seats 0 and 1 hang on the lower corners, 2 and 3 on the upper ones. */
const isRight = (seat: number) => seat === 1 || seat === 2;
const isTop = (seat: number) => seat > 1;

/** A node without size at a distance from the seat's side and edge. */
const corner = (seat: number, fromSide: number, fromEdge: number): NodeData => ({
  size: [0, 0],
  align: { [isRight(seat) ? 'right' : 'left']: fromSide, [isTop(seat) ? 'top' : 'bottom']: fromEdge },
});

const panel = (seat: number): NodeData => {
  /** A place beside the panel's middle, outwards and up. */
  const at = (inwards: number, up = 0) => [isRight(seat) ? -inwards : inwards, up] as const;
  // Name and gold begin beside the head and grow inwards. On a left seat they start at their left
  // end, on a right seat at their right end, so a long number does not run over the head.
  const anchor = [isRight(seat) ? 1 : 0, 0.5] as const;
  // The node lies 160 from the side and the head 100 further out, so the head's middle is 60 from
  // the side on the left and on the right alike.
  return {
    name: `panel${seat}`,
    ...corner(seat, 160, 45),
    active: false,
    children: [
      { pos: at(14), size: [200, 58], sprite: { picture: feltPlate('cards') } },
      {
        name: 'head',
        pos: at(-100),
        size: [70, 70],
        sprite: { picture: playerFrame() },
        button: { click: to(HeadNode, 'onClickHead', String(seat)) },
        children: [{ name: 'picture', size: [63, 63], sprite: {} }],
      },
      text('', 22, textOn.dark, {
        name: 'name',
        pos: at(-54, 13),
        anchor,
        size: [150, 28],
        style: { bold: true, overflow: 'clip', align: isRight(seat) ? 'right' : 'left' },
      }),
      { pos: at(-43, -14), sprite: { picture: coin(22) } },
      {
        name: 'gold',
        pos: at(-26, -14),
        anchor,
        components: [use(DigitLabel, { digits: digits('purse') })],
      },
    ],
  };
};

/**
 * The lists run in seat order, so the same index in all four belongs to one panel. A click on a
 * head brings its seat as a string.
 */
export const headNode: NodeData = {
  name: 'headNode',
  align: wholeScreen,
  z: UIZOrder.HEAD_Z_ORDER,
  components: [
    use(HeadNode, {
      panelInfo: seats.map((seat) => node(`panel${seat}`)),
      playerHead: seats.map((seat) => part(Sprite, `panel${seat}/head/picture`)),
      playerName: seats.map((seat) => part(Label, `panel${seat}/name`)),
      playerGold: seats.map((seat) => part(DigitLabel, `panel${seat}/gold`)),
    }),
  ],
  children: seats.map(panel),
};

const cannon = (seat: number): NodeData => {
  // Only the base and the barrel are turned towards the pond. The plate and the stake stay
  // unturned, so that the number can be read at the upper seats.
  const up = isTop(seat) ? 180 : 0;
  /** The upper cannons reach over their edge as far as the lower ones. */
  const fromPivot = (fromEdge: number) => (isTop(seat) ? 48 - fromEdge : fromEdge - 48);
  // The x is not mirrored, so minus is on the left at every seat. Both buttons start hidden, and
  // the component gets them by name.
  const step = (name: string, icon: 'minus-bold' | 'plus-bold', x: number, method: 'lvDown' | 'lvUp') =>
    toolButton(icon, 'felt', {
      name,
      pos: [x, isTop(seat) ? 14 : -14],
      size: [52, 52],
      active: false,
      click: to(Cannon, method),
    });
  // The pivot is 48 from the edge, and `fromPivot` turns a distance from the edge into an offset
  // from it. For the plate, 21 gives -27 at a lower seat and 27 at an upper one, which is 21 from
  // the edge in both cases.
  return {
    name: `cannon${seat}`,
    ...corner(seat, 410, 48),
    z: UIZOrder.CANNON_Z_ORDER,
    active: false,
    components: [
      use(Cannon, {
        fireNode: node('fire'),
        fireAnimNode: node('fire/barrel'),
        bulletScore: part(Label, 'stake'),
        downButtonNode: node('Button_LvDown'),
        upButtonNode: node('Button_LvUp'),
        buttonBg: part(Sprite, 'plate'),
      }),
    ],
    children: [
      { pos: [0, fromPivot(42)], rotation: up, sprite: { picture: cannonBase() } },
      {
        name: 'fire',
        rotation: up,
        children: [
          { name: 'barrel', size: barrelSize, anchor: barrelAnchor, sprite: { picture: barrel(1) } },
        ],
      },
      { name: 'plate', pos: [0, fromPivot(21)], sprite: { picture: stakePlate(false) } },
      text('', 24, textOn.darkNumber, { name: 'stake', pos: [0, fromPivot(21)], style: { bold: true } }),
      step('Button_LvDown', 'minus-bold', -100, 'lvDown'),
      step('Button_LvUp', 'plus-bold', 100, 'lvUp'),
    ],
  };
};

export const cannons = seats.map(cannon);

/**
 * The outer node has no size and only holds the place, in line with the cannon at 410 from the
 * side. The plate is centred on it.
 */
const sign = (
  name: string,
  words: string,
  seat: number,
  fromEdge: number,
  paint: string,
  z: number,
): NodeData => ({
  name: `${name}${seat}`,
  ...corner(seat, 410, fromEdge),
  z,
  active: false,
  children: [
    {
      size: [148, 42],
      sprite: { picture: feltPlate('cards') },
      children: [text(words, 22, paint, { style: { bold: true } })],
    },
  ],
});

/**
 * Gives a flat list with three nodes for each seat in turn. The waiting sign is at 45, about where
 * the cannon stands, while the sign for missing gold and the arrow are further into the pond,
 * clear of it.
 */
export const signs = seats.flatMap((seat): NodeData[] => [
  sign('waitFlag', '等待加入', seat, 45, textOn.dark, UIZOrder.WAIT_FLAG_Z_ORDER),
  sign('noMoneyFlag', '金币不足', seat, 174, colour.red300, UIZOrder.NO_MONEY_FLAG_Z_ORDER),
  {
    name: `anim_position${seat}`,
    ...corner(seat, 410, 186),
    z: UIZOrder.HINT_SELF_Z_ORDER,
    active: false,
    children: [
      {
        name: 'arrow',
        rotation: isTop(seat) ? 180 : 0,
        sprite: { picture: hereArrow() },
        components: [
          use(AnimationPlayer, {
            clips: {
              // The two moves cancel each other, so the arrow is back at its start after 0.8
              // seconds and does not drift however long it repeats.
              position_info: () =>
                repeatForever(
                  sequence(moveBy(0.4, 0, 14).eased(easeInOut), moveBy(0.4, 0, -14).eased(easeInOut)),
                ),
            },
          }),
        ],
      },
    ],
  },
]);
