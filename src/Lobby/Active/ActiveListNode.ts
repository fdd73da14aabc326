import { MSG_CLICK_ACTIVE_NODE } from '../../base/class_global_data';
import { struct_active_info } from '../../base/lobby_define';
import { NotificationCenter } from '../../base/NotificationCenter';
import { set } from '../../base/record';
import { Component, type Label, type Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { PageTabs } from '../../Public/panels/PageTabs';

/** The title of an activity, which opens its picture. */
export class ActiveListNode extends Component {
  static override id = 'ActiveListNode';
  m_pTextTitle!: Label;
  /** The same words on gold, while it is the chosen one. */
  chosenTitle!: Label;
  m_pChkActive!: Toggle;
  m_rActiveInfo = new struct_active_info();

  SetValue(activity: struct_active_info) {
    set(this.m_rActiveInfo, activity);
    this.m_pTextTitle.text = this.chosenTitle.text = activity.title;
  }

  OnClick() {
    LobbyAudioUtils.playMusic('click');
  }

  /** Called at each change of the toggle; the titles work like the tabs of a panel. */
  OnItemSelected(toggle: Toggle) {
    const isChosen = this.node.getComponentAbove(PageTabs)?.choose(toggle);
    if (isChosen) NotificationCenter.postNotification(MSG_CLICK_ACTIVE_NODE, this);
  }
}
