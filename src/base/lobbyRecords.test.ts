/*
 * Checks the starting values of the lobby records, and that resetting a used user record clears
 * the fields set here except the password digest, which has to be cleared separately.
 */
import { expect, test } from 'vitest';
import { struct_friend_info, struct_global_user_data, struct_room_data } from './lobbyRecords';

test('a reset keeps only the password digest', () => {
  const user = new struct_global_user_data();
  Object.assign(user, { _int_user_id: 7, _str_mobile: '1', _int_pay: 3, _str_password_md5: 'digest' });
  user.reset();
  expect(user).toMatchObject({ _int_user_id: 0, _str_mobile: '', _int_pay: 0, _str_password_md5: 'digest' });
});

test('records begin with values of their own', () => {
  expect(new struct_room_data()._int_limit_mask).toBe(0);
  expect(new struct_friend_info()._int_status).toBe(-1);
});
