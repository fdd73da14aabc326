/*
 * Shows the list of people watching a mahjong table, once with four of them and once with nobody.
 */
import { tagUserData, US_LOOKON } from '../../src/base/GlobalDef';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { tagUserDataEx } from '../../src/base/room/People';
import { Toggle } from '../../src/engine';
import { atPlay } from '../mahjong/atPlay';

const names = ['晚风', '山里人家', '一只特别爱打麻将的大熊猫来了', 'WWWWWWWWWWWWWWWW'];

/** `chairs` are those behind which the onlookers stand. */
const onlookers = (name: string, chairs: readonly number[]) =>
  atPlay(`onlookers, ${name}`, ({ scene }) => {
    scene._list_look_user_data = chairs.map((wChairID, i) => {
      // The name is stored apart from the person, in the room's map, so both must use the same id.
      // There are four names, which limits the onlookers to four.
      const dwUserID = 101 + i;
      const known = fill(tagUserDataEx, { utf8nick: names[i] });
      g_the_game_room._map_user_data_ex.add(dwUserID, known);
      const person = { dwUserID, wChairID, wFaceID: 4 + i, cbUserStatus: US_LOOKON };
      return fill(tagUserData, person);
    });
    // Puts the player at chair 1, behind which two of the four stand.
    scene.get_self_chair_id = () => 1;
    const list = scene.m_pLookLayer;
    list.node.active = true;
    // The first row is named after id 101. With no onlookers it does not exist, hence the optional
    // steps.
    const first = list.node.find('panel/list/view/rows/101/CheckBox_FriendItem')?.getComponent(Toggle);
    if (first) first.isChecked = true;
  });

export default [onlookers('some', [1, 1, 2, 0]), onlookers('none', [])];
