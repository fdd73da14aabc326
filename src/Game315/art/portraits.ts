import { Enamel } from '../../art/arcade/enamel';
import { addPictures } from '../../art/packaged';
import { painted } from '../../art/painted';
import type { Picture } from '../../engine/picture';
import { MALLETS, ZodiacEnum } from '../common/GameMessage315';
import { mallet } from './mallet';
import { zodiac } from './zodiac';
import type { Mood } from './zodiac/pieces';

export const portraitSize = [140, 160] as const;

/**
 * The pictures of an animal: its whole body, and its limbs alone. The head turns by itself, and the paws lie
 * on the edge of the hole, in front of the mound that hides the rest.
 */
const parts = { all: ['body', 'head'], chest: ['body'], head: ['head'], paws: ['paws'] };

function paint(id: number, mood: Mood, part: keyof typeof parts) {
  const { name, length, field, limbs } = zodiac(id, mood);
  return painted(
    `zodiac ${name} ${part}`,
    portraitSize,
    (c) => {
      const scale = length / field[0];
      c.scale(scale, scale);
      for (const limb of limbs) if (parts[part].includes(limb.name)) limb.paint(new Enamel(c, 1 / scale));
    },
    { margin: 10 },
  );
}

export const portrait = (id: number) => paint(id, 'awake', 'all');
export const chest = (id: number) => paint(id, 'awake', 'chest');
export const head = (id: number, mood: Mood = 'awake') => paint(id, mood, 'head');
export const paws = (id: number) => paint(id, 'awake', 'paws');

/** Height of the neck on the picture, as a part of it. */
export const neck = 0.36;

const numbered = (picture: (number: number) => Picture, first: number, last: number) => (frame: string) => {
  const number = /^\d+$/.test(frame) ? Number(frame) : Number.NaN;
  return number >= first && number <= last ? picture(number) : undefined;
};

/** The animals as "0" to "11". */
export const animalAtlas = numbered(portrait, 0, ZodiacEnum.Zodiac_count - 1);

const mallets = numbered(mallet, 1, MALLETS);
addPictures('textures/game_scene315/chuizi', (name) => mallets(name.replace('chuizi', '')));
