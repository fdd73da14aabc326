import { g_the_global_data } from '../../src/base/class_global_data';
import { Rule205Layer } from '../../src/Lobby/rules/Rule205Layer';
import { dialog as rule205Layer } from '../../src/Lobby/rules/Rule205Layer.prefab';
import { Popup } from '../../src/Public/Popup';
import { tipNode } from '../../src/Public/TipScript.prefab';
import { placeMessageBox } from '../../src/Public/words';
import { runOn } from '../../src/platform/profile';
import { staged } from '../staged';

const kind = 205;
const gold = { cz: 1, wf: 0, zm: 1, js: 8, df: 37, style: 2 };

/** The dialog as it opens with these rules and so many diamonds. Nobody opens a room here. */
const rules = (name: string, rule: object, diamonds: number, then = (_: Rule205Layer) => {}) =>
  staged(`friend room rules, ${name}`, 'lobby', [rule205Layer], (scene) => {
    const dialog = scene.getComponentBelow(Rule205Layer)!;
    placeMessageBox(scene, tipNode);
    Object.defineProperty(dialog, 'lobby', { value: { enter_friend_room: () => true } });
    Object.assign(g_the_global_data._the_user_data, { _int_diamond: diamonds, _long_gold: 1_000_000 });
    g_the_global_data.m_mapRuleData.add(kind, JSON.stringify(rule));
    dialog.m_nKindid = kind;
    dialog.part(Popup).open();
    dialog.updateRule();
    then(dialog);
  });

const type = (dialog: Rule205Layer, words: string[]) => {
  for (const word of words) dialog.onClickNumEvent(null, word);
};

export default [
  rules('diamonds', {}, 60),
  rules('gold', gold, 0),
  rules('own base score', gold, 0, (dialog) => type(dialog, ['BtnRight', '5', '0'])),
  rules('base score too high', gold, 0, (dialog) => type(dialog, ['BtnRight', '5', '0', '0', 'sure'])),
  rules('mini game without diamonds', gold, 0, (dialog) => {
    runOn('minigame');
    dialog.updateRule();
    dialog.UpdateHint();
    runOn('browser');
  }),
];
