import { valuePaper } from '../../art/lobby/goods';

/** The goods of the market, by their numbers. */
export const TICKET = 1;
export const VOUCHER = 2;

export const nameOf = (kind: number) => (kind === TICKET ? '门票' : '礼券');
export const pictureOf = (kind: number) => valuePaper(kind === TICKET ? 'ticket' : 'voucher');
