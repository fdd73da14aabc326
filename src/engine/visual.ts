import type { Picture } from './picture';

/** What a node shows by itself. The renderer reads these; widgets own and change them. */
export type Visual = PictureVisual | TextVisual;

export interface PictureVisual {
  kind: 'picture';
  /** Nothing is drawn without one. */
  picture: Picture | ImagePicture | null;
  /** The shown part, 0 to 1 of width and height from the left and the bottom; progress bars use it. */
  shownPart?: { width: number; height: number };
}

/** A picture loaded from an address. */
export interface ImagePicture {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly image: CanvasImageSource;
}

export interface TextStyle {
  fontSize: number;
  /** 0xRRGGBB; a label's colour lives here, not in the node's tint. */
  color: number;
  bold: boolean;
  serif: boolean;
  letterSpacing: number;
  lineHeight: number;
  align: 'left' | 'center' | 'right';
  verticalAlign: 'top' | 'center' | 'bottom';
  outline?: { color: number; width: number };
  shadow?: { color: number; alpha: number; blur: number; y: number };
}

export interface TextVisual {
  kind: 'text';
  /** Already broken into the lines that are shown. */
  lines: readonly string[];
  style: TextStyle;
}
