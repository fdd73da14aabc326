/*
 * Shows a past prize as two texts, its time and its description, as the caller words them.
 */
import { Component, type Label } from '../engine';

/** A prize of the past. */
export class RecordAwardNode extends Component {
  static override id = 'RecordAwardNode';
  m_pTextRecod!: Label;
  m_pTextRecodEx!: Label;

  SetTextRecod(time: string, description: string) {
    this.m_pTextRecod.text = time;
    this.m_pTextRecodEx.text = description;
  }
}
