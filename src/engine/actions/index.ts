export { Action, type Ease, easeIn, easeInOut, easeOut, linear } from './Action';
export * from './change';
export * from './compose';
