import { BlockInput, type ButtonData, type LabelData, type NodeData, use } from '../engine';
import { colour, numeric, textOn } from './colours';
import type { IconName } from './iconNames';
import { icon as iconPicture } from './icons';
import { roomFor } from './marks/words';
import { type ButtonKind, button, buttonLooks, buttonText } from './parts/button';
import { panel, titlePlate } from './parts/panel';
import { closeButton, closeLooks, type Ground, roundButton, roundLooks } from './parts/roundButton';

/** Where a part stands, what it is called and what else a node can have. */
type Place = Omit<NodeData, 'sprite' | 'label' | 'button'>;
type Click = ButtonData['click'];

/** One line of text in a colour of the palette. */
export function text(
  words: string,
  fontSize: number,
  paint: string,
  place: Place & { style?: LabelData } = {},
) {
  const { style, ...rest } = place;
  return { ...rest, label: { text: words, fontSize, color: numeric(paint), ...style } } satisfies NodeData;
}

/** A button with its words, and an icon before them if one is named. */
export function textButton(
  kind: ButtonKind,
  words: string,
  { click, icon, fontSize, ...place }: Place & { click?: Click; icon?: IconName; fontSize?: number },
): NodeData {
  const { size = [220, 76], children = [] } = place;
  return {
    ...place,
    size,
    sprite: { picture: button(kind) },
    button: { click, looks: buttonLooks(kind) },
    children: [...face(words, fontSize ?? (size[1] >= 70 ? 32 : 28), buttonText(kind), icon), ...children],
  };
}

/** Icon and words side by side, in the middle of a button's face, which ends above its lip. */
function face(words: string, fontSize: number, paint: string, icon?: IconName): NodeData[] {
  const letterSpacing = /^[⺀-鿿]{2}$/.test(words) && !icon ? fontSize / 5 : 0;
  const name = (x: number) =>
    text(words, fontSize, paint, { name: 'text', pos: [x, 3], style: { bold: true, letterSpacing } });
  if (!icon) return [name(0)];
  // An even size keeps the icon's edges on whole pixels.
  const iconSize = 2 * Math.round(fontSize * 0.61);
  const room = iconSize + fontSize / 3;
  const left = Math.round(-(room + roomFor(words, { size: fontSize })) / 2);
  const picture = iconPicture(icon, paint, iconSize);
  return [{ name: 'icon', pos: [left + iconSize / 2, 3], sprite: { picture } }, name(room / 2)];
}

/** A round tool; its name, if it has one, stands below. */
export function toolButton(
  icon: IconName,
  ground: Ground,
  { click, words, ...place }: Place & { click?: Click; words?: string },
): NodeData {
  const size = place.size?.[0] ?? 56;
  const paint = ground === 'silk' ? colour.ink900 : '#FFF3D3';
  const caption = {
    name: 'text',
    pos: [0, -size / 2 - 16],
    style: { bold: true },
    button: { click },
  } as const;
  const name = words ? [text(words, 20, paint, caption)] : [];
  return {
    touchMargin: 8,
    ...place,
    sprite: { picture: roundButton(icon, ground, size) },
    button: { click, looks: roundLooks(icon, ground, size) },
    children: [...name, ...(place.children ?? [])],
  };
}

/** Units around the cross in which touches still count, so that a thumb hits it on a phone. */
export const closeMargin = 10;

/** A panel with its title and, if it can be closed, the red cross. Both keep to its edges when it grows. */
export function titledPanel(
  title: string,
  {
    close,
    ground,
    ...place
  }: Place & { size: readonly [number, number]; close?: Click; ground?: 'hills' | 'plain' },
): NodeData {
  const plate = Math.max(220, roomFor(title, { size: 32, spacing: 4 }) + 110);
  const cross: NodeData = {
    name: 'close',
    align: { right: -13, top: -13 },
    touchMargin: closeMargin,
    sprite: { picture: closeButton() },
    button: { click: close, looks: closeLooks },
  };
  return {
    ...place,
    sprite: { picture: panel(ground) },
    children: [
      {
        name: 'title',
        align: { centerX: 0, top: -22 },
        size: [plate, 60],
        sprite: { picture: titlePlate() },
        // It stands out above the panel, where a touch would be one beside it.
        components: [use(BlockInput)],
        children: [text(title, 32, textOn.dark, { name: 'text', style: { bold: true, letterSpacing: 4 } })],
      },
      ...(close ? [cross] : []),
      ...(place.children ?? []),
    ],
  };
}
