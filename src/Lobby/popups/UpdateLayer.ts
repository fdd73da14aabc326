import { g_the_global_data } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { Component, type Label, type Node } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { app } from '../../platform/app';
import { isAndroid, isIOS } from '../../platform/profile';

/** Offers a newer client. An update that the servers demand cannot be put off. */
export class UpdateLayer extends Component {
  static override id = 'UpdateLayer';
  text!: Label;
  now!: Node;
  later!: Node;

  ShowLayer(must = 0) {
    this.text.text = must ? '游戏已有新版本，\n更新后才能继续游戏。' : '游戏已有新版本，是否现在更新？';
    this.later.active = !must;
    this.now.align = { centerX: must ? 0 : 125, bottom: 32 };
    this.now.realign();
    this.part(Popup).open();
  }

  /** Updates now: an app opens its shop, a page is loaded again. */
  OnClickNow() {
    LobbyAudioUtils.playMusic('button');
    if (isAndroid() || isIOS()) class_tools.open_url(g_the_global_data.HTTP_H5_SHARE_URL);
    else app.reload();
  }

  OnClickLater() {
    LobbyAudioUtils.playMusic('button');
    this.part(Popup).close();
  }
}
