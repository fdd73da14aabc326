/*
 * Times a hand of 60 cards while one finger slides along it. It puts a fan of cards on a felt
 * table, stops the engine's own loop and then runs each frame by hand: touch, step, draw. The
 * median and a high percentile of those times go to window.sliding as a promise, which the bench
 * awaits.
 */
import { cardAtlas } from '../../src/art/cards/atlas';
import { felt } from '../../src/art/scenery/felt';
import { CardFan } from '../../src/cards/widgets/hands/CardFan';
import { ownHand } from '../../src/cards/widgets/hands/cardNodes';
import { instantiate, node, stage, use } from '../../src/engine';
import { startEngine } from '../../src/engine/render';

const cards = 60;
const slides = 20;

class Hand extends CardFan {
  static override id = 'bench/Hand';

  override onLoad() {
    super.onLoad();
    // The codes take 4 × 13 = 52 different values, so cards 52 to 59 repeat the first eight; i = 5
    // gives 16 + 1 + 5 = 22.
    this.showHand(Array.from({ length: cards }, (_, i) => (i % 4) * 16 + 1 + (i % 13)));
    this.bSelfCardCanTouch = true;
  }
}

/**
 * Milliseconds for each frame in which a finger moves on to the next card, and in which the cards rise
 * afterwards.
 */
async function measure() {
  const engine = await startEngine({ fonts: { sans: 'sans-serif', serif: 'serif' } });
  engine.loop.stop();
  const whole = { left: 0, right: 0, top: 0, bottom: 0 };
  const table = instantiate({
    align: whole,
    sprite: { picture: felt('cards') },
    components: [use(Hand, { touchArea: node('area'), selfHandNode: node('hand'), cardAtlas })],
    children: [{ name: 'area', align: whole }, ownHand('hand', cards)],
  });
  stage.world.addChild(table);
  engine.draw();
  const row = table.child('hand').children;
  const times: number[] = [];
  const frame = async (touch = () => {}) => {
    const start = performance.now();
    touch();
    stage.step(1 / 60);
    engine.draw();
    times.push(performance.now() - start);
    // Waits outside the measured time, so that the browser gets its turn between two frames.
    await new Promise(requestAnimationFrame);
  };
  for (let slide = 0; slide < slides; slide++) {
    const { x, y } = row[0].toWorld();
    stage.input.down(1, x, y + 20);
    for (const card of row) await frame(() => stage.input.move(1, card.toWorld().x, y + 20));
    stage.input.up(1, x, y + 20);
    for (let i = 0; i < 10; i++) await frame();
  }
  times.sort((a, b) => a - b);
  // With 60 card nodes there are 20 × (60 + 10) = 1400 times: usual is the one at index 700, slow
  // the one at 1330.
  return { usual: times[times.length >> 1], slow: times[Math.floor(times.length * 0.95)] };
}

declare global {
  interface Window {
    sliding: ReturnType<typeof measure>;
  }
}
window.sliding = measure();
