import { g_the_global_data } from '../base/class_global_data';

/** The sounds of buttons and panels: "button", "click", "drop_gold", "slide_open", "slide_close". */
export class LobbyAudioUtils {
  /** Sounds are made when they are first heard, so there is nothing to prepare. */
  static init(): void {}

  static playMusic(name: string): void {
    g_the_global_data.playMusic(name);
  }
}
