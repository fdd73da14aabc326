import { stage } from '../../engine';

/** Room for the titles, left of an activity's picture. */
export const rail = 230;
/** The jade around the picture. */
export const frame = 9;
/** The panel fits the screen, of which an activity's picture takes the same part everywhere. */
export const panelSize = () => [rail + 0.76 * stage.width + frame, 0.78 * stage.height + 2 * frame] as const;
