/*
 * Importing this makes later masks a filled `Graphics` square, not a sprite.
 */
import 'pixi.js/graphics';
import { Graphics } from 'pixi.js';
import { mask } from './mask';

export { CanvasRenderer } from 'pixi.js';

mask.make = () => new Graphics().rect(0, 0, 1, 1).fill(0xffffff);
