import { expect } from 'vitest';
import { g_the_global_data } from '../../../base/class_global_data';
import { Set as OrderedSet } from '../../../base/containers';
import { Component, Label, type NodeData } from '../../../engine';
import { testStage } from '../../../engine/testing';
import { tipNode } from '../../../Public/overlays/TipScript.prefab';
import { placeMessageBox } from '../../../Public/speech';
import { pretend } from '../../../platform/testing';
import type { RuleLayer } from '../frame/RuleLayer';

class Lobby extends Component {
  static override id = 'LobbyScene';
  opened: [kind: number, rules: string, friends: number[]][] = [];
  enter_friend_room(kind: number, friends: OrderedSet<number>) {
    this.opened.push([kind, g_the_global_data.get_rule_value(kind), friends.values()]);
  }
}

/** Opens the rule dialog of a game and uses it by its texts. */
export class DialogUser {
  readonly stage = testStage();
  readonly dialog: RuleLayer;
  readonly said: string[] = [];
  private readonly lobby: Lobby;

  constructor(
    tree: NodeData,
    readonly kind: number,
  ) {
    pretend('browser');
    g_the_global_data.m_mapRuleData.clear();
    this.owns(6);
    const canvas = this.stage.show({ name: 'Canvas', pos: [640, 360], size: [1280, 720], children: [tree] });
    this.lobby = canvas.addComponent(Lobby);
    placeMessageBox(canvas, tipNode).showTipeNode = (_, text) => void this.said.push(text);
    this.dialog = canvas.child(tree.name!).getComponent(tree.name!) as RuleLayer;
  }

  owns(_int_diamond: number, _long_gold = 0) {
    Object.assign(g_the_global_data._the_user_data, { _int_diamond, _long_gold });
  }

  /** Opens the dialog with stored rules. */
  open(rule?: string | object) {
    const text = typeof rule === 'object' ? JSON.stringify(rule) : rule;
    if (text) g_the_global_data.m_mapRuleData.add(this.kind, text);
    this.dialog.m_nKindid = this.kind;
    this.dialog.ShowLayer(true);
    this.stage.run(0.3);
  }

  close() {
    this.tapNode('close');
    this.stage.run(0.3);
  }

  /** Touches options by their texts, each of which must be unique in the dialog. */
  tap(words: string) {
    for (const one of words.split(' ').filter(Boolean)) {
      const [label, ...others] = this.shown.filter(({ text }) => text === one);
      expect([label?.text, others.length], `to touch`).toEqual([one, 0]);
      this.stage.tap(label.node.parent!.path);
    }
  }

  /** Touches a node without a text. */
  tapNode(path: string) {
    this.stage.tap(this.dialog.node.child(`panel/${path}`).path);
  }

  sees(words: string) {
    return this.shown.some(({ text }) => text === words);
  }

  /** Opens the room and returns its rule text, after the game if that differs from the dialog's. */
  confirm() {
    this.tapNode('ok');
    this.stage.run(0.3);
    expect(this.dialog.node.active).toBe(false);
    const [[kind, rules]] = this.lobby.opened;
    this.lobby.opened = [];
    return kind === this.kind ? rules : `${kind} ${rules}`;
  }

  /** Opens the room with these friends to invite. */
  invites(...ids: number[]) {
    this.dialog.m_setUserids = new OrderedSet<number>();
    for (const id of ids) this.dialog.m_setUserids.add(id);
    this.open();
    this.tapNode('ok');
    return this.lobby.opened[0][2];
  }

  private get shown() {
    return this.dialog.node.getComponentsBelow(Label).filter(({ node }) => node.activeInHierarchy);
  }
}
