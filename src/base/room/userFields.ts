import type { tagUserData, tagUserInfoHead, tagUserScore } from '../GlobalDef';
import { heldGold } from '../socket/bodies';

// A user's data has the same names in several records. These lists say what is copied from one to another.

const person = [
  'dwUserID',
  'wTableID',
  'wChairID',
  'cbUserStatus',
  'wNetDelay',
  'dwUserRight',
  'dwMasterRight',
  'wFaceID',
  'cbGender',
  'cbMember',
  'dwGroupID',
] as const;

const score = [
  'lScore',
  'lGold',
  'lWinCount',
  'lLostCount',
  'lDrawCount',
  'lFleeCount',
  'lExperience',
] as const;

/** Fields that the room session leaves out, and the scene's records have. */
const looks = ['cbFaceEnable', 'cbCameraStatus', 'lBeauty', 'lRose'] as const;

function copy<Name extends string>(
  names: readonly Name[],
  from: Record<Name, number>,
  to: Record<Name, number>,
) {
  for (const name of names) to[name] = from[name];
}

export function takePerson(user: tagUserData, head: tagUserInfoHead) {
  copy(person, head, user);
  takeScore(user, head.UserScoreInfo);
}

export function takeLooks(user: tagUserData, head: tagUserInfoHead) {
  copy(looks, head, user);
}

export function takeScore(user: tagUserData, from: tagUserScore) {
  copy(score, from, user);
  user.lGold = heldGold(from.lGold);
}

export function fillHead(head: tagUserInfoHead, user: tagUserData) {
  copy(person, user, head);
  copy(score, user, head.UserScoreInfo);
}
