/*
 * Pins down which refusal texts count as a lack of gold, and at which amounts the choice moves to
 * a larger pack.
 */
import { expect, test } from 'vitest';
import { SHOW_FASTPAY, SHOW_FASTPAY_6, SHOW_FASTPAY_30 } from '../../base/lobby_define';
import { packFor, readGoldRefusal } from './goldRefusal';

// Some text must precede the round brackets, which must hold 100 and be closed. The square ones
// may come first or be absent.
test.each([
  ['金币不足(100)[30000]', { needed: 30_000 }],
  ['金币不足(100)', { needed: undefined }],
  ['金币不足[500](100)', { needed: 500 }],
  ['(100)[30000]', undefined],
  ['金币不足(101)[30000]', undefined],
  ['金币不足(100', undefined],
  ['金币不足)100(', undefined],
  ['房间已满', undefined],
  ['', undefined],
])('%s: %o', (text, refusal) => expect(readGoldRefusal(text)).toEqual(refusal));

// Each limit still belongs to the smaller pack.
test.each([
  [9999, SHOW_FASTPAY],
  [10_000, SHOW_FASTPAY],
  [10_001, SHOW_FASTPAY_6],
  [60_000, SHOW_FASTPAY_6],
  [60_001, SHOW_FASTPAY_30],
])('%i missing: pack %i', (missing, pack) => expect(packFor(missing)).toBe(pack));
