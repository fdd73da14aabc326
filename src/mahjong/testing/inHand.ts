import { GS_PLAYING, MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_OPTION, SUB_GF_SCENE } from '../../base/CMD_Frame';
import { US_PLAY } from '../../base/GlobalDef';
import type { WireRecord } from '../../base/record';
import { comes, enter, finish, signIn, welcome } from '../../base/room/testing';
import {
  type ComponentClass,
  DigitLabel,
  Label,
  type Node,
  type NodeData,
  Sprite,
  stage as tree,
} from '../../engine';
import { testStage } from '../../engine/testing';
import { CMD_S_Clock, CMD_S_HandMah2 } from '../messages';
import { ASS_HAND_MAH, ASS_HAND_MAH2, SUB_S_CLOCK } from '../subIds';
import type { MahjongScene } from '../table/MahjongScene';

export const fill = <R extends WireRecord>(type: new () => R, values: Partial<R>) =>
  Object.assign(new type(), values);

export const someTiles = (count: number) => Array.from({ length: count }, (_, i) => 0x11 + (i % 9));

/** The user on chair 1 of a mahjong table, in the middle of a hand in which `hand` tiles are held. */
export function inHand<Scene extends MahjongScene>(
  type: ComponentClass<Scene>,
  data: NodeData,
  hand: number,
) {
  const stage = testStage();
  const lines = signIn();
  const { kind, chairs } = new type().traits;
  enter({ _int_game_id: kind });
  const line = lines[0].accept();
  const others = Array.from({ length: chairs }, (_, chair) => chair).filter((chair) => chair !== 1);
  welcome(line, { wTableID: 2, wChairID: 1, cbUserStatus: US_PLAY });
  for (const wChairID of others) comes(line, 10 + wChairID, { wTableID: 2, wChairID, cbUserStatus: US_PLAY });
  finish(line);
  tree.defineScene(type.id, () => data);
  tree.loadScene(type.id);
  stage.step(0.1);
  const scene = tree.scene!.getComponent(type)!;
  const say = (sub: number, record?: WireRecord) => line.say(MDM_GF_GAME, sub, ...(record ? [record] : []));
  line.say(MDM_GF_FRAME, SUB_GF_OPTION, Uint8Array.of(GS_PLAYING, 1));
  line.say(MDM_GF_FRAME, SUB_GF_SCENE, new Uint8Array(129));
  say(ASS_HAND_MAH, fill(scene.protocol.HandMah, { nCount: hand, bMah: someTiles(hand) }));
  for (const nChair of others) say(ASS_HAND_MAH2, fill(CMD_S_HandMah2, { nCount: hand, nChair }));
  say(SUB_S_CLOCK, fill(CMD_S_Clock, { nID: 1, nSec: 15, nChair: 1 }));
  stage.run(1);
  return { stage, line, scene, say };
}

/** Everything that can be seen or is known of the table. */
export function picture(scene: MahjongScene) {
  const seen: unknown[] = [];
  const look = (node: Node) => {
    if (!node.active) return;
    const { text } = node.getComponent(Label) ?? node.getComponent(DigitLabel) ?? {};
    seen.push([node.name, text, node.getComponent(Sprite)?.picture]);
    node.children.forEach(look);
  };
  look(scene.node);
  return [seen, structuredClone({ ...scene.data })];
}
