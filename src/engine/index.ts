export * from './actions';
export type { Align } from './align';
export { guard, isAlive, onError, reportError } from './alive';
export {
  type AudioClip,
  type Body,
  heard,
  musicClip,
  type Sound,
  type Speaker,
  type Strike,
  say,
  soundClip,
  sounds,
  spokenClip,
  together,
} from './audio';
export { Component, type ComponentClass } from './Component';
export { Emitter, type Handler } from './Emitter';
export type { Point, Rect } from './geometry';
export { forgetImages, loadImage } from './images';
export type { Finger } from './input';
export { type BubbleEvent, Node } from './Node';
export type { Picture, PictureSource } from './picture';
export { listenToPointer } from './pointer';
export { instantiate, type NodeData, node, part, prefab, type Use, use } from './prefab';
export { type Receiver, type Receivers, to } from './receiver';
export { Stage, stage } from './Stage';
export { stillOf } from './stillOf';
export { canBeTouched } from './touchable';
export type { ImagePicture, TextStyle } from './visual';
export { AnimationPlayer, type Clip, frames, onPart } from './widgets/AnimationPlayer';
export { BlockInput } from './widgets/BlockInput';
export { Button, type ButtonData, type ButtonLooks, darkens, shrinks } from './widgets/Button';
export { DigitLabel } from './widgets/DigitLabel';
export { EditBox } from './widgets/EditBox';
export { Label, type LabelData } from './widgets/Label';
export { Layout } from './widgets/Layout';
export type { Look } from './widgets/look';
export { looksOf, paintAhead } from './widgets/PaintAhead';
export { ProgressBar } from './widgets/ProgressBar';
export { ScrollView } from './widgets/ScrollView';
export { Slider } from './widgets/Slider';
export { type AnyPicture, Sprite, type SpriteData } from './widgets/Sprite';
export { Toggle, ToggleGroup } from './widgets/Toggle';
export { WebPanel } from './widgets/WebPanel';
