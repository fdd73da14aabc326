import { g_the_global_data } from './class_global_data';
import { CHANNEL_APPSTORE } from './GlobalDef';
import { convert_gold_tostring, convert_gold_tostring2 } from './tools/amounts';
import { base64_chars, base64_decode, base64_encode } from './tools/base64';
import {
  have_special_characters,
  is_phone_characters,
  is_simple_characters,
  string_replace_key,
} from './tools/characters';
import { dialogCallBack, JavaDialogCallBack, show_messagebox } from './tools/dialogs';
import { fromUtf8, GBK2UTF8, UTF2UTF8, UTF8, UTF82GBK } from './tools/encodings';
import * as host from './tools/hostServices';
import { md5 } from './tools/md5';
import { JavaRecordCallback, start_record_voice, stop_record_voice } from './tools/recordings';
import { CutcodeChar, Cutecode, Makecode, MakecodeChar } from './tools/scramble';

export { IDCANCEL, IDOK, MB_OK, MB_OKCANCEL, showModal } from './tools/dialogs';
export { g_mapRecordData, RecordData } from './tools/recordings';
export { GBK2UTF8, UTF2UTF8, UTF8, UTF82GBK };

/** The client's small tools under one name; each has a file of its own. */
export class class_tools {
  static readonly base64_chars = base64_chars;

  static md5 = md5;
  static base64_encode = base64_encode;
  static base64_decode = base64_decode;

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
  /** The delay to the gate, in whole milliseconds. */
  static get_delay = () => Math.floor(g_the_global_data.m_nDelay);

  static dialogCallBack = dialogCallBack;
  static show_messagebox = show_messagebox;
  static JavaDialogCallBack = JavaDialogCallBack;
  static start_record_voice = start_record_voice;
  static stop_record_voice = stop_record_voice;
  static JavaRecordCallback = JavaRecordCallback;

  static upload_file = host.upload_file;
  static upload_file2 = host.upload_file2;
  static download_file = host.download_file;
  static login_3rd = host.login_3rd;
  static wx_share_url = host.wx_share_url;
  static wx_invite = host.wx_invite;
  static wx_share_pic = host.wx_share_pic;
  static save_pic_to_gallery = host.save_pic_to_gallery;
  static copy_string_to_clipboard = host.copy_string_to_clipboard;
  static is_app_installed = host.is_app_installed;
  static is_wifi_env = host.is_wifi_env;
  static open_url = host.open_url;
  static open_apk = host.open_apk;
  static get_udid = host.get_udid;
  static get_device_name = host.get_device_name;
  static get_schema_host = host.get_schema_host;
  static get_schema_param = host.get_schema_param;

  // Scripts may call these names; the client itself needs none of them.
  /** Returns a text as it is; without `isText` decodes a list of GBK bytes. */
  static gbk2utf = (text: string, isText = true) => (isText ? text : GBK2UTF8(text));
  static utf2gbk = UTF82GBK;
  static utf2utf8 = UTF2UTF8;
  static _utf8_decode = fromUtf8;
  /** Returns the text as it is: every platform shows emoji. */
  static check_emoji_ios = UTF8;
  static check_emoji_android = UTF8;
  static get_app_channel = () => CHANNEL_APPSTORE;
  static get_app_version = () => g_the_global_data.get_game_version();
  /** These do nothing: no platform sends messages or picks pictures this way any more. */
  static send_sms = () => true;
  static open_gallery = () => {};
  static open_camera = () => {};
}
