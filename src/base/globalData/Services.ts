import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { hosts } from '../../platform/hosts';
import { isAndroid, isIOS, isWeChatGame } from '../../platform/profile';
import { Map as OrderedMap } from '../containers';
import { gate, type WebReply } from '../gate/gate';
import { readWebReply } from '../gate/webReply';
import { PlayEffect } from '../screen/PlayEffect';
import { md5 } from '../tools/md5';
import { speech } from '../tools/speech';
import type { Records } from './Records';
import type { Remembered } from './Remembered';
import type { WebRequests } from './WebRequests';
import { HTTP_LOGON_GETFACE } from './webPaths';

const interfaceSounds = ['button', 'click', 'slide_open', 'slide_close', 'drop_gold'];

const faceFailures = {
  transport: '同步头像失败({0})',
  unreadable: '同步头像失败（解析错误）',
  fields: '',
};

const PACKAGED_SHARE = 'assets/local/share.jpg';

/** Services of the phone and the web for the user. */
export class Services {
  constructor(
    private readonly data: Remembered,
    private readonly records: Records,
    private readonly web: WebRequests,
  ) {}

  /** The id by which servers recognise this device. */
  get_client_serial() {
    const { data, records } = this;
    data._str_client_serial ||= records.get_uuid_value('uuid');
    if (!data._str_client_serial) {
      data._str_client_serial = newSerial();
      records.set_uuid_value('uuid', data._str_client_serial);
    }
    return data._str_client_serial;
  }

  /**
   * The version that is approved for the shops. From 1000 on a client needs no approval, and its own version
   * counts.
   */
  get_business_version() {
    const { _int_game_version: own, _str_release_server_version: released } = this.data;
    if (own >= 1000) return own;
    return Number.parseInt(released || this.records.get_config_value('business_version', '0'), 10) || 0;
  }

  get_wx_share_path(path: string) {
    return path && isAndroid() ? AndroidHostBridge.getWxSharePath(path) : '';
  }

  /** Shares the prepared picture, or else the packaged one. Returns false if there is neither. */
  share_pic_to_wx(type = '0') {
    if (!isAndroid()) return false;
    const { native } = hosts;
    const path = this.get_wx_share_path(this.data._str_share_local_path);
    if (!native.fileExists(path)) {
      native.makeFolder(path.slice(0, path.lastIndexOf('/')));
      if (!native.fileExists(PACKAGED_SHARE)) return false;
      AndroidHostBridge.copyFile(PACKAGED_SHARE, path);
    }
    AndroidHostBridge.wxShareImg(path, type);
    return true;
  }

  /** Plays a sound of the interface. */
  playMusic(name: string) {
    if (interfaceSounds.includes(name)) PlayEffect(`sound/Effect/${name}`, this.data._float_effects_volume);
  }

  /** Asks the web service to copy the user's picture from the messenger. */
  update_user_face() {
    const pairs = new OrderedMap<string>();
    pairs.add('pthread', '1');
    gate.channel.sendWeb(this.web.make_url3(HTTP_LOGON_GETFACE, pairs), this, this.on_http_user_face);
  }

  on_http_user_face(_sender: null, reply: WebReply) {
    const failure = readWebReply(reply, faceFailures, () => {});
    if (failure?.text) speech.tell(failure.text);
  }
}

/** A new id for this device. Empty while the host doesn't know one; the next call asks again. */
function newSerial() {
  if (isAndroid()) return AndroidHostBridge.genDeviceID();
  if (isIOS()) return IosHostBridge.get_udid();
  if (isWeChatGame()) return md5(String(Date.now()));
  return md5(crypto.getRandomValues(new Uint32Array(4)).join());
}
