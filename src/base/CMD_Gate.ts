export * from './wire/gate';
