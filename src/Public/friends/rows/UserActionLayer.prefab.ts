/*
 * Ties five menu choices to handlers of UserActionLayer, and a touch beside them to
 * OnClickTouMing. That class passes these same `name` strings to openAt, to pick the choices for a
 * row, so a name must change in both places.
 */
import { prefab, to, use } from '../../../engine';
import { rowMenu } from '../../panels/rowMenuNode';
import { UserActionLayer } from './UserActionLayer';

export const userActionLayer = prefab(
  rowMenu(
    'UserActionLayer',
    [
      { name: 'accept', kind: 'gold', words: '接受', click: to(UserActionLayer, 'OnBtnAccpet') },
      { name: 'refuse', kind: 'paper', words: '拒绝', click: to(UserActionLayer, 'OnBtnRefuse') },
      { name: 'chat', kind: 'gold', words: '聊天', click: to(UserActionLayer, 'OnBtnChat') },
      { name: 'see', kind: 'jade', words: '观战', click: to(UserActionLayer, 'OnBtnSee') },
      { name: 'delete', kind: 'paper', words: '删除', click: to(UserActionLayer, 'OnBtnDel') },
    ],
    { beside: to(UserActionLayer, 'OnClickTouMing'), components: [use(UserActionLayer)] },
  ),
);
