import { input } from '../../art/parts/controls';
import { MSG_UPDATE_KEYBOARD_FINISH } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Button, Component, canBeTouched, type Label, type Node, Sprite, stage } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';

/** Takes the number of a friend room, and reports it as soon as it is complete. */
export class KeyboardLayer extends Component {
  static override id = 'KeyboardLayer';
  m_strPassword = '';
  /** One place for each digit. */
  digits: Label[] = [];
  /** Marks the place of the next digit. */
  cursor!: Node;

  ShowLayer(show: boolean) {
    const popup = this.part(Popup);
    if (!show) {
      popup.close();
      return;
    }
    this.write('');
    popup.open();
  }

  OnClickClose() {
    LobbyAudioUtils.playMusic('button');
    this.ShowLayer(false);
  }

  OnClickDigit(_key: Component, digit: string) {
    LobbyAudioUtils.playMusic('button');
    if (this.m_strPassword.length === this.digits.length) return;
    this.write(this.m_strPassword + digit);
    if (this.m_strPassword.length < this.digits.length) return;
    this.ShowLayer(false);
    NotificationCenter.postNotification(MSG_UPDATE_KEYBOARD_FINISH, this);
  }

  OnClickDelete() {
    LobbyAudioUtils.playMusic('button');
    this.write(this.m_strPassword.slice(0, -1));
  }

  OnClickClear() {
    LobbyAudioUtils.playMusic('button');
    this.write('');
  }

  override onEnable() {
    stage.events.on('key', this.typed, this);
  }

  override onDisable() {
    stage.events.off('key', this.typed, this);
  }

  /** A computer's key presses its twin on the screen, if a finger could, too. Of held ones only Backspace goes on. */
  private typed({ key, repeat }: Pick<KeyboardEvent, 'key' | 'repeat'>) {
    if (repeat && key !== 'Backspace') return;
    const twin = this.part(Popup).panel.find(key === 'Backspace' ? 'delete' : `key${key}`);
    if (twin && canBeTouched(twin)) twin.getComponent(Button)!.press();
  }

  private write(number: string) {
    this.m_strPassword = number;
    this.digits.forEach((digit, i) => {
      const cell = digit.node.parent!;
      const isNext = i === number.length;
      digit.text = number[i] ?? '';
      cell.getComponent(Sprite)!.picture = input(isNext ? 'focus' : 'normal');
      if (isNext) this.cursor.x = cell.x;
    });
    this.cursor.active = number.length < this.digits.length;
  }
}
