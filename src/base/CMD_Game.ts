/** Messages of the room servers and of the record server. */
export * from './wire/replay';
export * from './wire/roomIds';
export * from './wire/roomRecords';
