import type { Component } from '../engine';
import type { LobbyScene } from './LobbyScene';

/** The lobby around a panel or a tile; null in the gallery, which shows panels by themselves. */
export const lobbyAbove = ({ node }: Component) => node.getComponentAbove<LobbyScene>('LobbyScene');
