/**
 * The screen seat of the own chair, half way round the table. The other seats follow in the direction of the
 * chairs.
 */
const ownSeat = (chairs: number) => (chairs >= 2 && chairs <= 8 ? Math.floor(chairs / 2) : 0);

export const seatOfChair = (chair: number, own: number, chairs: number) =>
  (chair + chairs - own + ownSeat(chairs)) % chairs;

export const chairOfSeat = (seat: number, own: number, chairs: number) =>
  (seat + chairs - ownSeat(chairs) + own) % chairs;
