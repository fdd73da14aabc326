export type Brush = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/**
 * A picture painted by code. `paint` fills a field of w × h design units whose
 * origin is the top left corner; the renderer chooses the pixels.
 */
export interface Picture {
  /** Unique among all pictures; painted textures are kept under it. */
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /**
   * A stretching picture (panel, button face) is painted anew for the size of
   * the node that shows it; any other is painted at its own size and scaled.
   */
  readonly stretches?: boolean;
  /** One colour all over: its few pixels serve every size. */
  readonly isPlain?: boolean;
  /** Room for shadow and glow around the field, in design units; not part of the size. */
  readonly margin?: number;
  /** Painted at once with others: a graphics card takes its time to change from one canvas to the next. */
  readonly sheet?: Sheet;
  paint(c: Brush, w: number, h: number): void;
}

/** Pictures of one size that are seen together, and never in part as a progress bar's is. */
interface Sheet {
  readonly name: string;
  readonly pictures: readonly Picture[];
}

/** Finds pictures by frame name, as an atlas does; a missing frame is undefined. */
export type PictureSource = (frame: string) => Picture | undefined;
