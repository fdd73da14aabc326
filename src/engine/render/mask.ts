import { Container, Sprite, Texture } from 'pixi.js';

/** Makes what cuts others off at a field of one unit, to be placed and scaled. The canvas renderer needs another. */
export const mask = {
  make: (): Container => new Container({ children: [new Sprite(Texture.WHITE)] }),
};
