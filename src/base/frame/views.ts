/**
 * The view of the own chair, half way round the table. The other views follow in the direction of the
 * chairs.
 */
const ownView = (chairs: number) => (chairs >= 2 && chairs <= 8 ? Math.floor(chairs / 2) : 0);

export const viewOfChair = (chair: number, own: number, chairs: number) =>
  (chair + chairs - own + ownView(chairs)) % chairs;

export const chairOfView = (view: number, own: number, chairs: number) =>
  (view + chairs - ownView(chairs) + own) % chairs;
