/*
 * Keeps one animal moving in each hole: it stands, goes down, waits, and rises again. Messages
 * from the server write into g_GameData which animal belongs to a hole (m_nTotalData), and the end
 * of each animation starts the next movement, which reads that number afresh. Two more flags per
 * hole and animal go with it: m_bStandAni for standing and m_bStopAni for caught. AutoMode and
 * Hits read the same flags, so they must change together with what is shown. The methods look the
 * nodes up in a table that load() fills, so it has to run first.
 */
import {
  MSG_DOWN_END_ANI_EVENT,
  MSG_DOWN_START_ANI_EVENT,
  MSG_UP_ANI_EVENT,
} from '../../base/class_global_data';
import type { Node } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import type { AniNode } from '../animals/AniNode';
import { AniNodeDie } from '../animals/AniNodeDie';
import { AniNodeDown } from '../animals/AniNodeDown';
import { AniNodeUp } from '../animals/AniNodeUp';
import { g_GameData } from '../common/GameClientData315';
import * as ids from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';

/** The names of the animals in their clips. */
const names = ['shu', 'niu', 'hu', 'tu', 'long', 'she', 'ma', 'yang', 'hou', 'ji', 'gou', 'zhu'];

/**
 * Works as a range check: a flag that is false still counts as a place, and only a hole or an
 * animal outside the table gives undefined. Message handlers ask this before they index anything
 * with numbers from the server.
 */
export const isPlace = (animal: number, hole: number) => g_GameData.m_bStandAni[hole]?.[animal] !== undefined;

/** The animals in the holes: they rise, stand, go down, and rise again. */
export class Board implements Concern {
  /** By hole and animal. */
  private animals: Node[][] = [];
  /** Timers of holes whose animal is about to rise again. */
  private readonly pauses: ((() => void) | undefined)[] = [];

  constructor(private readonly table: GameScene315) {}

  /**
   * These events close the circle: the start of going down hides the standing animal's flag, the
   * end of it sets the pause, and the end of rising leads back to standing.
   */
  readonly hears = {
    [MSG_DOWN_START_ANI_EVENT]: this.PlayDownAction,
    [MSG_DOWN_END_ANI_EVENT]: this.OnDownEndAniEvent,
    [MSG_UP_ANI_EVENT]: this.OnUpAniEvent,
  };
  readonly plays = {
    [ids.SUB_S_GAME_TOTAL_DATA]: reader(ids.struct_game_total_data, (board) => this.OnGameTotalData(board)),
    [ids.SUB_S_GAME_REFLSH_ONE_DATA]: reader(ids.struct_game_reflsh_one_data, (news) =>
      this.OnGameReflshOneData(news),
    ),
  };

  load() {
    this.animals = this.table.m_pHolpNode.map((hole) =>
      names.map((_, animal) => hole.child(`AniNode_${animal}`)),
    );
  }

  OnGameTotalData({ int_total_data: animals }: ids.struct_game_total_data) {
    // Cancels waiting rises and hides old animals first, since the loop below only shows animals
    // and hides none.
    this.empty();
    animals.forEach((animal, hole) => {
      if (!isPlace(animal, hole)) return;
      const present = g_GameData.m_nTotalData[hole];
      // Auto mode keeps its target if the same animal is still in the hole.
      if (present !== animal) this.table.auto.forget(present, hole);
      g_GameData.m_bStopAni[hole][animal] = false;
      this.PlayStandAction(animal, hole, this.standTime(animal));
      g_GameData.m_nTotalData[hole] = animal;
    });
  }

  OnGameReflshOneData({ int_index: hole, int_reflash_data: animal, type }: ids.struct_game_reflsh_one_data) {
    if (!isPlace(animal, hole)) return;
    // Must be read before the last line overwrites it, and the caught flag before it is cleared,
    // because the new animal may have the same number as the old one.
    const present = g_GameData.m_nTotalData[hole];
    // After a catch there is no animal to wait for.
    const isEmpty = g_GameData.m_bStopAni[hole][present];
    g_GameData.m_bStopAni[hole][animal] = false;
    // Unlike in OnGameTotalData, the target is given up even if the number is the same.
    this.table.auto.forget(present, hole);
    const { AtOnce, After } = ids.RefreshType;
    // The old animal is only told to stop standing. The new number is stored below, so
    // OnDownEndAniEvent finds it and lets the new animal rise.
    if (type === After && !isEmpty) this.animalAt(present, hole).StopStandAni();
    else if (type === AtOnce || type === After) this.PlayUpAction(animal, hole);
    g_GameData.m_nTotalData[hole] = animal;
  }

  PlayStandAction(animal: number, hole: number, seconds: number) {
    this.animalAt(animal, hole).PlayAnimate(`${names[animal]}standby`, null, null, seconds);
    g_GameData.m_bStandAni[hole][animal] = true;
  }

  PlayDownAction(animal: number, hole: number) {
    // AutoMode picks only standing animals, so one that is going down is no longer chosen as a new
    // target.
    g_GameData.m_bStandAni[hole][animal] = false;
    this.mover(AniNodeDown, hole).PlayAnimate(this.animals[hole][animal], 'donw', null, null, animal);
  }

  PlayUpAction(animal: number, hole: number) {
    // Clears the hole first, so that neither a waiting rise nor another animal gets in the way of
    // this one.
    this.calm(hole);
    this.mover(AniNodeUp, hole).PlayAnimate(this.animals[hole][animal], 'up', null, null, animal);
  }

  /** Shows a catch. If another animal has already taken the hole, it goes on. */
  PlayDieAction(animal: number, hole: number) {
    if (animal === g_GameData.m_nTotalData[hole]) this.calm(hole);
    else this.animals[hole][animal].active = false;
    // Until a new animal clears this flag, hits on the caught one are ignored and it does not rise
    // after a pause.
    g_GameData.m_bStopAni[hole][animal] = true;
    this.mover(AniNodeDie, hole).PlayAnimate('die', null, null);
  }

  wince(animal: number, hole: number) {
    this.animalAt(animal, hole).PlayAnimate(`${names[animal]}hit`, null, null, 0);
  }

  /** Hides all animals, also those that have just been caught. */
  empty() {
    for (const hole of this.animals.keys()) {
      this.calm(hole);
      // calm() leaves the node of a catch alone, so it is hidden here.
      this.mover(AniNodeDie, hole).node.active = false;
    }
  }

  private OnDownEndAniEvent(seconds: number, hole: number) {
    // A hole has at most one waiting rise; the earlier one is cancelled.
    this.pauses[hole]?.();
    this.pauses[hole] = this.table.after(seconds, () => {
      // Looked up when the pause is over, not when it starts, so an animal that the server sent
      // meanwhile is the one that rises.
      const animal = g_GameData.m_nTotalData[hole];
      if (!g_GameData.m_bStopAni[hole][animal]) this.PlayUpAction(animal, hole);
    });
  }

  /** Shows the risen animal standing. If the server has put another one there meanwhile, that one rises. */
  private OnUpAniEvent(animal: number, hole: number) {
    const present = g_GameData.m_nTotalData[hole];
    if (animal === present) this.PlayStandAction(animal, hole, this.standTime(animal));
    else this.PlayUpAction(present, hole);
  }

  /** Stops everything that goes on in a hole. */
  private calm(hole: number) {
    this.pauses[hole]?.();
    this.pauses[hole] = undefined;
    for (const node of this.animals[hole]) node.active = false;
    // The node of a catch is left out on purpose: a catch plays to its end while the next animal
    // is already rising.
    for (const move of [AniNodeUp.id, AniNodeDown.id])
      this.table.m_pHolpNode[hole].child(move).active = false;
  }

  private standTime(animal: number) {
    return g_GameData.m_nStructConfig.int_stand_time[animal];
  }

  private animalAt(animal: number, hole: number) {
    return this.animals[hole][animal].getComponent(`AniNode_${animal}`) as AniNode;
  }

  private mover<T extends AniNodeUp | AniNodeDown | AniNodeDie>(
    type: { new (): T; id: string },
    hole: number,
  ) {
    // The child node and its component share one id, so the type is enough to find both.
    return this.table.m_pHolpNode[hole].child(type.id).getComponent(type)!;
  }
}
