import type { PaintedGame } from '../art/lobby/games';

/** What the whole house has to know of a game. */
export interface Game {
  /** Shown until the server's list names it. */
  name: string;
  /** Also the name of its scripts in the mini game; the rules of its friend rooms are in a `Rule…Layer`. */
  folder: `Game${string}`;
  scene: string;
  /** The views at the right edge of its table: what their players say opens to the left. */
  rightViews: readonly number[];
}

/** The games that this client brings, by kind. Each is played in the editions that list it (`editions/`). */
export const brought = {
  102: { name: '三人斗地主', folder: 'GameSRDDZ', scene: 'GameSceneSRDDZ', rightViews: [0] },
  108: { name: 'Torvan双剑', folder: 'Game108', scene: 'GameScene108', rightViews: [3] },
  110: { name: '二人斗地主', folder: 'Game110', scene: 'GameScene110', rightViews: [0] },
  115: { name: 'Torvan过炸', folder: 'Game115', scene: 'GameScene115', rightViews: [3, 4] },
  119: { name: 'Torvan打十', folder: 'Game119', scene: 'GameScene119', rightViews: [0, 3] },
  121: { name: 'Torvan关牌', folder: 'Game121', scene: 'GameScene121', rightViews: [0] },
  205: { name: 'Torvan麻将', folder: 'Game205', scene: 'GameScene205', rightViews: [0, 1] },
  212: { name: '广东麻将', folder: 'Game212', scene: 'GameScene212', rightViews: [0, 1] },
  311: { name: '捕鱼', folder: 'Game311', scene: 'GameScene311', rightViews: [1, 2] },
  314: { name: '幸运扭蛋', folder: 'Game314', scene: 'GameScene314', rightViews: [] },
  315: { name: '动物世界', folder: 'Game315', scene: 'GameScene315', rightViews: [] },
} satisfies Record<number, Game>;

/** Games that only the servers and other clients have. */
const others = {
  106: { name: '三人斗地主', folder: 'Game106', scene: 'GameScene106', rightViews: [0, 3] },
  107: { name: '干瞪眼', folder: 'Game107', scene: 'GameScene107', rightViews: [0, 4] },
  197: { name: '花牌斗地主', folder: 'Game197', scene: 'GameScene197', rightViews: [0] },
  199: { name: '冰水儿', folder: 'Game199', scene: 'GameScene199', rightViews: [1] },
  298: { name: 'Kelmar麻将', folder: 'Game298', scene: 'GameScene', rightViews: [0, 1] },
  299: { name: 'Vennic麻将', folder: 'Game299', scene: 'GameScene', rightViews: [0, 1] },
} satisfies Record<number, Game>;

const all = { ...brought, ...others };

export type Brought = keyof typeof brought;
export type Kind = keyof typeof all;

/** What the compiler says of a game without a picture. */
type Complete = {
  [kind in Kind]: kind extends PaintedGame | 107 ? Game : 'art/lobby/games.ts lacks its picture';
};

export const games: Readonly<Record<number, Game | undefined>> = all satisfies Complete;
