import { posed } from '../../gallery/staged';
import { Pose, type Sitter } from '../../gallery/tablePose';
import { sans, serif } from '../../src/art/type';
import { type ComponentClass, type Node, type NodeData, stage } from '../../src/engine';
import { startEngine } from '../../src/engine/render';
import type { TableScene } from '../../src/table/TableScene';

const FRAMES = 300;
/** Frames before the measurement, in which everything is painted once. */
const WARM = 300;

/**
 * What is measured: a table with its players. `begin` returns the function that is called before each frame.
 */
export interface Rush<Scene extends TableScene> {
  type: ComponentClass<Scene>;
  scene: NodeData;
  sitters: Sitter[];
  begin(pose: Pose<Scene>): (frame: number) => void;
}

/** Milliseconds of script for each frame. */
export async function framesOf<Scene extends TableScene>({ type, scene, sitters, begin }: Rush<Scene>) {
  const engine = await startEngine({ fonts: { sans, serif } });
  const table = new Promise<Node>((resolve) => {
    stage.defineScene(type.id, () => posed(type.id, scene, resolve).create());
  });
  stage.loadScene(type.id);
  const node = await table;
  engine.loop.stop();
  const next = begin(new Pose(node, type, sitters));
  const times: number[] = [];
  await new Promise<void>((done) => {
    const frame = () => {
      const start = performance.now();
      next(times.length);
      stage.step(1 / stage.frameRate);
      engine.draw();
      times.push(performance.now() - start);
      if (times.length === WARM) performance.mark('warm');
      if (times.length < WARM + FRAMES) requestAnimationFrame(frame);
      else done();
    };
    requestAnimationFrame(frame);
  });
  times.splice(0, WARM);
  times.sort((a, b) => a - b);
  return { frames: FRAMES, usual: times[times.length >> 1], slow: times[Math.floor(times.length * 0.95)] };
}
