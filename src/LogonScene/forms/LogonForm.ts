import { Component } from '../../engine';
import { Form } from '../../Public/forms/Form';
import { Popup } from '../../Public/Popup';
import { LogonAudio } from '../LogonAudio';
import { LogonScene } from '../LogonScene';

/** A form of the log-on scene, which hands to the log-on layer what is written in it. */
export abstract class LogonForm extends Component {
  OnClickClose() {
    LogonAudio.playMusic('button');
    this.show(false);
  }

  protected show(show: boolean) {
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  protected get form() {
    return this.part(Form);
  }

  protected get scene() {
    return this.node.parent!.getComponent(LogonScene)!;
  }

  protected get logon() {
    return this.scene.m_pLogonLayer;
  }
}
