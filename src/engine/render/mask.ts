import { Container, Sprite, Texture } from 'pixi.js';

/** Makes a mask of one unit, to be placed and scaled. The canvas renderer sets another kind. */
export const mask = {
  make: (): Container => new Container({ children: [new Sprite(Texture.WHITE)] }),
};
