/** Messages between game scenes and the room server, and those by which the room session hands them on. */
export * from './wire/channel';
export * from './wire/frameIds';
export * from './wire/frameRecords';
