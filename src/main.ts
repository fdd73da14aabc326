import { sans, serif } from './art/type';
import { loadSettings } from './base/settings';
import { stage } from './engine';
import { startEngine } from './engine/render';
import { readSwitches } from './platform/start';

stage.defineScene('WelcomeScene', async () => (await import('./WelcomeScene')).welcomeScene);

readSwitches(location.search);
await Promise.all([loadSettings(), startEngine({ fonts: { sans, serif }, background: 0x0c3f3a })]);
stage.loadScene('WelcomeScene');
