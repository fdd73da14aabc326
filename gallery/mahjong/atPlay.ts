/*
 * Poses a table of three players in the middle of a hand, as the ground for other gallery entries.
 * The globals are set first, `Pose` then seats the players, and clock, banker and fixed texts
 * follow. `run` gets the pose last, so it can still change anything set here.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { Label } from '../../src/engine';
import { ComboMahFlag } from '../../src/Game205/common/GameData';
import { GameScene205 } from '../../src/Game205/GameScene205';
import { scene } from '../../src/Game205/GameScene205.prefab';
import { posed } from '../staged';
import { meld, Pose } from './pose';

const { CMF_QCHOW, CMF_PUNG } = ComboMahFlag;

export type TablePose = Pose<GameScene205>;

/** A table in the middle of a hand, during another player's turn. Used for parts that open over a table. */
export const atPlay = (name: string, run: (pose: TablePose) => void) =>
  posed(name, scene, (node) => {
    g_config.init_parameter(205);
    // `send` now returns true and sends nothing, so code that calls it goes on without a server.
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: true, send: () => true });
    const pose = new Pose(GameScene205, node, 1, [
      { name: '南山客', gold: 98_000, discards: '45 31 19 28 12 43 26' },
      {
        name: '清风明月',
        gold: 1_286_000,
        hand: '14 15 15 15 16 21 22 23 27 28 29 41 41',
        melds: [meld(CMF_PUNG, '46 46 46', 0)],
        discards: '43 44 11 29 47 18 24 12 31 45',
      },
      {
        name: '听雨',
        gold: 862_000,
        hand: 10,
        melds: [meld(CMF_QCHOW, '17 18 19', 1), meld(CMF_PUNG, '42 42 42', 2)],
        discards: '41 29 11 44 18 22 47 13',
      },
    ]);
    // The viewer sits on chair 1 and `Pose` gives each sitter the id chair + 1, hence 2.
    g_the_global_data._the_user_data._int_user_id = 2;
    pose.clock(1, 8, 64);
    pose.seatAt(3).m_pHeadNode.SetBanker();
    // Stops the scene's timers before they change the pose. This has to come before `run`, or it
    // would also cancel what `overAndOver` schedules there.
    pose.scene.unscheduleAll();
    for (const [path, words] of [
      ['ImageTimeBack/TextTime', '20:15'],
      ['ImageDelayBack/TextDelay', '36ms'],
    ] as const) {
      node.child(path).getComponent(Label)!.text = words;
    }
    run(pose);
  });

/** Repeats something short, so that it can be looked at. */
export function overAndOver({ scene }: TablePose, seconds: number, happen: () => void) {
  happen();
  scene.schedule(happen, seconds);
}
