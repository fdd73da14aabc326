import { markAtlas } from '../../../art/marks/atlas';
import { readySeal } from '../../../art/parts/badges';
import {
  type ComponentClass,
  DigitLabel,
  Label,
  type NodeData,
  node,
  part,
  type Receivers,
  to,
  use,
} from '../../../engine';
import { type HeadLook, playerHead } from './playerHead';
import type { SeatHead } from './SeatHead';

/** Names of the nodes of a head; a game may use others. */
const usualNames = {
  /** Holds everything that belongs to a player. */
  back: 'head',
  nick: 'TextNick',
  gold: 'TextGold',
  state: 'ImageTuoGuan',
  /** The offer of the free seat. A path with `..` leads to one beside the head. */
  seat: 'ImageSeat',
};

interface HeadParts<T extends SeatHead> extends HeadLook {
  view: number;
  names?: Partial<typeof usualNames>;
  /** The game's marks on the picture, which leave with the player, and other nodes of the head. */
  marks?: readonly NodeData[];
  around?: readonly NodeData[];
  /** Further properties of the game's component. */
  bind?: Parameters<typeof use<T>>[1];
  /** Whether the head can't be pressed, as on results. */
  isStill?: boolean;
}

/** The head of a player, with name and money on a plate, and all its marks. */
export function headNode<T extends SeatHead>(
  type: ComponentClass<T>,
  { view, names, marks = [], around = [], bind, isStill = false, ...look }: HeadParts<T>,
  place: NodeData,
): NodeData {
  const { size } = look;
  const { back, nick, gold, state, seat } = { ...usualNames, ...names };
  const click = (what: string) => (isStill ? null : to<SeatHead>(type.id, 'onclickevent', what));
  // It is wider than the smallest picture, and must not reach the money beside that.
  const stateX = look.words.side === 'right' ? Math.min(0, size / 2 - 40) : 0;
  const stateMark: NodeData = { name: state, pos: [stateX, 16 - size / 2], scale: 0.9, sprite: {} };
  const common = use<SeatHead>(type, {
    viewChair: view,
    nameBeside: look.words.side === 'right' ? look.words.width : 0,
    m_pImgHead: node(`${back}/ImageHead`),
    m_pHeadBack: node(back),
    m_pGameAtlas: markAtlas,
    m_pTextNick: part(Label, `${back}/${nick}`),
    m_pTextGold: part<Label | DigitLabel>(look.digits ? DigitLabel : Label, `${back}/money/${gold}`),
    m_pImgGold: node(`${back}/money/ImageGold`),
    m_pImgSeat: node(seat),
    turnLight: node(`${back}/light`),
    stateMark: node(`${back}/${state}`),
    marks: [
      ...[...marks, stateMark].map(({ name }) => node(`${back}/${name}`)),
      ...around.map(({ name = '' }) => node(name)),
    ],
  });
  return {
    name: 'HeadNodeUI',
    size: [size, size],
    ...place,
    components: [{ ...common, set: { ...common.set, ...bind } }],
    children: [
      {
        name: back,
        size: [size, size],
        button: { click: click('head') },
        children: [...playerHead(look, { nick, gold }), ...marks, stateMark],
      },
      ...(seat.startsWith('..')
        ? []
        : [{ ...freeSeat(seat, click('seat')), pos: [0, (size - seatSize) / 2] as const }]),
      ...around,
    ],
  };
}

/** The tick of a player who is ready, on the corner of the picture where neither face nor other marks are. */
export const readyTick = (size: number): NodeData => ({
  name: 'Ready',
  pos: [4 - size / 2, 14 - size / 2],
  active: false,
  sprite: { picture: readySeal() },
});

const seatSize = 92;

/** A free seat: an onlooker can take it, and a player can invite a friend to it. */
export const freeSeat = (name: string, click: Receivers): NodeData => ({
  name,
  size: [seatSize, seatSize],
  sprite: {},
  button: { click },
});
