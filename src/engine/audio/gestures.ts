import { output } from './output';
import { allowSpeech } from './speech';

/** The listeners stay for good: sound that was taken away comes back with the next touch. */
export function openSoundWithGestures(): void {
  if (!output.exists) return;
  // Before all others, so that the touch that opens it can be heard itself.
  const options = { capture: true, passive: true };
  for (const gesture of ['touchstart', 'pointerup', 'click']) {
    window.addEventListener(gesture, () => output.open(), options);
  }
  window.addEventListener('click', allowSpeech, { ...options, once: true });
}
