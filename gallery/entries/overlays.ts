/*
 * Shows the layers that lie over a scene: toasts, the loading sign and the dialog with two
 * buttons. Each helper stages one layer, finds its component and calls the method that makes it
 * appear. Short and long texts show how the layers grow.
 */
import { INTERCEPT_MODE, TINY_MODE } from '../../src/Public/Constant';
import { LoadingLayer } from '../../src/Public/overlays/LoadingLayer';
import { loadingLayer } from '../../src/Public/overlays/LoadingLayer.prefab';
import { ToastLayer } from '../../src/Public/overlays/ToastLayer';
import { toastLayer } from '../../src/Public/overlays/ToastLayer.prefab';
import { DialogLayer } from '../../src/table/popups/DialogLayer';
import { dialogLayer } from '../../src/table/popups/DialogLayer.prefab';
import { staged } from '../staged';

const toast = (name: string, text: string, color?: number) =>
  staged(`toast, ${name}`, 'mahjong', [toastLayer('table')], (scene) => {
    // Without a colour, `undefined` is passed on, which for a default parameter is the same as
    // leaving the argument out.
    scene.getComponentBelow(ToastLayer)!.ShowMsg(text, 600, color);
  });

const loading = (name: string, mode: number) =>
  staged(`loading, ${name}`, 'lobby', [loadingLayer], (scene) => {
    const layer = scene.getComponentBelow(LoadingLayer)!;
    // The mode is chosen before the layer is shown, so it appears in the right form from the
    // start.
    layer.setMode(mode);
    layer.ShowLoading(true, 600);
  });

const dialog = (name: string, text: string, first: string, second: string) =>
  staged(`dialog, ${name}`, 'mahjong', [dialogLayer], (scene) => {
    scene.getComponentBelow(DialogLayer)!.ShowDialogLayer(text, first, second);
  });

export default [
  toast('short', '房间号已复制'),
  toast(
    'long',
    '您的网络不稳定，正在尝试重新连接服务器，请不要关闭游戏，也不要重复登录，连接恢复以后可以继续当前牌局。',
  ),
  toast('yellow', '没有找到该用户', 0xffff00),
  loading('whole screen', INTERCEPT_MODE),
  loading('tiny', TINY_MODE),
  dialog('short', '是否申请解散房间?', '继续游戏', '申请解散'),
  dialog(
    'long',
    '您是否希望保留当前房间，等待其他好友加入？保留房间期间将无法进入金币场。',
    '保留房间',
    '解散房间',
  ),
];
