import { type Node, type Point, stage } from '../../engine';
import type { SeatHead } from '../panels';
import type { Table } from '../Table';
import { ChatNode } from './ChatNode';

/** From a picture on the right to the bubble that ends before it. */
const gap = 14;
/** Half the height of an emotion, which shall not be cut off by the screen's edge. */
const faceRoom = 62;
/** Above the own picture's middle. */
const aboveName = 78;

/** A bubble for each seat. They lie above all that is played, and follow the pictures. */
export class SeatBubbles {
  constructor(private readonly table: Table) {}

  load() {
    const { table } = this;
    table.seats.forEach((_, view) => {
      const bubble = table.CreateChatNode();
      bubble.active = false;
      bubble.name = `ChatNode${view}`;
      table.m_pSeatTalk.addChild(bubble);
      table.m_pChatNode[view] = bubble.getComponent(ChatNode)!;
    });
  }

  /** Own words stand above the name: beside it are the buttons that the player may need now. */
  forWords(chair: number) {
    const isOwn = this.table.viewOf(chair) === this.table.traits.ownView;
    return this.placed(chair, isOwn ? () => ({ x: 0, y: aboveName }) : this.beside);
  }

  forEmotion(chair: number) {
    return this.placed(chair, this.beside);
  }

  /** Whether what is said there begins at the picture; else it ends there. */
  opensRight(chair: number) {
    return !this.table.traits.rightViews.includes(this.table.viewOf(chair));
  }

  /** Wherever the screen's shape has put the picture. */
  private placed(chair: number, from: (chair: number, head: SeatHead, bubble: Node) => Point) {
    const bubble = this.table.m_pChatNode[this.table.viewOf(chair)];
    const head = this.table.seatOf(chair)?.m_pHeadNode;
    if (!bubble || !head) return undefined;
    const { x, y } = from(chair, head, bubble.node);
    const world = head.node.toWorld(x, y);
    const place = this.table.m_pSeatTalk.fromWorld(world.x, world.y);
    const highest = stage.height / 2 - faceRoom;
    bubble.node.setPosition(place.x, Math.min(highest, Math.max(-highest, place.y)));
    return bubble;
  }

  /** The name may stand on the picture's right. */
  private readonly beside = (chair: number, { node, nameBeside = 0 }: SeatHead, bubble: Node): Point => ({
    x: this.opensRight(chair) ? nameBeside : -node.width / 2 - gap - bubble.width,
    y: 0,
  });
}
