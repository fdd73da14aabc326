import { Emitter } from '../Emitter';

/**
 * 'sound' (path, volume, isLoop) and 'speech' (text, voice, volume): all that is asked for, also where nothing
 * can be heard.
 */
export const heard = new Emitter();
