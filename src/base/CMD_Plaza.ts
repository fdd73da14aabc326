/** Messages of the log-on server and of the bank. */
export * from './wire/plazaIds';
export * from './wire/plazaRecords';
