/** The settings have the sounds of the lobby. */
export { LobbyAudioUtils as SettingAudioUtils } from '../LobbyAudioUtils';
