/*
 * Offers the md5 tool as the `EncryptData` method of one object.
 */
import { md5 } from './tools/md5';

export const CMD5Encrypt = { EncryptData: md5 };
