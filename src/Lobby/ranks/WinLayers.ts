import { g_the_global_data, ownId } from '../../base/class_global_data';
import { sendCommand } from '../../base/gate/sendCommand';
import { instantiate } from '../../engine';
import { PagedRows, SVPageData } from '../../Public/panels/PagedRows';
import { AWARD, type Ranked, RankNode } from './RankNode';
import { RankPage, readNumbers } from './RankPage';

const PAGE = 10;

interface Entry extends Omit<Ranked, 'place'> {
  /** Whether the user has taken the week's award. */
  flag?: number;
}

interface Ranking {
  /** Rows of all pages. */
  all: number;
  page: number;
  selfrank: number;
  selfgold: number;
  ranklist: Entry[];
}

/** A ranking that loads page by page. The user's own row stands above it. */
abstract class WinLayer extends RankPage<Ranking> {
  private made: PagedRows | null = null;
  /** The user's own row, which stays on top. */
  own: RankNode | null = null;
  place = 0;
  /** Whether the user has taken the award, as the server told last. */
  award: number = AWARD.none;

  override giveUp() {
    super.giveUp();
    this.pages.giveUp();
  }

  protected override begin() {
    this.pages.start();
  }

  protected fill({ all, page, selfrank, selfgold, ranklist }: Ranking) {
    if (!Array.isArray(ranklist)) return false;
    // Only the first page need tell how many rows there are.
    const goesOn = Number(page) > 0 && ranklist.length > 0;
    if (Number(all) === 0 && !goesOn) return false;
    const entries = ranklist.slice(0, PAGE).map(readNumbers);
    const answer = { page: Number(page), all: Number(all), entries };
    const isNew = this.pages.take(answer, (entry, i) =>
      this.makeRow((row) => row.SetValue({ ...entry, gold: Number(entry.gold) || 0, place: i + 1 })),
    );
    if (isNew && answer.page === 0) {
      const place = Number(selfrank) || 0;
      // Players who share a place stand below each other.
      const own = entries.find(({ userid }) => userid === ownId()) ?? entries[place - 1];
      this.award = this.awardOf(place > 0 ? own : undefined);
      this.addOwn(place, Number(selfgold) || 0);
    }
    return true;
  }

  protected awardOf(_entry?: Entry): number {
    return AWARD.none;
  }

  private get pages() {
    const ask = (page: number) => sendCommand(this.command, 'rank', { page });
    this.made ??= new PagedRows(this.list, new SVPageData(), { size: PAGE, ask });
    return this.made;
  }

  private addOwn(place: number, gold: number) {
    this.place = place;
    const user = g_the_global_data._the_user_data;
    const own: Ranked = {
      userid: user._int_user_id,
      head: user._int_face_id,
      sex: user._int_sex,
      nick: user._str_nick_name_utf8,
      uright: user._int_user_right,
      pay: user._int_pay,
      gold,
      place,
    };
    const node = this.makeRow((row) => {
      this.own = row;
      row.SetValue(own, true, this.award);
    });
    this.list.add([node], 0);
  }

  private makeRow(fill: (row: RankNode) => void) {
    const node = instantiate(this.row);
    fill(node.getComponent(RankNode)!);
    return node;
  }
}

/** The ranking by gold. */
export class TotalWinLayer extends WinLayer {
  static override id = 'TotalWinLayer';
  readonly command = 'rankgold';
}

/** The ranking by gold won this week. */
export class WeekWinLayer extends WinLayer {
  static override id = 'WeekWinLayer';
  readonly command = 'rankweek';

  protected override awardOf(entry?: Entry) {
    return entry?.flag ?? AWARD.none;
  }
}
