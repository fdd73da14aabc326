/*
 * Supplies the tool pictures by name and registers this lookup under a texture path. The table
 * holds functions, so a picture is made only when its name is asked for.
 */
import { addPictures } from '../../art/packaged';
import { roundButton, roundLooks } from '../../art/parts/roundButton';
import type { Picture } from '../../engine/picture';
import { aimMark, goldTool } from './tools';

const AUTO = 'lightning-fill';
const AIM = 'crosshair-fill';
const size = 72;
const faded = (icon: typeof AUTO) => roundLooks(icon, 'felt', size).off!.picture as Picture;

/** The pictures of the tools by their names: off, on, and locked until aiming ends. */
const pictures: Record<string, () => Picture> = {
  aim: aimMark,
  tools_ai_1: () => roundButton(AUTO, 'felt', size),
  tools_ai_3: () => goldTool(AUTO, size),
  tools_ai_gray: () => faded(AUTO),
  tools_ai_3_gray: () => faded(AUTO),
  tools_aim_1: () => roundButton(AIM, 'felt', size),
};

/**
 * Unknown names give undefined. The check for own keys keeps inherited names such as toString from
 * being called as pictures.
 */
export const atlas311 = (name: string) => (Object.hasOwn(pictures, name) ? pictures[name]() : undefined);
addPictures('textures/fish/image', atlas311);
