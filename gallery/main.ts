/*
 * Starts the gallery in one of two ways, depending on `entry` in the address. Without it the menu
 * is shown; with it every entry becomes a scene, the engine starts and the wanted scene is loaded.
 */
import '../src/platform/olderPhones';
import { soundByPath } from '../src/art/sounds';
import { sans, serif } from '../src/art/type';
import { stage } from '../src/engine';
import { startEngine } from '../src/engine/render';
import { meetHost, readSwitches } from '../src/platform/start';
import { allEntries } from './entries';
import { showMenu } from './menu';

readSwitches(location.search);
meetHost();
const entries = await allEntries();
const wanted = new URLSearchParams(location.search).get('entry');

// `get` gives null only if the parameter is absent.
if (wanted === null) showMenu(entries);
else {
  stage.defineScene('', () => ({ name: 'Canvas' }));
  for (const { name, create } of entries) stage.defineScene(name, () => middle(create()));
  if (!entries.some(({ name }) => name === wanted) && wanted !== '') {
    throw new Error(`No entry "${wanted}". There are: ${entries.map(({ name }) => name).join(' | ')}`);
  }
  await startEngine({ fonts: { sans, serif }, background: 0x0c3f3a, soundByPath });
  stage.loadScene(wanted);
}

/** Centres a part on the screen. Scenes fill it by their own alignment. */
function middle(data: ReturnType<(typeof entries)[number]['create']>) {
  // An entry with its own `align` or `pos` stays as it is; otherwise a centred copy is returned
  // and the entry's data is not changed.
  return data.align || data.pos ? data : { ...data, align: { centerX: 0, centerY: 0 } };
}
