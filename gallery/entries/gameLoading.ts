/*
 * Shows the loading layers of the lobby, for a game and for the fishing game, stopped at a chosen
 * state. For a game, the layer is shown first and its bar, percentage and tip are then
 * overwritten.
 */
import { g_the_global_data } from '../../src/base/class_global_data';
import { FishLoadingLayer } from '../../src/Lobby/loading/FishLoadingLayer';
import { GameLoadingLayer } from '../../src/Lobby/loading/GameLoadingLayer';
import { fishLoadingLayer, gameLoadingLayer } from '../../src/Lobby/loading/sceneLoading.prefab';
import { staged } from '../staged';

const tip =
  '牌局里长按任意一张牌，可以看到桌面上已经打出了几张。听牌以后，系统会提示您可以胡哪些牌，以及每种牌还剩下多少张。';

const game = (name: string, kind: number, part: number, message = '') =>
  staged(`game loading, ${name}`, 'lobby', [gameLoadingLayer], (scene) => {
    const layer = scene.getComponentBelow(GameLoadingLayer)!;
    g_the_global_data.m_MapGameName.add(205, 'Torvan麻将');
    layer.show(kind);
    layer.progressBar.progress = part;
    // The product is not rounded, so `part` should be a fraction that gives a whole number, as
    // 0.62 gives 62%.
    layer.precentLabel.text = `${100 * part}%`;
    // Without a message, the tip stays as `show` left it.
    if (message) layer.loadingmsgLabel.text = message;
  });

export default [
  game('mahjong', 205, 0.62),
  game('long tip', 108, 0.99, tip),
  game('no picture', 0, 0.05),
  staged('fish loading', 'lobby', [fishLoadingLayer], (scene) => {
    scene.getComponentBelow(FishLoadingLayer)!.show();
  }),
];
