export { type AudioClip, musicClip, soundClip, spokenClip, together } from './clips';
export { heard } from './heard';
export { Sounds, sounds } from './Sounds';
export { type Speaker, say } from './speech';
export type { Body, Sound, Strike } from './strike';
