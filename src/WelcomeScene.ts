/*
 * Describes the welcome scene as a prefab: scenery, hero and a health notice placed 17 above the
 * lower edge. Both pictures are made once, when the module loads.
 */
import { logonScene } from './art/scenery/daylight';
import { logonHero } from './art/scenery/hero';
import { prefab } from './engine';

const scenery = logonScene();
const hero = logonHero();

export const welcomeScene = prefab({
  name: 'Canvas',
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  children: [
    { name: 'scenery', sprite: { picture: scenery } },
    { name: 'hero', sprite: { picture: hero } },
    {
      name: 'health',
      align: { bottom: 17, centerX: 0 },
      label: {
        text: '抵制不良游戏，拒绝盗版游戏。适度游戏益脑，沉迷游戏伤身。',
        fontSize: 20,
        color: 0x4e3d30,
      },
    },
  ],
});
