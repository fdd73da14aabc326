import { pictureByPath } from '../art/packaged';
import { playerPhoto } from '../art/playerPhoto';
import { forgetImages, type Sprite } from '../engine';
import { hosts } from '../platform/hosts';
import { isAndroid } from '../platform/profile';
import { g_the_global_data, ownId } from './class_global_data';
import { Deque, Map as OrderedMap } from './containers';
import { USER_RIGHT_FACE_URL } from './facts/lobbyEnums';
import { gate, type IWSCallBack } from './gate/gate';
import { faces } from './globalData/faces';
import { type HeadData, MSG_UPDATE_FACE_URL } from './globalData/notifications';
import { NotificationCenter } from './NotificationCenter';
import { loadTexture, loadTexture2 } from './screen/loadTexture';
import { download_file } from './tools/hostServices';

const COMMAND = 'req_faceurl';
/** Seconds between two questions to the gate. */
const PAUSE = 0.2;
const FOLDER = 'textures/lobby/userinfo/';

/** The user whose head each sprite shows. */
const heads = new WeakMap<Sprite, number>();

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);
const userIn = (path: string) => Number.parseInt(lastPart(path), 10);

/**
 * Finds the pictures that players have uploaded, and shows them or a packaged one. The gate knows the address
 * of each; Android then keeps the picture as a file.
 */
export class class_face_manager implements IWSCallBack {
  sfTick = 0;
  /** Users whose picture is still to be asked for. */
  readonly m_qGetFace = new Deque<number>();
  /** Address of each user's picture; on Android its file name, empty during the download. */
  readonly m_mapUserFace = new OrderedMap<string>();
  /** The user at each place of a table, for pictures that arrive late. */
  readonly m_mapViewNumid = new OrderedMap<number>();

  init() {
    this.m_qGetFace.clear();
    this.m_mapUserFace.clear();
    gate.channel.AddCallback(COMMAND, this);
    return true;
  }

  /** Asks for one picture at a time, so that a full list doesn't flood the gate. */
  update(dt: number) {
    this.sfTick += dt;
    if (this.sfTick < PAUSE || !gate.channel.m_bIsAuthSuccess) return;
    this.sfTick = 0;
    const userid = this.m_qGetFace.pop_front();
    if (userid !== null) gate.channel.send(JSON.stringify({ cmd: COMMAND, type: 'friend', userid }));
  }

  OnWSMessage(_command: string, { faceurl, userid: id }: { faceurl?: string; userid: number | string }) {
    if (!faceurl) return;
    const userid = Number(id);
    const isOwn = userid === ownId();
    const isNamed = faceurl.includes('/') && userIn(faceurl) === userid;
    // The web service has not taken the picture over from the messenger yet.
    if (isOwn && !isNamed) g_the_global_data.update_user_face();
    if (isAndroid()) {
      if (isNamed) this.DownloadFace(userid, faceurl);
      return;
    }
    const address = faceurl.replace(/^http:\/\//, 'https://');
    if (isOwn) keepOwn(address);
    this.tell(userid, address, address);
  }

  /**
   * Path or address of the user's picture. Empty while it is unknown: `MSG_UPDATE_FACE_URL` tells it later.
   */
  GetUserFace(user: number) {
    const face = this.m_mapUserFace.find(user);
    if (face === null) this.m_qGetFace.push_back(user);
    return face && isAndroid() ? inFolder(face) : (face ?? '');
  }

  /** Forgets what is known of the user's picture. */
  RemoveUserFace(user: number) {
    this.m_mapUserFace.remove(user);
  }

  // Files of the Android app

  DownloadFace(user: number, address: string) {
    const file = lastPart(address);
    const known = this.m_mapUserFace.find(user);
    if (known === '' || known === file) return;
    this.m_mapUserFace.add(user, '');
    if (user === ownId()) keepOwn(address);
    this.DoDownload(address, g_the_global_data._str_face_local_path + file);
  }

  DoDownload(address: string, path: string) {
    if (hosts.native.fileExists(hosts.native.writablePath + path)) this.on_download_finish(0, path);
    else download_file(address, path, null, null, this, this.on_download_finish);
  }

  on_download_finish(code: number, path: string) {
    if (code !== 0 || !path.includes('/')) return console.log('Picture not downloaded', code, path);
    this.tell(userIn(path), lastPart(path), inFolder(lastPart(path)));
  }

  // Showing

  /** Shows a packaged face by its name, a user's own picture, or the one of the two that the user has. */
  loadHeadImg(sprite: Sprite, source: string | HeadData, isLocal = false, user = 0, view = -1) {
    if (typeof source !== 'string') return this.showHead(sprite, source);
    heads.set(sprite, user);
    if (isLocal) {
      if (view !== -1) this.setViewNumidMap(view, user);
      this.getUserLocalFaceImg(sprite, source);
    } else if (user !== 0) {
      if (isAndroid()) showPhoto(sprite, source);
      else this.getUserUrlFaceImg(sprite, user, view);
    }
  }

  getUserLocalFaceImg(sprite: Sprite, name: string) {
    loadTexture(sprite, true, FOLDER + name);
  }

  /** Shows the user's picture, unless another user has taken the place before it arrives. */
  getUserUrlFaceImg(sprite: Sprite, user: number, view = -1) {
    if (view !== -1) this.setViewNumidMap(view, user);
    const isWanted = () => view === -1 || this.m_mapViewNumid.find(view) === user;
    showPhoto(sprite, this.m_mapUserFace.find(user) ?? '', isWanted);
  }

  getGameLocalImg(sprite: Sprite, path: string) {
    const picture = pictureByPath(path);
    if (picture) sprite.picture = picture;
    else console.log('No packaged picture', path);
  }

  setViewNumidMap(view: number, user: number) {
    this.m_mapViewNumid.add(view, user);
  }

  clearAllImg() {
    forgetImages();
  }

  private showHead(sprite: Sprite, { userid, right, faceid, sex }: HeadData) {
    const hasPhoto = (right & USER_RIGHT_FACE_URL) !== 0;
    // The uploaded picture may arrive late or never. Until then a new player has the packaged face.
    const isNew = heads.get(sprite) !== userid || !sprite.picture;
    heads.set(sprite, userid);
    if (!hasPhoto || isNew) this.getUserLocalFaceImg(sprite, packagedFace(faceid, sex));
    if (hasPhoto) showPhoto(sprite, this.GetUserFace(userid));
  }

  private tell(user: number, face: string, place: string) {
    this.m_mapUserFace.add(user, face);
    NotificationCenter.postNotification(MSG_UPDATE_FACE_URL, user, place);
  }

  // Scripts may call these names; the client itself needs none of them.
  clearViewNumidMap() {
    this.m_mapViewNumid.clear();
  }
}

export const g_the_face_manager = new class_face_manager();

faces.loadHeadImg = (sprite, source) => {
  if (typeof source === 'string') showPhoto(sprite, source);
  else g_the_face_manager.loadHeadImg(sprite, source);
};

/** Shows an uploaded picture with round corners, or a packaged face if the operator hides uploaded ones. */
function showPhoto(sprite: Sprite, place: string, isWanted?: () => boolean) {
  const isHidden = g_the_global_data.m_nShowUrlFace === 0 && !isAndroid();
  if (isHidden) loadTexture(sprite, true, `${FOLDER}user2_01`);
  else loadTexture2(sprite, false, place, { dress: playerPhoto, isWanted });
}

/** Name of a built-in face; 0 stands for none chosen. */
function packagedFace(face: number, sex: number) {
  const number = face || (sex === 0 ? 2 : 1);
  return `user2_${String(number).padStart(2, '0')}`;
}

const inFolder = (file: string) => hosts.native.writablePath + g_the_global_data._str_face_local_path + file;

function keepOwn(address: string) {
  g_the_global_data._the_user_data._str_faceurl = address;
  g_the_global_data.set_version_value('face_url', address);
}
