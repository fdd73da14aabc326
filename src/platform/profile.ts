/** Where the client runs. Native apps have a host behind them, the mini game its messenger. */
export type PlatformName = 'android' | 'ios' | 'browser' | 'minigame';

let current: PlatformName = 'browser';

/** Sets the platform: at the start of the app, in tests, and by the development switch. */
export function runOn(name: PlatformName) {
  current = name;
}

export const platformName = () => current;

export const isAndroid = () => current === 'android';
export const isIOS = () => current === 'ios';
export const isH5 = () => current === 'browser';
export const isWeChatGame = () => current === 'minigame';
