/*
 * Turns three messages into marks on the players' heads and two flights over the table: the called
 * card to its place, and a seal from the banker to the partner. The banker's view is kept in the
 * table's data, -1 while unknown, because the partner's message comes separately and needs it as a
 * starting point. The layout position of the flying card is stored on load, so load has to come
 * before the first called card.
 */
import { frameName } from '../../cards/cards';
import { call, easeInOut, moveTo, type Node, type Point, Sprite, sequence } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { USER_IDE_BANKER, USER_IDE_PARTNER, USER_IDE_WRAPER } from '../common/GameDefine108';
import {
  SUB_S_GAME_BANKER,
  SUB_S_PARTNER_CARD,
  SUB_S_USER_IDENTITY,
  struct_game_banker,
  struct_partner_card,
  struct_user_identity,
} from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

/** Shows the players' roles: the banker, a player who plays alone, and the partner once known. */
export class Roles implements Concern {
  /** Start of the called card's flight. */
  private start: Point = { x: 0, y: 0 };

  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_GAME_BANKER]: reader(struct_game_banker, ({ _int_banker_chair_id: chair }) =>
      this.table.headAt(this.table.viewOf(chair))?.SetBankFlagVisable(true),
    ),
    [SUB_S_USER_IDENTITY]: reader(struct_user_identity, ({ _int_chair_id: chair, _int_identity: role }) =>
      this.mark(this.table.viewOf(chair), role),
    ),
    [SUB_S_PARTNER_CARD]: reader(struct_partner_card, ({ _byte_partner_card: card }) => this.callCard(card)),
  };

  load() {
    const { x, y } = this.table.m_pImgPartnerflagAni;
    // callCard moves this same node, so its layout position is kept here for each later flight.
    this.start = { x, y };
    this.clear();
  }

  clear() {
    const { m_ptr_partnercard_img: card, m_pImgPartnerflagAni: flying, m_pImgMengAni: seal } = this.table;
    for (const node of [card, flying, seal]) {
      node.stopAllActions();
      node.active = false;
    }
    // Comes after the loop, since placeStake looks at whether the card is active and centres the
    // base once it is hidden.
    this.placeStake();
    this.table.data.m_nBanker = -1;
  }

  private mark(view: number, role: number) {
    const head = this.table.headAt(view);
    if (!head) return;
    head.SetBankFlagVisable(false);
    if (role === USER_IDE_BANKER) {
      // Only this branch records the banker; reveal later starts the seal's flight from this view.
      this.table.data.m_nBanker = view;
      head.SetBankFlagVisable(true);
    } else if (role === USER_IDE_PARTNER) this.reveal(view);
    else if (role === USER_IDE_WRAPER) {
      for (const other of this.table.players.keys()) this.table.headAt(other)?.SetWrapFlagVisable(false);
      head.SetWrapFlagVisable(true);
    }
  }

  /**
   * Reveals the partner. The seal flies there from the banker, or appears at once if the banker is unknown.
   */
  private reveal(view: number) {
    const { data, m_pImgMengAni: seal } = this.table;
    // mark has already returned if this view has no head, so the assertion holds.
    const head = this.table.headAt(view)!;
    this.table.call(view, 'partner_card');
    head.SetPartnerFlagVisable(true);
    const banker = this.table.headAt(data.m_nBanker);
    // The sound and the partner's flag are already done here; only the flight is left out.
    if (!banker) return;
    const from = this.placeOf(banker.m_pImgBank);
    const to = this.placeOf(head.m_pImgBank);
    seal.setPosition(from.x, from.y);
    fly(seal, to, 2);
  }

  private callCard(card: number) {
    const { m_ptr_partnercard_img: place, m_pImgPartnerflagAni: flying, m_pGameSpriteAtlas } = this.table;
    for (const node of [place, flying]) {
      node.getComponent(Sprite)!.picture = m_pGameSpriteAtlas(`partner_${frameName(card)}`);
    }
    // Must precede placeStake, which moves the base aside only for an active card.
    place.active = true;
    this.placeStake();
    flying.setPosition(this.start.x, this.start.y);
    fly(flying, this.placeOf(place), 1);
  }

  /** Puts the base into the middle of its plate, or beside the called card. */
  private placeStake() {
    const { m_ptr_partnercard_img: card, m_ptr_basescore_text: base } = this.table;
    // A card at x = 60 moves the plate to -60, so the two lie on opposite sides of the middle.
    base.node.parent!.x = card.active ? -card.x : 0;
  }

  /** The position of a node's middle in the scene. */
  private placeOf(node: Node) {
    // Half the size leads from the box's corner to its middle: x 100 and width 40 give 120, which
    // fromWorld turns into the scene's own coordinates.
    const { x, y, width, height } = node.worldBox;
    return this.table.node.fromWorld(x + width / 2, y + height / 2);
  }
}

function fly(node: Node, { x, y }: Point, seconds: number) {
  const arrive = call(() => {
    node.active = false;
  });
  // Ends an earlier flight of the node, whose arrive step would hide it during the new one.
  node.stopAllActions();
  node.active = true;
  node.runAction(sequence(moveTo(seconds, x, y).eased(easeInOut), arrive));
}
