/*
 * Shows what the places of the weekly ranking bring, one row for a range of places. The page keeps
 * the awards from the last good reply, so that RankLayer can look up by place what the user is
 * about to fetch.
 */
import { medal } from '../../art/marks/medals';
import { rankRow } from '../../art/panels/ranks';
import { class_tools } from '../../base/class_tools';
import { Component, instantiate, type Label, type Sprite } from '../../engine';
import { RankPage, readNumbers } from './RankPage';

/** The award for a range of places at the end of the week. */
interface Award {
  from: number;
  to: number;
  gold: number;
  diamond: number;
}

export class AwardNode extends Component {
  static override id = 'AwardNode';
  back!: Sprite;
  medal!: Sprite;
  places!: Label;
  gold!: Label;
  diamonds!: Label;

  SetValue({ from, to, gold, diamond }: Award) {
    this.back.picture = rankRow(from);
    // Medals exist for places 1 to 3; a range that starts at 4 gets none.
    this.medal.picture = from <= 3 ? medal(from) : null;
    // A range of 1 to 1 reads 第1名, and one of 4 to 10 reads 第4至10名.
    this.places.text = from === to ? `第${from}名` : `第${from}至${to}名`;
    this.gold.text = class_tools.convert_gold_tostring2(gold);
    this.diamonds.text = diamond;
  }
}

/** The awards of the weekly ranking. */
export class AwardLayer extends RankPage<{ rankaward?: Award[] }> {
  static override id = 'AwardLayer';
  readonly command = 'rankaward';
  private awards: readonly Award[] = [];

  /** What a place brings. */
  of(place: number) {
    // Both ends belong to the range. The result is undefined for a place without an award, or
    // before a reply has come.
    return this.awards.find(({ from, to }) => place >= from && place <= to);
  }

  protected fill({ rankaward }: { rankaward?: Award[] }) {
    // Returning false leaves the earlier awards and rows as they were.
    if (!Array.isArray(rankaward) || rankaward.length === 0) return false;
    this.awards = rankaward.map(readNumbers);
    this.list.clear();
    this.list.add(
      this.awards.map((award) => {
        const node = instantiate(this.row);
        node.getComponent(AwardNode)!.SetValue(award);
        return node;
      }),
    );
    return true;
  }
}
