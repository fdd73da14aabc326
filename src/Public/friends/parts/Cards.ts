/*
 * Connects players' cards and the present panel with the server. `acts` and `opens` turn touches
 * into requests or open a panel, and `answers` takes the replies by the name of the request. A
 * reply may come when the user has moved on, so showPerson and showGames test whether it is still
 * wanted before they show it.
 */
import { NotifyType } from '../../../base/class_global_data';
import { presents } from '../../../base/facts/presents';
import type { struct_friend_ws_msg } from '../../../base/globalData/lobbyRecords';
import { fill } from '../../../base/record';
import type { Row } from '../../../base/storage/TableStore';
import { struct_game_detail_info } from '../card/ProfileLayer';
import { type FriendConcern, present } from '../centre';
import type { FriendLayer } from '../FriendLayer';
import { distrustList, isFriend, list, readFriend, textOf, whole } from '../friendBook';
import { INFOPAGE_ADDFREIEND, INFOPAGE_CARDFRIEND, type UserItemNode } from '../rows/UserItemNode';

/** Players' cards, and the presents and judgements that are given there. */
export class Cards implements FriendConcern {
  constructor(private readonly centre: FriendLayer) {}

  readonly acts = {
    [NotifyType.FRIENDINFOLAYERONBTNLIKE]: (judgement: struct_friend_ws_msg) =>
      this.centre.ask('goodbad', judgement),
    [NotifyType.FRIENDINFOLAYERONBTNDISLIKE]: (judgement: struct_friend_ws_msg) =>
      this.centre.ask('goodbad', judgement),
    [NotifyType.FRIENDINFOLAYERONBTNNEEDPAY]: ({ m_iNumid }: { m_iNumid: number }) =>
      this.centre.presents.ShowLayer(true, m_iNumid),
    [NotifyType.PRESENTLAYERONCLICKSEND]: (wish: struct_friend_ws_msg) => this.give(wish),
    // This sender spells the field m_iNumID, while the rows use m_iNumid; the wrong one would pass
    // undefined.
    [NotifyType.LOOKONNODEONCLICKITEM]: ({ m_iNumID }: { m_iNumID: number }) =>
      this.centre.card.ShowLayer(true, m_iNumID),
  };

  readonly opens = {
    [INFOPAGE_CARDFRIEND]: ({ m_iNumid }: UserItemNode) => this.centre.card.ShowLayer(true, m_iNumid),
    [INFOPAGE_ADDFREIEND]: ({ m_iNumid }: UserItemNode) => this.centre.card.ShowLayer(true, m_iNumid),
  };

  readonly answers = {
    finfo: (message: Row) => this.showPerson(message),
    reqgamedata: (message: Row) => this.showGames(message),
    goodbad: (message: Row) => {
      if (this.centre.isDone(message)) this.centre.card.m_pPlayerInfoLayer.UpdateCharm();
    },
    sendgift: (message: Row) => this.presentTaken(message),
  };

  private showPerson(message: Row) {
    const { card, main, search } = this.centre;
    const { friendinfo: info } = message;
    const isKnown = this.centre.isDone(message) && info;
    // A late answer about a player whose card is not open any more is dropped. A refusal names nobody.
    const isLate = card.takeAnswer();
    // With the card of player 7 open, an answer about player 5 ends here and leaves the loading
    // sign alone.
    if (isKnown ? whole(info.userid) !== card.m_iNumid : isLate) return;
    card.m_pLoadingLayer.ShowLoading(false);
    if (!isKnown) {
      card.hasNobody();
      return;
    }
    const { _int_numid: id, _str_nickname: nick, _int_faceid: face, ...person } = readFriend(info);
    const { _int_right: rights, _int_pay: pay, _long_long_gold: gold, _int_gift: gifts } = person;
    const { _int_diamond: diamonds, _str_city: city } = person;
    const isTheirFriend = whole(info.isf) === 1;
    // The server does not report the end of a friendship.
    if (isTheirFriend !== isFriend(id)) distrustList();
    // A row in the friend list is preferred; the search row is refreshed only if there is none.
    // Without either, just the card changes.
    const row = main.m_pCardFriendLayer.rowOf(id) ?? search.rowOf(id);
    row?.UpdateValue(nick, face, rights, pay, gold, gifts, diamonds);
    // These values are matched by position, and many are numbers, so a swapped pair would compile
    // and show wrong data.
    card.m_pPlayerInfoLayer.SetValue(
      id,
      nick,
      textOf(info.sig),
      face,
      rights,
      pay,
      gold,
      gifts,
      whole(info.charm),
      whole(info.el),
      isTheirFriend,
      whole(info.gl),
      Number(info.gp) || 0,
      whole(info.pid, -1),
      diamonds,
      textOf(info.ip),
      city,
    );
    card.showWho();
  }

  /**
   * Loading ends and the old games are cleared before the result is checked, so a refusal leaves
   * an empty profile.
   */
  private showGames(message: Row) {
    const { m_pLoadingLayer: loading, m_pProfileLayer: profile, awaitsGames } = this.centre.card;
    if (!awaitsGames) return;
    loading.ShowLoading(false);
    profile.Clear();
    if (!this.centre.isDone(message)) return;
    for (const { kindid, allcnt, wincnt } of list(message.gamedata)) {
      const games = fill(struct_game_detail_info, { playcnt: whole(allcnt) });
      // With 50 wins in 200 games this gives 0.25. Without games the division by zero is skipped,
      // and winloss keeps the value that `fill` left.
      if (games.playcnt !== 0) games.winloss = whole(wincnt) / games.playcnt;
      profile.SetValue(whole(kindid), games);
    }
    profile.SortProfileItemByIndex();
  }

  /**
   * The price goes along as a negative change of diamonds: a present for 10 gives -10. `presentid`
   * must be a key of `presents`, since the price is read from its entry. If `send` returns false,
   * expectNext is called at once.
   */
  private give(wish: struct_friend_ws_msg) {
    const { giving, presents: panel } = this.centre;
    const diamond = -presents[wish.presentid].price;
    if (!giving.send('sendgift', 'friend', present(wish), { diamond })) panel.expectNext();
  }

  /**
   * The player and the present are read from the panel, not from the answer, so the panel must
   * keep its choice until the reply is here. A refusal leads to expectNext, as a failed `send`
   * does.
   */
  private presentTaken(message: Row) {
    const { presents, card } = this.centre;
    if (!this.centre.giving.take('sendgift', message)) return;
    if (!this.centre.isDone(message)) return presents.expectNext();
    const { m_iNumID, m_nSelIndex } = presents;
    card.m_pPlayerInfoLayer.UpdatePresent(m_iNumID, m_nSelIndex, whole(message.todiamond));
    this.centre.toast('赠送成功');
  }
}
