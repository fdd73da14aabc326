/*
 * Builds the trees of both loading overlays from one layout, so they differ only in their
 * component, scenery, plate and ink. `overlay` binds its nodes to the fields that SceneLoading
 * writes: the tile and name of the game, the bar, the percentage and the tip. The texts and the
 * tile start empty except for the tip, whose general request to wait stays when a game has no tip
 * of its own.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { progressBar } from '../../art/controlNodes';
import { feltPlate } from '../../art/parts/plates';
import { listRow } from '../../art/parts/rows';
import { lobbyScene } from '../../art/scenery/daylight';
import { felt } from '../../art/scenery/felt';
import { backdrop } from '../../art/scenery/field';
import {
  BlockInput,
  type ComponentClass,
  Label,
  type NodeData,
  type Picture,
  ProgressBar,
  part,
  prefab,
  Sprite,
  use,
} from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { wholeScreen } from '../../Public/popupNodes';
import { FishLoadingLayer } from './FishLoadingLayer';
import { GameLoadingLayer } from './GameLoadingLayer';
import type { SceneLoading } from './SceneLoading';

interface Ground {
  scenery: Picture;
  /** The ground of the tip, so that it can be read in front of the hills. */
  plate: Picture;
  /**
   * Colour of the tip and of the percentage. The latter stands on the scenery itself, so the ink
   * must be readable there as well as on the plate.
   */
  ink: string;
}

/** A loading overlay: the game's tile over scenery, and below it the progress and a tip. */
function overlay(type: ComponentClass<SceneLoading>, { scenery, plate, ink }: Ground): NodeData {
  // Paths from the root of the overlay to the nodes below. They must follow the names there, so
  // moving the tip out of the plate would change "plate/tip".
  const parts = {
    progressBar: part(ProgressBar, 'progress'),
    precentLabel: part(Label, 'percent'),
    loadingmsgLabel: part(Label, 'plate/tip'),
    picture: part(Sprite, 'game'),
    gameName: part(Label, 'game/name'),
  };
  // The name lies over the lower part of the tile, and the shadow sets it off from the picture.
  const nameStyle = { bold: true, shadow: { color: 0, alpha: 0.5, blur: 4, y: 2 } };
  return {
    name: type.id,
    active: false,
    z: Z_ORDER.wait,
    align: wholeScreen,
    components: [use(BlockInput), use(type, parts)],
    children: [
      backdrop(scenery),
      {
        name: 'game',
        pos: [0, 110],
        size: [227, 213],
        scale: 1.3,
        sprite: {},
        children: [text('', 30, textOn.dark, { name: 'name', pos: [0, -81], style: nameStyle })],
      },
      // Both together stand in the middle, clear of the hills.
      progressBar(440, { name: 'progress', pos: [-32, -80] }),
      text('', 24, ink, { name: 'percent', pos: [204, -80], anchor: [0, 0.5], style: { bold: true } }),
      {
        name: 'plate',
        pos: [0, -180],
        size: [800, 96],
        sprite: { picture: plate },
        children: [
          text('正在加载游戏资源，请稍候', 24, ink, {
            name: 'tip',
            size: [750, 36],
            style: { overflow: 'wrap' },
          }),
        ],
      },
    ],
  };
}

/**
 * Plate and ink belong together: a change of one calls for a look at the other.
 */
export const gameLoadingLayer = prefab(
  overlay(GameLoadingLayer, { scenery: lobbyScene(), plate: listRow(), ink: textOn.paper }),
);

export const fishLoadingLayer = prefab(
  overlay(FishLoadingLayer, { scenery: felt('cards'), plate: feltPlate('cards'), ink: textOn.dark }),
);
