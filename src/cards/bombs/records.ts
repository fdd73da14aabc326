import type { WireRecord } from '../../base/record';
import type { RecordType } from '../../base/socket/bodies';

type Type<Fields> = RecordType<WireRecord & Fields>;

/** Messages that differ between the games only in their size. */
export interface BombRecords {
  struct_hand_cards: Type<{
    _int_chair_id: number;
    _byte_hand_cards: number[];
    _int_hand_cards_count: number;
    _hand_card_type: number;
  }>;
  struct_out_cards: Type<{
    _int_chair_id: number;
    _byte_out_cards: number[];
    _int_out_cards_count: number;
    /** Whether the play leads, in games that send this. */
    _bool_first_out?: number;
    /** Whether the player has no cards left, in games that send this. */
    _bool_last_hand?: number;
  }>;
  struct_max_cards: Type<{ _int_chair_id: number; _byte_max_cards: number[]; _int_max_cards_count: number }>;
  struct_user_pass: Type<{ _int_chair_id: number }>;
  CMD_S_GameEnd3: Type<{ nWinLose: number[] }>;
}
