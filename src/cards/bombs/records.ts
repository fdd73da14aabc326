import type { WireRecord } from '../../base/record';
import type { RecordType } from '../../base/socket/bodies';

type Type<Fields> = RecordType<WireRecord & Fields>;

/** A game's messages that differ in size alone. */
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
    /** Whether it leads, where the game tells. */
    _bool_first_out?: number;
    /** Whether its player has no cards left, likewise. */
    _bool_last_hand?: number;
  }>;
  struct_max_cards: Type<{ _int_chair_id: number; _byte_max_cards: number[]; _int_max_cards_count: number }>;
  struct_user_pass: Type<{ _int_chair_id: number }>;
  CMD_S_GameEnd3: Type<{ nWinLose: number[] }>;
}
