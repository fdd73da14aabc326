/*
 * Exports one entry that opens the keyboard layer, then enters 2, 1, 3 and 4 through the layer's
 * own click handler.
 */
import { KeyboardLayer } from '../../src/Lobby/popups/KeyboardLayer';
import { keyboardLayer } from '../../src/Lobby/popups/KeyboardLayer.prefab';
import { staged } from '../staged';

export default staged('room number keyboard', 'lobby', [keyboardLayer], (scene) => {
  const keyboard = scene.getComponentBelow(KeyboardLayer)!;
  keyboard.ShowLayer(true);
  for (const digit of '2134') keyboard.OnClickDigit(keyboard, digit);
});
