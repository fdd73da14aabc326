export { type SoundSource, Sounds, sounds } from './Sounds';
export type { Body, Sound, Strike } from './strike';
