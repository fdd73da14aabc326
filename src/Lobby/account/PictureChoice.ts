/*
 * Gets a new picture from the device and hands it to the editor. On phones open() shows the source
 * choice, whose notifications start the camera or album, and the host's answer arrives in
 * on_gallery_callback. In a browser a file input takes the place of both, and the mini game
 * refuses. Each wait for a picture is followed by a check that this component still exists.
 */
import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { g_the_global_data, MSG_ON_SELECT_CAMERA, MSG_ON_SELECT_GALLERY } from '../../base/class_global_data';
import { STAY } from '../../base/frame/Stay';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component } from '../../engine';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { tell, toast } from '../../Public/speech';
import { hosts } from '../../platform/hosts';
import { choosePicture, readPicture } from '../../platform/photos';
import { isAndroid, isIOS, isWeChatGame } from '../../platform/profile';
import { waitingFor } from '../../platform/structCallback';
import { lobbyAbove } from '../lobbyAbove';
import type { FaceTypeLayer } from './FaceTypeLayer';
import { type ImageEditLayer, UNREADABLE } from './ImageEditLayer';

const iosOptions = { needClip: 2, clipX: 0, clipY: 0, name: 'abcd' };
/** The file in which the Android host leaves a new picture. */
const temporary = 'temp.jpg';

/** Brings a new picture of the player to the editor: from camera or album of a phone, or from a file. */
export class PictureChoice extends Component {
  static override id = 'PictureChoice';
  m_pFaceTypeLayer!: FaceTypeLayer;
  m_pImageEditLayer!: ImageEditLayer;
  /**
   * The input of the latest file choice, kept so that it can be removed before the next one or
   * when the component is disabled.
   */
  visitInput: HTMLInputElement | null = null;

  override onEnable() {
    NotificationCenter.addObserver(MSG_ON_SELECT_CAMERA, this, this.OnUseCamera);
    NotificationCenter.addObserver(MSG_ON_SELECT_GALLERY, this, this.OnUseGallery);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_ON_SELECT_CAMERA, this);
    NotificationCenter.removeObserver(MSG_ON_SELECT_GALLERY, this);
    // An input may be left from a choice that was never completed.
    this.visitInput?.remove();
  }

  open() {
    if (isWeChatGame()) tell('小游戏版本不允许修改头像');
    else if (isAndroid() || isIOS()) this.m_pFaceTypeLayer.ShowLayer(true);
    else this.chooseFile();
  }

  OnUseCamera() {
    // Must come before the host is called: it empties the editor, and would wipe a picture that
    // had already been delivered.
    this.awaitPicture();
    // Android and iOS name different callbacks here, but on_camera_callback just passes its answer
    // on, so both end in the same place.
    if (isAndroid()) AndroidHostBridge.openCameraJNI(waitingFor(this, this.on_camera_callback));
    else if (isIOS()) IosHostBridge.callOcOpenCamera(waitingFor(this, this.on_gallery_callback), iosOptions);
  }

  OnUseGallery() {
    const answer = waitingFor(this, this.on_gallery_callback);
    this.awaitPicture();
    if (isAndroid()) AndroidHostBridge.openGalleryJNI(answer);
    else if (isIOS()) IosHostBridge.callOcOpenGalleryJNI(answer, iosOptions);
  }

  on_camera_callback(_panel: this, answer: string) {
    return this.on_gallery_callback(this, answer);
  }

  /**
   * Receives the picture from the host. Android answers that it is there, or "cancel"; iOS gives
   * its path, or none.
   */
  async on_gallery_callback(_panel: this, answer: string) {
    // Android's answer is only a signal, and the picture lies at a fixed place; on iOS the answer
    // is itself the path.
    const path = isAndroid()
      ? hosts.native.writablePath + g_the_global_data._str_face_local_path + temporary
      : answer;
    // The Android path ends in a file name and is never empty, so there only "cancel" closes the
    // editor. On iOS an empty answer does so too.
    if (answer === 'cancel' || !path) return this.m_pImageEditLayer.close();
    // A picture that can't be loaded becomes null, so it ends in the toast below and not in a
    // rejected promise.
    const picture = await hosts.native.loadPicture(path).catch(() => null);
    if (!this.isValid) return;
    if (picture) return this.m_pImageEditLayer.LoadImage(picture);
    this.m_pImageEditLayer.close();
    toast(UNREADABLE);
  }

  /** Keeps the lobby from starting anew, because camera and album may stay open for long. */
  private stay() {
    const lobby = lobbyAbove(this);
    if (lobby) lobby.reloadFlag = STAY;
  }

  private awaitPicture() {
    // The editor opens empty, with its use button off, and stays so until LoadImage is called.
    this.stay();
    this.m_pImageEditLayer.Reset();
    this.m_pImageEditLayer.node.active = true;
  }

  private chooseFile() {
    // Keeps at most one input around, however often the player starts a choice.
    this.visitInput?.remove();
    this.visitInput = choosePicture((file) => this.edit(file));
    this.stay();
  }

  /**
   * Here the editor opens only once the file has been read, so an unreadable file needs a toast
   * but nothing to close.
   */
  private async edit(file: File) {
    const picture = await readPicture(file);
    if (!this.isValid) return;
    if (!picture) return toast(UNREADABLE);
    this.m_pImageEditLayer.node.active = true;
    this.m_pImageEditLayer.LoadImage(picture);
  }
}
