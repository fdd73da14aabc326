/*
 * Takes two server messages: one fills the table of prizes, the other opens the popup for the
 * prize just won. The settings are stored in g_GameData first, and showTable reads them back from
 * there to fill the scene's places slot by slot. A prize goes through showPrize, which starts the
 * popup's animation and books the amount in the purse. When a clip of that popup has finished, an
 * advert may follow.
 */
import { class_tools } from '../../base/class_tools';
import { edition } from '../../Public/edition';
import { Popup } from '../../Public/Popup';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import { type Concern, reader } from '../../table/Concern';
import { prizePicture } from '../art/atlas314';
import {
  AwardTypeEnum,
  CheckBoxEnum,
  SLOTS,
  SUB_S_GAME_AWARD,
  SUB_S_GAME_CONFIG,
  struct_game_award,
  struct_game_config,
} from '../common/GameMessage314';
import { g_GameData } from '../GameClientData314';
import type { GameScene314 } from '../GameScene314';

/** The lucky twist leaves the last row of the table free. */
const LUCKY_SLOTS = 12;

/** The table of prizes with their chances, and the prize that was just won. */
export class Prizes implements Concern {
  constructor(private readonly scene: GameScene314) {}

  readonly plays = {
    [SUB_S_GAME_CONFIG]: reader(struct_game_config, (config) => {
      g_GameData.m_struct_award_config = config;
      this.showTable();
    }),
    [SUB_S_GAME_AWARD]: reader(struct_game_award, (award) => {
      // Prizes of other chairs are dropped here, so they neither open the popup nor reach the
      // purse.
      if (this.scene.isOwn(award.int_chair_id)) this.showPrize(award);
    }),
  };
  readonly obeys = {
    概率: () => {
      this.scene.m_pActiveWebViewLayer.active = true;
    },
    back: () => this.scene.m_pActiveWebViewLayer.getComponent(Popup)!.close(),
  };

  load() {
    this.scene.m_pGetAwardNode.clip.on('finished', this.advertise, this);
  }

  private showTable() {
    const { m_pImageAward: pictures, m_pTextPrice: prices } = this.scene;
    const { awardCnt, awardConfig, awardType } = g_GameData.m_struct_award_config;
    // Rows start at 0, one below the value of the enum.
    const row = CheckBoxEnum.CheckBoxLuck - 1;
    const count = Math.min(awardCnt[row], SLOTS);
    // A fifth row makes all of them smaller, but the amounts stay readable.
    const isFull = count > LUCKY_SLOTS;
    this.scene.node.child('prizes/slots').scale = isFull ? LUCKY_SLOTS / SLOTS : 1;
    for (let slot = 0; slot < SLOTS; slot++) {
      const place = pictures[slot].node.parent!;
      // Places from slot 12 on are hidden first and come back at the end of the loop if they are
      // in use: with a count of 13, slot 12 shows and the later ones stay hidden.
      if (slot >= LUCKY_SLOTS) place.active = false;
      if (slot >= count) continue;
      const [type, amount] = [awardType[row][slot], awardConfig[row][slot]];
      const picture = prizePicture(type);
      if (picture) {
        const isGold = type === AwardTypeEnum.Award_Gold;
        pictures[slot].picture = picture;
        const text = isGold ? class_tools.convert_gold_tostring2(amount) : String(amount);
        prices[slot].set({ text, fontSize: isFull ? 25 : 22 });
      }
      place.active = true;
    }
  }

  private showPrize({ awardType, award }: struct_game_award) {
    const { m_pGetAwardNode: popup, m_pBtnNYN: knob, purse } = this.scene;
    popup.SetAwardInfo(awardType, award);
    popup.node.active = true;
    popup.clip.play('bgScale');
    if (!g_GameData.m_boolLuck) knob.interactable = false;
    purse.add(awardType, award);
  }

  private advertise() {
    // An edition without an advert unit shows nothing, even inside WeChat.
    if (isWeChatGame() && edition().advertUnit) hosts.miniGame.showAdvert(edition().advertUnit);
  }
}
