import { Label, type Node } from '../../src/engine';
import { type TableNodes, usualNodes } from '../../src/table/TableTraits';
import { posed } from '../staged';
import { TrialMahjong, trialMahjong } from '../trial/mahjong';
import { person } from '../trial/people';

const hand = [0x11, 0x12, 0x13, 0x16, 0x17, 0x18, 0x22, 0x22, 0x25, 0x26, 0x27, 0x41, 0x41, 0x46];

/** What a scene writes into its corner, where no buttons to get ready are left. */
function write(scene: Node, nodes: TableNodes, rules: string) {
  const words = { rules, time: '20:15', delay: '36ms' };
  for (const [name, text] of Object.entries(words)) {
    const label = scene.child(nodes[name as keyof typeof words]!).getComponent(Label)!;
    label.text = text;
    label.node.parent!.active = true;
  }
  for (const button of [nodes.ready, nodes.changeTable]) scene.child(button!).active = false;
}

export default [
  posed('trial table, 14 tiles', trialMahjong, (scene) => {
    const { players, clock, info } = scene.getComponent(TrialMahjong)!;
    for (const [view, { m_pHeadNode, m_pMahNode }] of players.entries()) {
      m_pHeadNode.SetUserData(person((view + 2) % 4));
      if (view === 2) m_pMahNode.HandMahSet(hand, hand.length);
      else m_pMahNode.HandMahSet2(view, hand.length);
    }
    players[3]!.m_pHeadNode.SetBanker();
    clock.SetClock(2, 1, 12);
    info.SetWallCount(80);
    info.SetBase(100);
    write(scene, usualNodes, '四人，底注100');
  }),
];
