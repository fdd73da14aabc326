import { Emitter } from '../Emitter';

/**
 * Reports every sound and every speech that is asked for, also where nothing can be heard: 'sound' (path,
 * volume, isLoop) and 'speech' (text, voice, volume).
 */
export const heard = new Emitter();
