import { sans, serif } from './art/type';
import { stage } from './engine';
import { startEngine } from './engine/render';

stage.defineScene('WelcomeScene', async () => (await import('./WelcomeScene')).welcomeScene);

await startEngine({ fonts: { sans, serif }, background: 0x0c3f3a });
stage.loadScene('WelcomeScene');
