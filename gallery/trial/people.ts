/*
 * Makes up players for trial tables: one call enters the name in the room under the user's id and
 * returns the other data with the same id, by which the two belong together.
 */
import { tagUserData } from '../../src/base/GlobalDef';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { tagUserDataEx } from '../../src/base/room/People';

const names = ['清风明月', '南山客', '一叶知秋', '听雨', '小鹿'];
/**
 * Matched to `names` by position, as the faces are: chairs 0 to 4.
 */
const purses = [1286000, 98000, 124000, 862000, 330000];

/** A player on that chair, whose name the room knows. */
export function person(chair: number): tagUserData {
  const dwUserID = chair + 1;
  g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick: names[chair] }));
  // Scores fall by 12 from chair to chair: 8, -4, -16.
  return fill(tagUserData, {
    dwUserID,
    wFaceID: [2, 7, 5, 1, 8][chair],
    lGold: purses[chair],
    lScore: 8 - 12 * chair,
  });
}
