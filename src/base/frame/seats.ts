/**
 * Where the chairs of a table stand on the screen. Seats count onwards in the same direction as chairs, and
 * the own one always lies at the same place: half way round.
 */
const ownSeat = (chairs: number) => (chairs >= 2 && chairs <= 8 ? Math.floor(chairs / 2) : 0);

export const seatOfChair = (chair: number, own: number, chairs: number) =>
  (chair + chairs - own + ownSeat(chairs)) % chairs;

export const chairOfSeat = (seat: number, own: number, chairs: number) =>
  (seat + chairs - ownSeat(chairs) + own) % chairs;
