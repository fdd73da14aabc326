/** What game scenes and the room server say to each other, and how the room session hands it on. */
export * from './wire/channel';
export * from './wire/frameIds';
export * from './wire/frameRecords';
