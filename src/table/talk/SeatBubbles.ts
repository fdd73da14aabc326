import { games } from '../../base/games';
import { type Node, type Point, stage } from '../../engine';
import type { Table } from '../Table';
import type { SeatHead } from '../widgets/seats/SeatHead';
import { ChatNode } from './ChatNode';

/** Distance between a picture on the right and its bubble. */
const gap = 14;
/** Half the height of an emotion, so that the screen's edge does not cut it off. */
const faceRoom = 62;
/** Height of the user's own words above the middle of the picture. */
const aboveName = 78;

/** The speech bubbles of the seats. They lie above everything of the game, at the players' pictures. */
export class SeatBubbles {
  /** Move each bubble to the picture of its player. */
  private readonly places: (() => void)[] = [];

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
    // The pictures have their new places only when all that follows the screen has moved.
    table.node.on('size', () => table.scheduleOnce(this.follow), table);
  }

  /** The bubble for words. The user's own appear above the name, because beside it there may be buttons. */
  forWords(chair: number) {
    const isOwn = this.table.viewOf(chair) === this.table.traits.ownView;
    return this.placed(chair, isOwn ? () => ({ x: 0, y: aboveName }) : this.beside);
  }

  forEmotion(chair: number) {
    return this.placed(chair, this.beside);
  }

  /** Whether the bubble begins at the picture; otherwise it ends there. */
  opensRight(chair: number) {
    return !games[this.table.traits.kind]?.rightViews.includes(this.table.viewOf(chair));
  }

  private readonly follow = () => {
    for (const place of this.places) place?.();
  };

  /** Moves the bubble to the picture, whose place depends on the screen's shape. */
  private placed(chair: number, from: (chair: number, head: SeatHead, bubble: Node) => Point) {
    const view = this.table.viewOf(chair);
    const bubble = this.table.m_pChatNode[view];
    const head = this.table.seatOf(chair)?.m_pHeadNode;
    if (!bubble || !head) return undefined;
    const place = () => {
      const { x, y } = from(chair, head, bubble.node);
      const world = head.node.toWorld(x, y);
      const { x: left, y: height } = this.table.m_pSeatTalk.fromWorld(world.x, world.y);
      const highest = stage.height / 2 - faceRoom;
      bubble.node.setPosition(left, Math.min(highest, Math.max(-highest, height)));
    };
    this.places[view] = place;
    place();
    return bubble;
  }

  /** The place beside the picture, and beside the name if that stands on its right. */
  private readonly beside = (chair: number, { node, nameBeside }: SeatHead, bubble: Node): Point => ({
    x: this.opensRight(chair) ? nameBeside : -node.width / 2 - gap - bubble.width,
    y: 0,
  });
}
