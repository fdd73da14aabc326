/** The log-on scene has the sounds of the lobby. */
export { LobbyAudioUtils as LogonAudio } from '../Public/LobbyAudioUtils';
