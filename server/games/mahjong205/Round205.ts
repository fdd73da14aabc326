import { set } from '../../../src/base/record';
import { MAH_TAN_COUNT, PlayerAction } from '../../../src/Game205/common/GameData';
import { ASS_TAN_MAH, CMD_TanMah } from '../../../src/Game205/common/GameMessage';
import type { Packet } from '../../wire/packet';
import type { Situation } from '../mahjong/brain';
import type { Power } from '../mahjong/MahjongKind';
import { Round } from '../mahjong/Round';
import type { Viewer } from '../TableGame';
import type { Actions205 } from './Actions205';
import { chooseMove } from './brain';
import { isLayOut, layOutSets, layOutSingles } from './layOuts';

const { AT_TAN1, AT_TAN2 } = PlayerAction;

/** A hand in which winds, dragons and the one of bamboo can be laid out on the own turn. */
export class Round205 extends Round<Actions205> {
  /** The player in turn has declined to lay out sets for now. */
  private keepsSets = false;

  override facts(viewer: Viewer) {
    return [...super.facts(viewer), ...this.actions.missions.facts()];
  }

  protected override ownTurn(chair: number) {
    const power = super.ownTurn(chair);
    // Each tile laid out is replaced from the wall, so there must be enough tiles left.
    if (!this.turn.hasDrawn || this.deal.wall.left < MAH_TAN_COUNT) return power;
    const seat = this.deal.seats[chair];
    const sets = this.keepsSets ? [] : layOutSets(seat);
    const bTing = sets.length > 0 ? sets : layOutSingles(seat);
    if (bTing.length > 0) power.dwActionType |= sets.length > 0 ? AT_TAN1 : AT_TAN2;
    return set(power, { bTing, nTing: bTing.length });
  }

  protected override giveTurn(...turn: Parameters<Round['giveTurn']>) {
    this.keepsSets = false;
    super.giveTurn(...turn);
  }

  protected override move(chair: number, packet: Packet) {
    if (packet.sub === ASS_TAN_MAH) this.layOutSets(chair, packet.read(CMD_TanMah));
    else super.move(chair, packet);
  }

  protected override chooseMove(situation: Situation, power: Power) {
    return chooseMove(situation, power);
  }

  protected override act(chair: number, action: number, tile: number) {
    const { bTing, nTing } = this.powers.of(chair)!;
    if (action !== AT_TAN2) return super.act(chair, action, tile);
    if (!bTing.slice(0, nTing).includes(tile)) return;
    this.powers.use(chair);
    this.actions.layOutSingle(chair, tile);
    this.offer();
  }

  /**
   * Lays out the chosen tiles. If there are none, or they form no set, the player is asked again for the rest
   * of the turn.
   */
  private layOutSets(chair: number, { nChair, nCount, bMah }: CMD_TanMah) {
    const power = this.powers.of(chair);
    if (!power || !(power.dwActionType & AT_TAN1) || nChair !== chair || nCount > power.nTing) return;
    const tiles = bMah.slice(0, nCount);
    if (tiles.length > 0 && this.deal.seats[chair].holds(tiles) && isLayOut(tiles)) {
      this.powers.use(chair);
      this.actions.layOutSets(chair, tiles);
      this.giveTurn(chair, { hasDrawn: true });
    } else {
      this.keepsSets = tiles.length === 0;
      this.powers.change(chair, this.ownTurn(chair));
    }
  }
}
