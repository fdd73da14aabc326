/*
 * Turns a click into a notification and closes the popup. PictureChoice observes both
 * notifications and opens the camera or album, so this layer needs no reference to it.
 */
import { MSG_ON_SELECT_CAMERA, MSG_ON_SELECT_GALLERY } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

const sources: Record<string, string> = { Camera: MSG_ON_SELECT_CAMERA, Gallery: MSG_ON_SELECT_GALLERY };

/** Lets the player choose between camera and album for a new picture. */
export class FaceTypeLayer extends Component {
  static override id = 'FaceTypeLayer';

  ShowLayer(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  OnClickEvent(_button: unknown, data: string) {
    LobbyAudioUtils.playMusic('click');
    // The close button and the space beside the panel send 'Space', which has no entry, so nothing
    // is posted.
    if (sources[data]) NotificationCenter.postNotification(sources[data]);
    this.ShowLayer(false);
  }
}
