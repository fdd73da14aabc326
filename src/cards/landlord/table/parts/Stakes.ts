import { set } from '../../../../base/record';
import { fromGbk } from '../../../../base/tools/encodings';
import { Label } from '../../../../engine';
import { type Concern, reader } from '../../../../table/Concern';
import { roomNumber } from '../../../../table/invitation';
import { CMD_S_BasePoint, GS_WK_FREE, SUB_S_BASEPOINT } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/** Base type of stakes that change from hand to hand. Between two hands the server's text describes them. */
const BASESCORE_FLOAT = 2;

/** Bytes before the text, which may end before its field. */
const TEXT_START = 6;

/** The stakes of the table, and their current multiple. */
export class Stakes implements Concern {
  /** Whether floating stakes are told in words, because those of the next hand are unknown. */
  private inWords = true;

  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_BASEPOINT]: reader(
      CMD_S_BasePoint,
      ({ lBasePoint, bBaseType, bGameStatus, szDesc }) => {
        const { data } = this.table;
        set(data, { m_nBasePoint: lBasePoint, m_nBaseType: bBaseType, m_strBaseDesc: szDesc });
        this.inWords = bGameStatus === GS_WK_FREE;
        this.show();
      },
      TEXT_START,
    ),
  };

  /** The number of the hand may be told after the deal. */
  refresh() {
    this.show();
  }

  /** Resets the multiple. */
  clear() {
    this.showMultiple();
  }

  /** Tells floating stakes in words again. */
  endHand() {
    this.inWords = true;
    this.show();
  }

  show() {
    const { data, isFriendTable, handsPlayed, kind } = this.table;
    const countsHands = isFriendTable && kind.countsHands;
    const isText = data.m_nBaseType === BASESCORE_FLOAT && this.inWords;
    const base = isText ? fromGbk(data.m_strBaseDesc) : data.m_nBasePoint;
    this.write(
      'MutipleBack/Room',
      isFriendTable ? `房号：${roomNumber()}` : fromGbk(this.table.get_room_data()._str_name),
    );
    if (countsHands) this.write('MutipleBack/Mutiple', `局数：${handsPlayed}`);
    else if (base) this.write('MutipleBack/Mutiple', `底分：${base}`);
    // The last stakes stay visible while those of the next hand are unknown.
    if (base) this.write('pokerui/bottom/base', String(base));
    this.showMultiple();
  }

  private showMultiple() {
    this.write('pokerui/bottom/multiple', String(this.table.data.m_nGameMul || 1));
  }

  private write(path: string, words: string) {
    const label = this.table.node.find(path)?.getComponent(Label);
    if (label) label.text = words;
  }
}
