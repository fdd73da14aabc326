import { g_the_global_data } from '../../base/class_global_data';
import { props } from '../../base/facts/props';
import { PlayEffect } from '../../base/screen';
import {
  AnimationPlayer,
  Component,
  call,
  delay,
  instantiate,
  moveTo,
  type Node,
  type NodeData,
  type Point,
  sequence,
} from '../../engine';
import { facing } from './propClips';

/** Most things in the air at once; further ones are not shown. */
const places = 50;

/** Distance from the middle of the picture that is hit. */
const beside = 60;

/** A node for one flying thing, and whether it is free. */
export class GameAimationInfo {
  m_bIsFree = true;
  constructor(readonly m_pGameAimationNode: Node) {}
}

/** Lets things fly from one player to another. The layer is only active while something flies. */
export class GameAnimationLayer extends Component {
  static override id = 'GameAnimationLayer';
  m_pPrefabGameAimation!: NodeData;
  readonly m_vGameAimation: GameAimationInfo[] = [];
  m_iKindID = 0;
  /** Number of the last thing thrown. */
  m_iAnimID = -1;

  /** Lets a thing fly between two points of the scene, which is the layer's parent. */
  PlayAnim(from: Point, to: Point, prop: number) {
    const flight = this.m_vGameAimation.find(({ m_bIsFree }) => m_bIsFree);
    const clip = props[prop]?.clip;
    if (!flight || !clip) return;
    flight.m_bIsFree = false;
    this.m_iAnimID = prop;
    this.node.active = true;
    const { m_pGameAimationNode: node } = flight;
    node.active = true;
    node.setPosition(from.x, from.y);
    this.turn(node.child('thing'), to.x > 0 ? -1 : 1, prop);
    node.getComponent(AnimationPlayer)!.play(clip);
    const sound = call(() =>
      PlayEffect(`textures/lobby/friend/Prop/${clip}`, g_the_global_data.get_effects_volume()),
    );
    node.runAction(sequence(delay(0.1), moveTo(0.1, to.x, to.y), delay(0.5), sound));
  }

  override onLoad() {
    for (let i = 0; i < places; i++) {
      const flight = new GameAimationInfo(instantiate(this.m_pPrefabGameAimation));
      const { m_pGameAimationNode: node } = flight;
      node.active = false;
      this.node.addChild(node);
      node.on('finished', () => this.land(flight));
      this.m_vGameAimation.push(flight);
    }
    this.node.active = false;
  }

  /**
   * Puts the thing beside the picture that it hits, towards the middle of the table, and turns it to the
   * picture.
   */
  private turn(thing: Node, side: 1 | -1, prop: number) {
    thing.x = side * beside;
    thing.scaleX = -side * facing[prop];
  }

  private land(flight: GameAimationInfo) {
    flight.m_pGameAimationNode.active = false;
    flight.m_bIsFree = true;
    if (this.m_vGameAimation.every(({ m_bIsFree }) => m_bIsFree)) this.node.active = false;
  }

  // Scripts may call these names; the client itself needs none of them.
  SetKindID(kind: number) {
    this.m_iKindID = kind;
  }
}
