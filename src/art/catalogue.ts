import type { Picture } from '../engine/picture';
import { partSheets } from './parts/sheet';
import { lobbyScene, logonScene } from './scenery/daylight';
import { felt } from './scenery/felt';
import { logonHero } from './scenery/hero';
import { resultHills } from './scenery/result';

/** Everything that is painted, for the gallery and for tests; no screen needs this. */
export const sheets: Record<string, () => Picture[]> = {
  ...partSheets,
  scenery: () => [
    logonScene(),
    lobbyScene(),
    felt('mahjong'),
    felt('cards'),
    logonHero(),
    resultHills('won'),
    resultHills('lost'),
  ],
};

export function allPictures(): Picture[] {
  return Object.values(sheets).flatMap((pictures) => pictures());
}
