/** Records and constants that every packet connection shares. */
export { FieldType } from './codec/FieldType';
export { IPC_BUFFER, IPC_IDENTIFIER, IPC_PACKAGE, IPC_VER, tagOptionBuffer } from './wire/channel';
export * from './wire/client';
export * from './wire/lengths';
export * from './wire/packet';
export * from './wire/rooms';
export * from './wire/users';
