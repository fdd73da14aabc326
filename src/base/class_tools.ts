import { CHANNEL_APPSTORE } from './GlobalDef';
import { convert_gold_tostring, convert_gold_tostring2 } from './tools/amounts';
import { base64_chars, base64_decode, base64_encode } from './tools/base64';
import {
  have_special_characters,
  is_phone_characters,
  is_simple_characters,
  string_replace_key,
} from './tools/characters';
import { fromUtf8, GBK2UTF8, UTF2UTF8, UTF8, UTF82GBK } from './tools/encodings';
import { md5 } from './tools/md5';
import { CutcodeChar, Cutecode, Makecode, MakecodeChar } from './tools/scramble';

export { GBK2UTF8, UTF2UTF8, UTF8, UTF82GBK };

/** The client's small services under one name; each lives in a file of its own. */
export class class_tools {
  static readonly base64_chars = base64_chars;

  static md5 = md5;
  static base64_encode = base64_encode;
  static base64_decode = base64_decode;

  /** With the flag off, a list of GBK bytes becomes a text. */
  static gbk2utf = (text: string, isText = true) => (isText ? text : GBK2UTF8(text));
  static utf2gbk = UTF82GBK;
  static utf2utf8 = UTF2UTF8;
  static _utf8_decode = fromUtf8;
  /** Every platform shows emoji by now. */
  static check_emoji_ios = UTF8;
  static check_emoji_android = UTF8;

  static string_replace_key = string_replace_key;
  static have_special_characters = have_special_characters;
  static is_simple_characters = is_simple_characters;
  static is_phone_characters = is_phone_characters;
  static convert_gold_tostring = convert_gold_tostring;
  static convert_gold_tostring2 = convert_gold_tostring2;

  static MakecodeChar = MakecodeChar;
  static CutcodeChar = CutcodeChar;
  static Makecode = Makecode;
  static Cutecode = Cutecode;

  static get_current_time = () => Date.now();
  static get_app_channel = () => CHANNEL_APPSTORE;
}
