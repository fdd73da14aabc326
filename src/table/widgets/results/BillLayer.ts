import { g_the_global_data } from '../../../base/class_global_data';
import { CopyAndOpenWX, capture } from '../../../base/screen';
import { Component, type Node, stage } from '../../../engine';
import { IosHostBridge } from '../../../ios/IosHostBridge';
import type { Popup } from '../../../Public/Popup';
import { tell } from '../../../Public/speech';
import { hosts } from '../../../platform/hosts';
import { type PlatformName, platformName } from '../../../platform/profile';
import { tableAbove } from '../../tableAbove';

/** Seconds in which the last result follows, if there is one. */
const resultFollows = 1;

const outcome = (isSaved: boolean) => (isSaved ? '成功保存至相册' : '保存相册失败');

/** Ways to save a picture of the bill, by platform. */
const pictures: Partial<Record<PlatformName, (layer: BillLayer) => void>> = {
  minigame: (layer) => layer.shareFriend(layer.m_pImgBack),
  android() {
    // Saved beside the picture for sharing, which must not be replaced.
    const [folder] = /.*\//.exec(hosts.native.writablePath + g_the_global_data._str_share_local_path)!;
    capture(folder, `${Date.now()}.jpg`, null, 0);
  },
  ios({ scene }) {
    const told = outcome(IosHostBridge.OcCapture());
    scene.m_pTastLayer.ShowMsg(told);
  },
  browser: () => tell('请用手机截屏功能保存战绩！'),
};

/** The bill of a friend table, which players can save or copy. */
export abstract class BillLayer extends Component {
  m_pImgBack!: Node;
  /** The bill as a text. */
  m_strBill = '';

  get scene() {
    return tableAbove(this)!;
  }

  /** Hides the bill behind the last `result`, which leads to it. Where none comes, `open` shows the bill. */
  waitBehind(result: Popup, open: () => void) {
    this.node.active = false;
    this.scene.after(resultFollows, () => {
      if (!result.isOpen) open();
    });
  }

  protected get canKeepPicture() {
    return platformName() in pictures;
  }

  /** Saves the bill as a picture, or else copies it as a text for the messenger. */
  protected keepBill() {
    const picture = pictures[platformName()];
    if (picture) picture(this);
    else CopyAndOpenWX(this.m_strBill, this.scene.m_pTastLayer);
  }

  /** Saves the visible part of the node to the phone's album, with the title above it. */
  shareFriend(node: Node) {
    const extras = ['erweima', 'gamename'].map((name) => this.m_pImgBack.child(`title/${name}`));
    const show = (on: boolean) => {
      for (const extra of extras) extra.active = on;
    };
    show(true);
    // The extras must be drawn before the picture is taken.
    const title = this.m_pImgBack.child('title/ImageLogo');
    this.scheduleOnce(() => savePicture(node, title).finally(() => show(false)));
  }
}

/** Saves the messenger's screen from a node up to its title, and reports the outcome. */
async function savePicture(node: Node, { worldBox: title }: Node) {
  const { miniGame } = hosts;
  const { x, y, width } = node.worldBox;
  const height = title.y + title.height - y;
  const across = miniGame.screen.width / stage.width;
  const down = miniGame.screen.height / stage.height;
  const box = {
    left: x * across,
    top: (stage.height - y - height) * down,
    width: width * across,
    height: height * down,
  };
  const isSaved = await miniGame.saveScreen(box).catch(() => false);
  miniGame.showToast(outcome(isSaved), 2000);
}
