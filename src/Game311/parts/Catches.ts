import { instantiate, stage } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { Coin } from '../Coin';
import { FishType, MAX_COIN } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import type { Fish } from '../Fish';
import { FishAudioUtils } from '../FishAudioUtils';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/** Seconds of the sounds of large catches, by number. The others take two. */
const lengths: Record<number, number> = { 5: 4, 6: 3, 7: 3, 11: 1, 12: 1, 13: 3 };

/**
 * Shows the rewards that the server pays, and how they fly to the cannon. The gold itself
 * changes by the scores.
 */
export class Catches implements Concern {
  private readonly coinPool: Coin[] = [];
  readonly keepCoins: Coin[] = [];

  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_CATCH_FISH]: reader(ids.CMD_S_CatchFish, (caught) => this.show(caught)),
    [ids.SUB_S_SUB_SCORE]: reader(ids.CMD_S_Sub_Score, ({ chair_id: seat, sub_score }) => {
      if (this.table.cannons[seat])
        this.setGold(seat, GameData.playerGold[seat] + sub_score * GameData.basePoint);
    }),
  };

  /** Sets a seat's gold. The user's record is changed, too, because the heads are drawn from it. */
  private setGold(seat: number, gold: number) {
    const { table } = this;
    const user = table.playerAt(seat);
    if (user) user.lGold = gold;
    GameData.playerGold[seat] = gold;
    table.headNode.setPlayerGold(seat, gold);
    table.sitters.mayPayAgain(seat);
  }

  load() {
    for (let i = 0; i < MAX_COIN; i++) this.coinPool.push(this.make());
  }

  private make() {
    const node = instantiate(this.table.coinPrefab);
    this.table.gameLayerNode.addChild(node);
    const coin = node.getComponent(Coin)!;
    coin.init();
    return coin;
  }

  fly(dt: number) {
    for (let i = this.keepCoins.length - 1; i >= 0; i--) this.keepCoins[i].advance(dt);
  }

  takeBack(coin: Coin) {
    const place = this.keepCoins.indexOf(coin);
    if (place < 0) return;
    this.keepCoins.splice(place, 1);
    this.coinPool.push(coin);
  }

  /** Shows a catch. While the page is hidden no rewards fly: they would pile up until the next frame. */
  private show(caught: ids.CMD_S_CatchFish) {
    const { table } = this;
    const { chair_id, fish_id, show_dead } = caught;
    const fish = table.isPlaying && table.cannons[chair_id] ? table.pond.find(fish_id) : undefined;
    if (!fish) return;
    if (show_dead) fish.showCaught();
    if (stage.lag === 0) this.reward(fish, caught);
    if (show_dead && GameData.isOpenAim && fish === table.aiming.target) table.aiming.pause();
  }

  private reward(fish: Fish, { chair_id: seat, boss_mul, add_score }: ids.CMD_S_CatchFish) {
    const { table } = this;
    const cannon = table.cannons[seat];
    const [from, to, kind] = [fish.getFishPosition(), cannon.node, fish.getFishType()];
    if (kind === FishType.FT_BOSS_JINCHAN) {
      table.bossDie.setBaoXRatio(boss_mul);
      table.bossDie.baoxiangAction(from, to);
    } else if (kind === FishType.FT_GIFT_JINLI) {
      table.giftNode.setGiftNum(fish.getGiftNum());
      table.giftNode.giftNodeAction(from, to);
    } else {
      const coin = this.coinPool.pop() ?? this.make();
      this.keepCoins.push(coin);
      coin.setBelongId(seat);
      coin.coinAni(from, to, kind);
      coin.coinAdd(from, add_score * GameData.basePoint);
    }
    if (kind >= FishType.FT_JUCHI_SHARK && kind <= FishType.FT_BOSS_JINCHAN) this.sound();
  }

  /** Plays the sound of a large catch. The user's shots are silent meanwhile. */
  private sound() {
    const number = FishAudioUtils.playDieMusic();
    GameData.dieEffectPlaying = true;
    this.table.scheduleOnce(this.setDieEffectFlagFalse, lengths[number] ?? 2);
  }

  stop() {
    this.table.unschedule(this.setDieEffectFlagFalse);
    this.setDieEffectFlagFalse();
  }

  private readonly setDieEffectFlagFalse = () => {
    GameData.dieEffectPlaying = false;
  };

  clearSeat(seat: number) {
    for (let i = this.keepCoins.length - 1; i >= 0; i--)
      if (this.keepCoins[i].getBelongId() === seat) this.keepCoins[i].clearCoin();
  }
}
