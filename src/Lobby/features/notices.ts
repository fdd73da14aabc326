import { isAndroid, isWeChatGame } from '../../platform/profile';
import { NoticeLayer } from '../notices/NoticeLayer';
import { noticeLayer } from '../notices/NoticeLayer.prefab';
import { panelFeature } from './Feature';
import { isApproved } from './hidden';

/** Whether notices may be shown: on some platforms only once the client is approved. */
export const mayRead = () => isApproved() || !(isWeChatGame() || isAndroid());

export const notices = panelFeature('m_pNoticeLayer', {
  entry: { name: 'ButtonNotice', caption: '公告', words: '公告', icon: 'megaphone-fill' },
  obeys: { 公告: (panel) => mayRead() && panel.setVisible(!panel.node.active) },
  panel: [NoticeLayer, noticeLayer],
});
