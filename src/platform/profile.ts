/** Where the client runs. Native apps have a host behind them, the mini game its messenger. */
export type PlatformName = 'android' | 'ios' | 'browser' | 'minigame';

let current: PlatformName = 'browser';

/** The start of the app says it once; tests and the development switch pretend. */
export function runOn(name: PlatformName): void {
  current = name;
}

export const platformName = () => current;

export const isAndroid = () => current === 'android';
export const isIOS = () => current === 'ios';
export const isH5 = () => current === 'browser';
export const isWeChatGame = () => current === 'minigame';
