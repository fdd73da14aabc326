import type { tagUserData } from '../base/GlobalDef';
import { Component, type Node, type NodeData, node, part, to, use } from '../engine';
import { HN_MODE_INVITE, HN_MODE_NORMAL, HN_MODE_SIT } from '../Public/Constant';
import type { Seat, SeatHead } from './panels';
import { TableScene } from './TableScene';
import { usualNodes } from './TableTraits';
import { overlayParts, tableOverlays } from './tableNodes';
import { usualTalk } from './usualTalk';

const modes: Record<number, string> = {
  [HN_MODE_NORMAL]: '',
  [HN_MODE_SIT]: 'sit',
  [HN_MODE_INVITE]: 'invite',
};

/** For tests: says in words what a head shows. */
export class TestHead extends Component implements SeatHead {
  static override id = 'test/Head';
  m_nMode = HN_MODE_NORMAL;
  user = 0;
  mark = '';

  Clear() {
    this.mark = '';
  }
  SetMode(mode: number) {
    this.m_nMode = mode;
  }
  SetUserData({ dwUserID }: tagUserData) {
    this.user = dwUserID;
  }
  SetOffline(on: boolean) {
    this.mark = on ? ' offline' : '';
  }
  SetTuGuan(on: boolean) {
    this.mark = on ? ' trustee' : '';
  }
  get shown() {
    if (!this.node.active) return '-';
    return modes[this.m_nMode] || this.user + this.mark;
  }
}

/** For tests: the smallest game that can stand on the common table. */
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
    setBgVolume: () => this.hear('volume'),
    stopBgMusic: () => this.hear('silence'),
    playBtnClick: () => {},
    PlayTalkEffect: (...voice: unknown[]) => this.hear('voice', ...voice),
  };
  readonly traits = {
    kind: 205,
    name: '小试',
    chairs: 4,
    ownView: 2,
    rightViews: [0, 1],
    showsBroadcasts: false,
    frameRate: 60,
    nodes: usualNodes,
    say: usualTalk,
  };

  /** Forgets what was heard, and gives it. */
  listen() {
    return this.heard.splice(0);
  }

  override Clear() {
    this.hear('clear');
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
    }),
  ],
  children: [
    ...views.flatMap((view) => [
      { name: `head${view}`, components: [use(TestHead)] },
      { name: `ready${view}`, size: [10, 10] as const },
    ]),
    { ...button('ButtonReady', '准备'), pos: [200, 0] },
    { ...button('ButtonChangeTable', '换桌'), pos: [-200, 0] },
    button('ButtonChat', 'talk'),
    { name: 'ImageBottom', children: [button('ButtonDiss', 'disroom')] },
    ...tableOverlays(TestTable.id, 4),
  ],
};
