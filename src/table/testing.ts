import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_OPTION, SUB_GF_SCENE } from '../base/GlobalFrame';
import type { struct_room_data } from '../base/lobby_define';
import type { WireRecord } from '../base/record';
import { comes, enter, finish, signIn, welcome } from '../base/room/testing';
import type { FarEnd } from '../base/socket/testing';
import { dice } from '../base/testing/random';
import {
  type ComponentClass,
  DigitLabel,
  Label,
  type Node,
  type NodeData,
  node,
  part,
  Sprite,
  to,
  stage as tree,
  use,
} from '../engine';
import { testStage } from '../engine/testing';
import { HN_MODE_NORMAL, HN_MODE_SIT } from '../Public/Constant';
import type { Seat } from './Seat';
import { TableScene } from './TableScene';
import { type TableTraits, usualNodes } from './TableTraits';
import { overlayParts, tableOverlays } from './tableNodes';
import { usualTalk } from './usualTalk';
import { headNode } from './widgets/seats/headNodes';
import { SeatHead } from './widgets/seats/SeatHead';

/** For tests: the user at a game's table, with a player on each other chair. */
export function sitAt<Scene extends TableScene>(
  type: ComponentClass<Scene>,
  layout: NodeData,
  cbUserStatus: number,
  room: Partial<struct_room_data> = {},
  own = 1,
) {
  const stage = testStage();
  const lines = signIn();
  const { kind, chairs } = new type().traits;
  enter({ _int_game_id: kind, ...room });
  const others = Array.from({ length: chairs }, (_, chair) => chair).filter((chair) => chair !== own);
  /** Lets the user into the room on the last line, and returns what the server can say there. */
  const letIn = () => {
    const line = lines.at(-1)!.accept();
    welcome(line, { wTableID: 2, wChairID: own, cbUserStatus }, chairs);
    for (const wChairID of others) comes(line, 10 + wChairID, { wTableID: 2, wChairID, cbUserStatus });
    finish(line);
    const say = (sub: number, record?: WireRecord) => line.say(MDM_GF_GAME, sub, ...(record ? [record] : []));
    /** Sends the state of the table. */
    const show = (status: number, body: WireRecord | Uint8Array) => {
      line.say(MDM_GF_FRAME, SUB_GF_OPTION, Uint8Array.of(status, 1));
      line.say(MDM_GF_FRAME, SUB_GF_SCENE, body);
    };
    return { line, say, show };
  };
  const server = letIn();
  tree.defineScene(type.id, () => layout);
  tree.loadScene(type.id);
  stage.step(0.1);
  const scene = tree.scene!.getComponent(type)!;
  /** Cuts the line. The user comes back to the seat on another one. */
  const comeBack = () => {
    lines.at(-1)!.drop();
    return letIn();
  };
  return { stage, lines, others, scene, comeBack, ...server };
}

type Box = Node['worldBox'];

/** Whether one of the two boxes covers a part of the other. */
export const isOver = (a: Box, b: Box) =>
  Math.abs(a.x + a.width / 2 - b.x - b.width / 2) < (a.width + b.width) / 2 &&
  Math.abs(a.y + a.height / 2 - b.y - b.height / 2) < (a.height + b.height) / 2;

/** Sends two thousand random messages of the game, with `count` ids from `first` on. */
export function talkNonsense(
  line: FarEnd,
  stage: ReturnType<typeof testStage>,
  first: number,
  count: number,
) {
  const random = dice(first + count);
  const byte = () => (random(2) ? random(4) : random(256));
  for (let round = 0; round < 2000; round++) {
    const bytes = Uint8Array.from({ length: random(4) ? 1200 : random(30) }, byte);
    line.say(MDM_GF_GAME, first + random(count), bytes);
    if (round % 20 === 0) stage.step(0.5);
  }
}

/** All visible nodes of a table: the name, text and picture of each. */
export function visible(scene: TableScene) {
  const seen: [name: string, text?: string | number, picture?: unknown][] = [];
  const look = (node: Node) => {
    if (!node.active) return;
    const { text } = node.getComponent(Label) ?? node.getComponent(DigitLabel) ?? {};
    seen.push([node.name, text, node.getComponent(Sprite)?.picture]);
    node.children.forEach(look);
  };
  look(scene.node);
  return seen;
}

/** All visible nodes of a table, and its data. */
export const picture = (scene: TableScene) => [visible(scene), structuredClone({ ...scene.data })];

/** For tests: a head that can say in words what it shows. */
class TestHead extends SeatHead {
  static override id = 'test/Head';
  private state: string | false = false;

  get shown() {
    if (!this.node.active) return '-';
    if (this.m_nMode !== HN_MODE_NORMAL) return this.m_nMode === HN_MODE_SIT ? 'sit' : 'invite';
    return this.m_nUserID + (this.stateMark.active ? ` ${this.state}` : '');
  }

  protected override showMark(mark: Node, frame: string | false) {
    super.showMark(mark, frame);
    this.state = frame;
  }
}

/** For tests: the smallest game for the common table. */
export class TestTable extends TableScene {
  static override id = 'TestTable';
  headNode: TestHead[] = [];
  readyMarks: Node[] = [];
  heard: unknown[] = [];
  readonly data = {
    m_bTuoGuan: [0, 0, 0, 0],
    m_bDiss: false,
    SetMyChair: (chair: number) => this.hear('chair', chair),
  };
  readonly sounds = {
    init: () => {},
    freeAudios: () => {},
    playBgMusic: () => this.hear('music'),
    stopBgMusic: () => this.hear('silence'),
    playBtnClick: () => {},
    playSecond: () => {},
    PlayTalkEffect: (...voice: unknown[]) => this.hear('voice', ...voice),
  };
  readonly traits = {
    kind: 205,
    chairs: 4,
    ownView: 2,
    showsBroadcasts: false,
    frameRate: 60,
    nodes: usualNodes,
    say: usualTalk,
  } satisfies TableTraits;

  /** Returns the recorded events and empties the list. */
  listen() {
    return this.heard.splice(0);
  }

  override Clear() {
    this.hear('clear');
    super.Clear();
  }

  get seats(): Seat[] {
    return this.headNode.map((m_pHeadNode, view) => ({ m_pHeadNode, m_pImgReady: this.readyMarks[view] }));
  }
  override get rulesText() {
    return '8局';
  }

  private hear(...what: unknown[]) {
    this.heard.push(what.join(' '));
  }
}

const views = [0, 1, 2, 3];
const button = (name: string, command: string): NodeData => ({
  name,
  size: [60, 60],
  button: { click: to(TestTable, 'OnClickEvent', command) },
});

export const testTable: NodeData = {
  name: 'Canvas',
  size: [1280, 720],
  components: [
    use(TestTable, {
      ...overlayParts,
      headNode: views.map((view) => part(TestHead, `head${view}`)),
      readyMarks: views.map((view) => node(`ready${view}`)),
      m_pImgMatchTableHint: node('ImageMatchTableHint'),
    }),
  ],
  children: [
    ...views.flatMap((view) => [
      headNode(TestHead, { view, size: 80, words: { side: 'below', width: 100 } }, { name: `head${view}` }),
      { name: `ready${view}`, size: [10, 10] as const },
    ]),
    { ...button('ButtonReady', '准备'), pos: [200, 0] },
    { ...button('ButtonChangeTable', '换桌'), pos: [-100, 0] },
    button('ButtonChat', 'talk'),
    { name: 'ImageMatchTableHint', active: false },
    { name: 'ImageBottom', children: [button('ButtonDiss', 'disroom')] },
    ...tableOverlays(TestTable.id, 4),
  ],
};
