/*
 * Opens the dialogs in which a player sets the rules of a friend room, one sample for each game
 * and more for special cases. A sample puts a stored rule and the player's diamonds into the
 * global data, opens the dialog and lets it read them. A last step may then press keys or choose
 * an option through the dialog's own event methods, as a player would. The lobby is replaced by a
 * stub.
 */
import { g_the_global_data } from '../../src/base/class_global_data';
import type { NodeData } from '../../src/engine';
import { dialog as rule106 } from '../../src/Lobby/rules/cards/Rule106Layer.prefab';
import { dialog as rule108 } from '../../src/Lobby/rules/cards/Rule108Layer.prefab';
import { dialog as rule110 } from '../../src/Lobby/rules/cards/Rule110Layer.prefab';
import { dialog as rule115 } from '../../src/Lobby/rules/cards/Rule115Layer.prefab';
import { dialog as rule119 } from '../../src/Lobby/rules/cards/Rule119Layer.prefab';
import { dialog as rule121 } from '../../src/Lobby/rules/cards/Rule121Layer.prefab';
import { dialog as rule197 } from '../../src/Lobby/rules/cards/Rule197Layer.prefab';
import { dialog as rule199 } from '../../src/Lobby/rules/cards/Rule199Layer.prefab';
import { dialog as rule102 } from '../../src/Lobby/rules/cards/RuleSRDDZLayer.prefab';
import type { RuleLayer } from '../../src/Lobby/rules/frame/RuleLayer';
import { dialog as rule205 } from '../../src/Lobby/rules/mahjong/Rule205Layer.prefab';
import { dialog as rule212 } from '../../src/Lobby/rules/mahjong/Rule212Layer.prefab';
import { dialog as rule298 } from '../../src/Lobby/rules/mahjong/Rule298Layer.prefab';
import { dialog as rule299 } from '../../src/Lobby/rules/mahjong/Rule299Layer.prefab';
import { tipNode } from '../../src/Public/overlays/TipScript.prefab';
import { Popup } from '../../src/Public/Popup';
import { placeMessageBox } from '../../src/Public/speech';
import { platformName, runOn } from '../../src/platform/profile';
import { staged } from '../staged';

/**
 * Keyed by game kind. The samples below also walk through these keys, so a dialog added here gets
 * a sample without further work.
 */
const dialogs: Record<number, NodeData> = {
  102: rule102,
  106: rule106,
  108: rule108,
  110: rule110,
  115: rule115,
  119: rule119,
  121: rule121,
  197: rule197,
  199: rule199,
  205: rule205,
  212: rule212,
  298: rule298,
  299: rule299,
};

/** The dialog with these rules, for a player with so many diamonds. No room is opened here. */
const rules = (name: string, kind: number, rule: object, diamonds: number, then = (_: RuleLayer) => {}) =>
  staged(`friend room rules, ${name}`, 'lobby', [dialogs[kind]], (scene) => {
    // The prefab's name serves twice, for the child node and for the component on it, so the two
    // must be the same.
    const dialog = scene.child(dialogs[kind].name!).getComponent(dialogs[kind].name!) as RuleLayer;
    placeMessageBox(scene, tipNode);
    // Defines the property on this one dialog, which hides a `lobby` that its class may provide
    // and leaves other dialogs alone.
    Object.defineProperty(dialog, 'lobby', { value: { enter_friend_room: () => true } });
    Object.assign(g_the_global_data._the_user_data, { _int_diamond: diamonds, _long_gold: 1_000_000 });
    // The rule is kept as JSON text under its kind. It has to be there before updateRule below,
    // and so does the kind on the next line.
    g_the_global_data.m_mapRuleData.add(kind, JSON.stringify(rule));
    dialog.m_nKindid = kind;
    dialog.part(Popup).open();
    dialog.updateRule();
    // Runs last, so that a choice or a typed number is not overwritten by updateRule.
    then(dialog);
  });

const gold = { cz: 1, wf: 0, zm: 1, js: 8, df: 37, style: 2 };
/**
 * Presses the keys one by one. `BtnRight`, `5`, `0` enters 50 after the first key, and `sure` is
 * passed as a key like the others.
 */
const type = (dialog: RuleLayer, words: string[]) => {
  for (const word of words) dialog.onClickNumEvent(null, word);
};
/**
 * Returns the step to run later, since the dialog does not exist yet when the list of samples is
 * made.
 */
const choose = (word: string) => (dialog: RuleLayer) => dialog.onToggleCheckedEvent(null, word);

/**
 * Object.keys gives strings, so a key serves as the sample's name as it is but has to become a
 * number for the kind.
 */
export default [
  // Tables that are paid in gold show all lines.
  ...Object.keys(dialogs).map((kind) => rules(kind, Number(kind), { js: 8, df: 37, base: 37 }, 0)),
  rules('diamonds', 205, {}, 60),
  rules('102 for two', 102, {}, 60, choose('2人')),
  rules('106 for two', 106, {}, 60, choose('2人')),
  rules('298 for two', 298, {}, 60, choose('二人')),
  rules('298 second variant', 298, {}, 60, choose('ZOW')),
  rules('own base score', 205, gold, 0, (dialog) => type(dialog, ['BtnRight', '5', '0'])),
  rules('own base score, few rules', 119, gold, 0, (dialog) => type(dialog, ['BtnRight', '5', '0'])),
  rules('base score too high', 205, gold, 0, (dialog) => type(dialog, ['BtnRight', '5', '0', '0', 'sure'])),
  rules('mini game without diamonds', 205, gold, 0, (dialog) => {
    // The platform is shared by all samples, so it is remembered here and put back at the end. The
    // dialog has already been updated once for the former platform, so both updates have to run
    // again between the two calls of runOn.
    const platform = platformName();
    runOn('minigame');
    dialog.updateRule();
    dialog.UpdateHint();
    runOn(platform);
  }),
];
