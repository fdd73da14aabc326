export { GameData } from '../../cards/landlord/GameData';
