/*
 * Writes the name, gold, diamonds and gifts of the player into the scene's labels. Diamonds and
 * gifts pass through counters in g_GameData, which are given the amount from the user data and the
 * prizes added here; name and gold come from the record of the seated player. Twist calls settle
 * when the balls begin to tumble, and Prizes calls add once the prize has come.
 */
import {
  g_the_global_data,
  MSG_UPDATE_SELF_DIAMOND,
  MSG_UPDATE_SELF_GIFT,
} from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { Concern } from '../../table/Concern';
import { nicknameOf } from '../../table/popups/nickname';
import { AwardTypeEnum } from '../common/GameMessage314';
import { g_GameData } from '../GameClientData314';
import type { GameScene314 } from '../GameScene314';

const written = class_tools.convert_gold_tostring2;

/** The player's name and money. An onlooker sees those of the watched player, as far as the room tells them. */
export class Purse implements Concern {
  constructor(private readonly scene: GameScene314) {}

  readonly hears = { [MSG_UPDATE_SELF_DIAMOND]: this.show, [MSG_UPDATE_SELF_GIFT]: this.show };

  enter() {
    this.settle();
    this.show();
  }

  settle() {
    const { _int_diamond, _int_gift } = g_the_global_data._the_user_data;
    g_GameData.m_nDiamondCnt.settle(_int_diamond);
    g_GameData.m_nGiftCnt.settle(_int_gift);
  }

  /** Adds a prize. Gold is left out, because the room sends the new amount itself. */
  add(type: number, amount: number) {
    // The prize belongs to the watched player, while these two counters start from the user's own
    // account.
    if (this.scene.isOnlooker) return;
    const { _int_diamond, _int_gift } = g_the_global_data._the_user_data;
    if (type === AwardTypeEnum.Award_Diamond) g_GameData.m_nDiamondCnt.add(_int_diamond, amount);
    if (type === AwardTypeEnum.Award_Gift) g_GameData.m_nGiftCnt.add(_int_gift, amount);
    this.show();
  }

  show() {
    const { m_pTextDiamond, m_pTextGift, m_pTextGold, m_pTextNmae } = this.scene;
    const { _int_diamond, _int_gift } = g_the_global_data._the_user_data;
    m_pTextDiamond.text = written(g_GameData.m_nDiamondCnt.with(_int_diamond));
    m_pTextGift.text = written(g_GameData.m_nGiftCnt.with(_int_gift));
    for (const label of [m_pTextDiamond, m_pTextGift]) label.node.parent!.active = !this.scene.isOnlooker;
    const user = this.scene.playerAt(this.scene.get_self_chair_id());
    // While nobody is known at this chair, name and gold keep their last text; diamonds and gifts
    // are already written.
    if (!user) return;
    m_pTextNmae.text = nicknameOf(user.dwUserID);
    m_pTextGold.text = written(user.lGold);
  }
}
