import { output } from './output';
import { allowSpeech } from './speech';

/**
 * Opens the sound output in the user's gestures. The listeners stay: a phone may close it again at any time.
 */
export function openSoundWithGestures() {
  if (!output.exists) return;
  // Captured before all other listeners, so that the touch that opens the output is heard itself.
  const options = { capture: true, passive: true };
  for (const gesture of ['touchstart', 'pointerup', 'click']) {
    window.addEventListener(gesture, () => output.open(), options);
  }
  window.addEventListener('click', allowSpeech, { ...options, once: true });
}
