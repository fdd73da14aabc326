/*
 * Gives the tables of these games their common settings, and turns a change of a player's trust
 * into a message id with its filled record.
 */
import { fill } from '../../../base/record';
import { type TableTraits, usualNodes } from '../../../table/TableTraits';
import { usualTalk } from '../../../table/usualTalk';
import { SELFVIEWSEAT, SUB_S_USER_TRUST, struct_user_trust } from '../messages';

/** Traits that these games share. */
export const bombTraits = {
  ownView: SELFVIEWSEAT,
  showsBroadcasts: true,
  readyRests: true,
  frameRate: 60,
  nodes: usualNodes,
  say: usualTalk,
  // The record holds the flag as a number, so `true` is sent as 1.
  trustee: (_int_chair_id, isOn) => [
    SUB_S_USER_TRUST,
    fill(struct_user_trust, { _int_chair_id, _bool_trust: Number(isOn) }),
  ],
} satisfies Partial<TableTraits>;
