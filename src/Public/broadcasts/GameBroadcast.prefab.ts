/*
 * Lays out the banner, which stays inactive until `GameBroadcast.show` wakes it.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { broadcastStrip } from '../../art/parts/lobbyBars';
import { Label, node, part, prefab, to, use } from '../../engine';
import { Z_ORDER } from '../overlays/zOrders';
import { GameBroadcast } from './GameBroadcast';

/**
 * The window for the lines is 680 - 76 = 604 wide. `item` stands at 340 - 38 = 302, its right
 * edge, so lines come in from outside the clip.
 */
const width = 680;
/**
 * The background waits at 24, and `show` slides it to 24 - 48 - 5 = -29.
 */
const height = 48;

export const gameBroadcast = prefab({
  name: 'GameBroadcast',
  active: false,
  z: Z_ORDER.strip,
  anchor: [0.5, 1],
  align: { centerX: 0, top: 0 },
  components: [use(GameBroadcast, { bgNode: node('bg'), item: part(Label, 'bg/lines/item') })],
  children: [
    {
      name: 'bg',
      pos: [0, height / 2],
      size: [width, height],
      sprite: { picture: broadcastStrip('felt') },
      button: { click: to(GameBroadcast, 'onClick') },
      children: [
        {
          name: 'lines',
          pos: [18, 0],
          size: [width - 76, height],
          clip: true,
          children: [text('', 22, textOn.dark, { name: 'item', pos: [width / 2 - 38, 0], anchor: [0, 0.5] })],
        },
      ],
    },
  ],
});
