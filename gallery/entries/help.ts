/*
 * Exports one gallery entry that stages the lobby's help layer and opens it.
 */
import { HelpLayer } from '../../src/Lobby/help/HelpLayer';
import { helpLayer } from '../../src/Lobby/help/HelpLayer.prefab';
import { staged } from '../staged';

export default staged('help', 'lobby', [helpLayer], (scene) => scene.getComponentBelow(HelpLayer)!.Show());
