import type { Component } from '../engine';
import type { LobbyScene } from './LobbyScene';

/** The lobby around a panel or a tile. The gallery shows panels by themselves, without one. */
export const lobbyAbove = ({ node }: Component) => node.getComponentAbove<LobbyScene>('LobbyScene');
