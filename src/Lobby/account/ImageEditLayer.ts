import { g_the_face_manager } from '../../base/class_face_manager';
import { g_the_global_data } from '../../base/class_global_data';
import { failuresOf } from '../../base/gate/webReply';
import { USER_RIGHT_FACE_URL } from '../../base/lobby_define';
import { type Button, Component, type ImagePicture } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { Popup } from '../../Public/Popup';
import { toast } from '../../Public/speech';
import { WebService } from '../../Public/WebService';
import { cutSquare } from '../../platform/photos';
import type { PhotoFrame } from './PhotoFrame';
import { uploadPicture } from './uploadPicture';

const failures = failuresOf('上传头像回馈');
export const UNREADABLE = '这张图片无法打开，请换一张';

/** Lets the player cut a square out of a new picture, and sends it. */
export class ImageEditLayer extends Component {
  static override id = 'ImageEditLayer';
  frame!: PhotoFrame;
  use!: Button;
  m_pLoadingLayer!: LoadingLayer;
  private readonly service = new WebService(this, { overlay: () => this.m_pLoadingLayer });

  /** Clears the editor for the next picture. */
  Reset() {
    this.frame.picture = null;
    this.use.interactable = false;
  }

  LoadImage(picture: ImagePicture) {
    this.frame.picture = picture;
    this.use.interactable = true;
  }

  close() {
    this.part(Popup).close();
  }

  OnClickEvent(_button: unknown, data: string) {
    LobbyAudioUtils.playMusic('click');
    if (data === 'use') this.send();
    else this.close();
  }

  private async send() {
    const { picture, cut } = this.frame;
    if (!picture) return;
    this.service.wait(true);
    // Browsers show pictures of foreign origin, but don't give them away.
    const square = await cutSquare(picture, cut.x, cut.y, cut.side).catch(() => null);
    const reply = square && (await uploadPicture(square));
    if (!this.isValid) return;
    if (reply) return this.service.read(reply, failures, () => this.finish());
    this.service.wait(false);
    toast(UNREADABLE);
  }

  /** Forgets the address of the old picture; the gate sends the new one. */
  private finish() {
    const user = g_the_global_data._the_user_data;
    user._int_user_right |= USER_RIGHT_FACE_URL;
    g_the_face_manager.RemoveUserFace(user._int_user_id);
    g_the_face_manager.GetUserFace(user._int_user_id);
    toast('头像已更换');
    this.close();
  }
}
