export * from '../mahjong/tileNames';
export * from '../mahjong/tiles';
