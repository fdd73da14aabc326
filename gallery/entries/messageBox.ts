/*
 * Shows the message box with texts of growing length, with one or two buttons, and once without a
 * title.
 */
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from '../../src/Public/overlays/TipScript';
import { tipNode } from '../../src/Public/overlays/TipScript.prefab';
import { placeOver } from '../../src/Public/overlays/zOrders';
import { staged } from '../staged';

const notice = (name: string, text: string, kind: number = MB_TIP_OK, title = '提示') =>
  staged(`message box, ${name}`, 'lobby', [], (scene) => {
    placeOver(scene, tipNode, TipNode).showTipeNode(title, text, kind, true);
  });

/**
 * It has 44 characters and no line break, so the box has to wrap it. With 26 more it makes 70;
 * eight copies make 352.
 */
const four = '您的账号在其他地方登录，连接已经断开。如果不是您本人的操作，请尽快修改密码，并联系客服。';

export default [
  notice('one line', '金币不足，是否前往商城充值？', MB_TIP_OKCANCEL),
  notice('two lines', '与服务器的连接已断开，\n请重新登录！'),
  notice('four lines', four + four.slice(0, 26), MB_TIP_OKCANCEL),
  notice('too long for any panel', four.repeat(8), MB_TIP_OKCANCEL),
  notice('no title', '正在清理缓存，请稍后...', MB_TIP_OK, ''),
];
