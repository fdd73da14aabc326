import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import type { Sprite } from '../../engine';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { hosts } from '../../platform/hosts';
import { isAndroid, isIOS, isWeChatGame } from '../../platform/profile';
import { Map as OrderedMap } from '../containers';
import { faces } from '../faces';
import { gate, type WebReply } from '../gate';
import type { struct_active_info } from '../lobbyRecords';
import { PlayEffect } from '../PlayEffect';
import { md5 } from '../tools/md5';
import { readWebReply } from '../webReply';
import { words } from '../words';
import { Flags } from './Flags';
import type { HeadData } from './notifications';
import { HTTP_LOGON_GETFACE } from './webPaths';

/** What the phone and the web services do for the user. */
export class Services extends Flags {
  /** Battery level, 0 to 1. */
  m_fDL = 0;

  /** What servers know this device by. */
  get_client_serial() {
    this._str_client_serial ||= this.get_uuid_value('uuid');
    if (!this._str_client_serial) {
      this._str_client_serial = newSerial();
      this.set_uuid_value('uuid', this._str_client_serial);
    }
    return this._str_client_serial;
  }

  JavaDLCallBack(level: string) {
    this.m_fDL = Number.parseFloat(level) || 0;
  }

  get_dl() {
    return this.m_fDL;
  }

  /** A version from 1000 on is nobody's to approve. */
  get_business_version() {
    if (this._int_game_version >= 1000) return this._int_game_version;
    const version = this._str_release_server_version || this.get_config_value('business_version', '0');
    return Number.parseInt(version, 10) || 0;
  }

  add_active_info(index: number, activity: struct_active_info) {
    this.m_MapActiveInfo.add(index, activity);
  }

  set_active_info() {
    this.set_config_value('active_info', JSON.stringify({ info: this.m_MapActiveInfo.values() }));
  }

  get_wx_share_path(path: string) {
    return path && isAndroid() ? AndroidHostBridge.getWxSharePath(path) : '';
  }

  /** Shares the prepared picture, or else the packaged one. */
  share_pic_to_wx(type = '0') {
    if (!isAndroid()) return;
    const { native } = hosts;
    const path = this.get_wx_share_path(this._str_share_local_path);
    if (!native.fileExists(path)) {
      native.makeFolder(path.slice(0, path.lastIndexOf('/')));
      if (!native.fileExists(PACKAGED_SHARE)) return;
      AndroidHostBridge.copyFile(PACKAGED_SHARE, path);
    }
    AndroidHostBridge.wxShareImg(path, type);
  }

  /** One of the sounds of buttons and panels. */
  playMusic(name: string) {
    if (interfaceSounds.includes(name)) PlayEffect(`sound/Effect/${name}`, this.get_effects_volume());
  }

  /** Shows a player's head: a picture's path or address, or whatever the record says. */
  loadHeadImg(sprite: Sprite, source: string | HeadData) {
    faces.loadHeadImg(sprite, source);
  }

  /** Asks the web service to take over the picture that the user has at the messenger. */
  update_user_face() {
    const pairs = new OrderedMap<string>();
    pairs.add('pthread', '1');
    gate.channel.sendWeb(this.make_url3(HTTP_LOGON_GETFACE, pairs), this, this.on_http_user_face);
  }

  on_http_user_face(_sender: null, reply: WebReply) {
    const failure = readWebReply(reply, faceFailures, () => {});
    if (failure?.text) words.tell(failure.text);
  }
}

const interfaceSounds = ['button', 'click', 'slide_open', 'slide_close', 'drop_gold'];

const faceFailures = {
  transport: '同步头像失败({0})',
  unreadable: '同步头像失败（解析错误）',
  fields: '',
};

const PACKAGED_SHARE = 'assets/local/share.jpg';

/** Empty while a host doesn't know it yet: it is asked again the next time. */
function newSerial() {
  if (isAndroid()) return AndroidHostBridge.genDeviceID();
  if (isIOS()) return IosHostBridge.get_udid();
  if (isWeChatGame()) return md5(String(Date.now()));
  return md5(crypto.getRandomValues(new Uint32Array(4)).join());
}
