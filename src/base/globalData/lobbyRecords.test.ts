/*
 * Fills a user, resets it and expects starting values, except for the digest, a field outside the
 * values that `reset` assigns.
 */
import { expect, test } from 'vitest';
import { struct_global_user_data } from './lobbyRecords';

test('a reset keeps only the password digest', () => {
  const user = new struct_global_user_data();
  Object.assign(user, { _int_user_id: 7, _str_mobile: '1', _int_pay: 3, _str_password_md5: 'digest' });
  user.reset();
  expect(user).toMatchObject({ _int_user_id: 0, _str_mobile: '', _int_pay: 0, _str_password_md5: 'digest' });
});
