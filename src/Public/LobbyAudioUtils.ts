import { effect } from '../art/sounds';
import { g_the_global_data } from '../base/class_global_data';
import { sounds } from '../engine';

/** The sounds of buttons and panels: "button", "click", "drop_gold", "slide_open", "slide_close". */
export class LobbyAudioUtils {
  /** Loads the button's sound ahead, so that the first press is heard at once. */
  static init() {
    sounds.prepare(effect('button'));
  }

  static playMusic(name: string) {
    g_the_global_data.playMusic(name);
  }
}
