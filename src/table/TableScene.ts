/*
 * Routes what happens at a game table, from life cycle calls and network packets to clicks and
 * user changes, to part objects that do the work. Parts registered through `own` are held in
 * `concerns`; shared events loop over that list and call an optional hook such as `load`, `enter`
 * or `clear`, while events with one clear owner go straight to it, as a lost connection goes to
 * `wayBack`. Packets find their handlers by sub id in a part's `reads` or `plays`. Field order
 * matters: `concerns` must exist before the first `own`, and the bound functions at the end take
 * their methods from parts already built.
 */
import { g_the_face_manager } from '../base/class_face_manager';
import { g_the_global_data, SCENE_GAME } from '../base/class_global_data';
import { Concerns } from '../base/frame/Concern';
import type { tagUserData } from '../base/GlobalDef';
import { g_the_game_room } from '../base/room/class_game_room';
import { type Component, stage } from '../engine';
import { PagePayments } from '../Public/pay/PagePayments';
import type { Concern } from './Concern';
import { DissolveVote } from './parts/DissolveVote';
import { GettingReady } from './parts/GettingReady';
import { Hand } from './parts/Hand';
import { Invitations } from './parts/Invitations';
import { News } from './parts/News';
import { Onlookers } from './parts/Onlookers';
import { Places } from './parts/Places';
import { Popups } from './parts/Popups';
import { Props } from './parts/Props';
import { Pulse } from './parts/Pulse';
import { Ranking } from './parts/Ranking';
import { Replay } from './parts/Replay';
import { Rules } from './parts/Rules';
import { Talk } from './parts/Talk';
import { Trustee } from './parts/Trustee';
import { Voice } from './parts/Voice';
import { WayBack } from './parts/WayBack';
import { WaysOut } from './parts/WaysOut';
import { Table } from './Table';

/**
 * Base of all scenes with cards or mahjong. Each of its parts handles one subject in a file of its own; the
 * scene passes the events on to them. A game adds parts, and overrides what `Table` declares.
 */
export abstract class TableScene extends Table {
  protected readonly concerns = new Concerns<Concern>(this);

  readonly popups = this.own(new Popups(this));
  readonly places = this.own(new Places(this));
  /**
   * Not registered through `own`, unlike its neighbours: the scene calls it by name, for example
   * from `LeaveGame` and `on_game_close`. It has to stand above `hand` and `wayBack`, whose
   * constructors receive it.
   */
  readonly waysOut = new WaysOut(this);
  readonly trustee = this.own(new Trustee(this));
  readonly hand: Hand = this.own(new Hand(this, this.trustee, this.waysOut));
  readonly gettingReady = this.own(new GettingReady(this));
  readonly ranking = this.own(new Ranking(this));
  readonly rules = this.own(new Rules(this, this.ranking));
  readonly talk = this.own(new Talk(this));
  readonly voice = this.own(new Voice(this, this.talk));
  readonly props = this.own(new Props(this));
  readonly onlookers = this.own(new Onlookers(this));
  readonly invitations = this.own(new Invitations(this));
  readonly news = this.own(new News(this));
  readonly payments = this.own(new PagePayments(this));
  readonly vote = this.own(new DissolveVote(this));
  readonly wayBack = this.own(new WayBack(this, this.waysOut, this.vote));
  readonly pulse = this.own(new Pulse(this));
  readonly replay = this.own(new Replay(this));

  // Passing events on to the parts

  protected own<T extends Concern>(part: T) {
    // Returns the part itself, so a field can create and register it in one expression. Parts that
    // a subclass adds in its own fields come later than those above, because base class fields are
    // initialised first.
    return this.concerns.own(part);
  }

  override onLoad() {
    super.onLoad();
    stage.frameRate = this.traits.frameRate;
    this.sounds.init();
    // Comes after the frame rate and the sounds are set up, so a part's `load` runs with both in
    // place.
    for (const part of this.concerns) part.load?.();
  }

  /** Attaches the scene to the room session, which then reports everything that has happened so far. */
  override onEnable() {
    g_the_global_data.set_curr_scene(SCENE_GAME);
    g_the_game_room.set_game_frame_callback(this);
    g_the_game_room._bool_in_gamescene = true;
    // Listening starts before the parts enter, and in `onDisable` it stops before they leave.
    this.concerns.listen();
    for (const part of this.concerns) part.enter?.();
  }

  /**
   * Drives two parts by name instead of looping over the whole list; only the pulse receives the
   * elapsed time.
   */
  override update(dt: number) {
    this.pulse.beat(dt);
    this.replay.beat();
  }

  override onDisable() {
    this.concerns.stopListening();
    for (const part of this.concerns) part.leave?.();
    this.sounds.stopBgMusic();
  }

  override onDestroy() {
    super.onDestroy();
    this.sounds.freeAudios();
    g_the_face_manager.clearAllImg();
  }

  /**
   * Hands a packet to the parts. It is always accepted, because an unknown one must not end the connection.
   */
  override on_frame_message(sub: number, view: DataView, size: number) {
    super.on_frame_message(sub, view, size);
    // `call` gives the handler its part as `this`, since it has been taken out of a lookup by sub
    // id. The loop does not stop at the first match, so several parts may read the same packet.
    for (const part of this.concerns) part.reads?.[sub]?.call(part, view, size);
    return true;
  }

  override on_game_message(sub: number, view: DataView, size: number) {
    for (const part of this.concerns) part.plays?.[sub]?.call(part, view, size);
    // Comes after the parts have handled the packet, so a handler that throws keeps it from being
    // noted.
    this.wayBack.state.note(sub, view, size);
    return true;
  }

  /** Click handler of the table's buttons. */
  OnClickEvent(button: Component | null, command: string) {
    this.sounds.playBtnClick();
    this.concerns.obey(command, button);
  }

  Clear() {
    // The data are reset before the parts, so a part that consults them in `clear` no longer finds
    // the old hand. `Reset` is optional; without it only the parts are cleared.
    this.data.Reset?.();
    for (const part of this.concerns) part.clear?.();
  }

  UpdateButton() {
    // Until the own user is known nothing is refreshed, so a `refresh` called from here can count
    // on finding that user.
    if (this.get_self_user_data()) for (const part of this.concerns) part.refresh?.();
  }

  endHand() {
    this.hand.end();
  }

  /**
   * Takes the state of the table. A game calls this first, then reads its own record, and shows what the
   * server sends next.
   */
  override on_game_scene_message(status: number, _isLookingOn: boolean, _view: DataView, _size: number) {
    // The order counts: the status is set before `hand` is asked whether a hand is on, and
    // `isKnown` is raised before the redraws, which therefore run with both in place.
    this.set_game_status(status);
    if (this.hand.isOn) this.places.everybodyPlays();
    this.wayBack.stateComes();
    this.gettingReady.answered();
    this.isKnown = true;
    this.UpdateUser();
    this.UpdateButton();
    return true;
  }

  get mayPlayNow(): boolean {
    // False for an onlooker, and also for a seated player while the way back to the table is still
    // under way.
    return !this.isWatching && !this.wayBack.isUnderWay;
  }

  // Seats

  UpdateUser() {
    this.places.drawAll();
    this.ranking.refresh();
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    this.places.userEnters(user, chair);
    this.UpdateUser();
  }

  override on_game_user_left(user: tagUserData, chair: number, isOnlooker: boolean) {
    this.places.userLeaves(user, chair);
    // `places` has been told in either case; the layer of onlookers hears only of somebody who was
    // watching. Unlike the other user events, this one does not end in a call of `UpdateUser`.
    if (isOnlooker) this.m_pLookLayer.userLeaves(user);
  }

  override on_game_user_status(user: tagUserData, _chair: number, _isOnlooker: boolean) {
    // Compares objects, not ids. Only a change of the own status counts as the answer to getting
    // ready; a change of somebody else's just redraws. A fresh table state counts as an answer
    // too, in `on_game_scene_message`.
    if (user === this.get_self_user_data()) this.gettingReady.answered();
    this.UpdateUser();
    this.UpdateButton();
  }

  override on_game_user_data(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_data(user, chair, isOnlooker);
    this.UpdateUser();
  }

  // Talk

  override on_game_user_chat(user: tagUserData, gbkBytes: string) {
    this.talk.hearUser(user, gbkBytes);
    return true;
  }

  override on_system_message(type: number, gbkBytes: string) {
    this.talk.hearServer(type, gbkBytes);
    return true;
  }

  // Leaving the table, and coming back

  override LeaveGame() {
    this.waysOut.leave();
  }

  on_btn_return_ok() {
    this.waysOut.keepSeat();
  }

  on_btn_diss_ok() {
    this.send_req_diss();
  }

  override on_game_close(text: string) {
    this.waysOut.close(text);
  }

  override on_seat_lost() {
    this.waysOut.seatLost();
  }

  override on_socket_close(_text = '') {
    // The text is dropped. `wayBack` tells a closed line from a silent one by the method called,
    // and later hears when entering the room begins and ends.
    this.wayBack.lineLost();
  }

  override on_socket_timeout(_text = '') {
    this.wayBack.lineSilent();
  }

  override on_enter_room_start() {
    this.wayBack.begins();
  }

  override on_enter_room_finish(code: number, text: string, errCode: number) {
    this.wayBack.ends(code, text, errCode);
  }

  override StartGame() {
    // Turns are forgotten only while a hand is on, and before `wayBack` learns that the player is
    // back.
    if (this.hand.isOn) for (const part of this.concerns) part.forgetTurn?.();
    this.wayBack.isBack();
  }

  /** The handler of a message by its id, for games that call their messages by name. */
  protected message(id: number) {
    // Goes through `on_game_message`, so a message called by name reaches the parts and is noted
    // by `wayBack` as well. For example, `message(7)` returns a function that calls
    // `on_game_message(7, view, size)`.
    return (view: DataView, size: number) => this.on_game_message(id, view, size);
  }

  /** Lets the server play, in games whose tool bar offers it. */
  ActionTuoGuan() {}

  // Other modules call the parts by these names.
  SendChat: Table['SendChat'] = this.talk.SendChat.bind(this.talk);
  /**
   * `bind` keeps the part as `this` when others call the function on the scene. These are instance
   * properties, so they would hide a prototype method of the same name in a subclass.
   */
  SendEmotion: Table['SendEmotion'] = this.talk.SendEmotion.bind(this.talk);
  PlayChat = this.talk.PlayChat.bind(this.talk);
  PlayEmotion = this.talk.PlayEmotion.bind(this.talk);
  PlayGift = this.props.PlayGift.bind(this.props);
  OnClickHead = this.invitations.OnClickHead.bind(this.invitations);
  OnClickSeat = this.invitations.OnClickSeat.bind(this.invitations);
  onClickRank = this.ranking.onClickRank.bind(this.ranking);

  // Scripts may call these names; the client itself needs none of them.
  ShowChat = this.talk.ShowChat.bind(this.talk);
  ShowVoice = this.talk.ShowVoice.bind(this.talk);
  OnRecordStart = this.voice.OnRecordStart.bind(this.voice);
  OnRecordEnd = this.voice.OnRecordEnd.bind(this.voice);
  OnRecordCancel = this.voice.OnRecordCancel.bind(this.voice);
  OnRecordInfo = this.voice.OnRecordInfo.bind(this.voice);
  OnRecordErrorMessage = this.voice.OnRecordErrorMessage.bind(this.voice);
  OnClickVoiceMsg = this.voice.OnClickVoiceMsg.bind(this.voice);
  OnClickVoiceMsg2 = this.voice.OnClickVoiceMsg2.bind(this.voice);
  OnSendGiftNotify = this.props.OnSendGiftNotify.bind(this.props);
  OnSendGiftTableNotify = this.props.OnSendGiftTableNotify.bind(this.props);
  OnLookOnNotify = this.onlookers.OnLookOnNotify.bind(this.onlookers);
  OnApplyTimeout = this.onlookers.OnApplyTimeout;
  InviteFriend = this.invitations.InviteFriend.bind(this.invitations);
  OnInviteNotify = this.invitations.OnInviteNotify.bind(this.invitations);
  OnCopyRoomNumNotify = this.invitations.OnCopyRoomNumNotify.bind(this.invitations);
  OnCopyInviteFriendNotify = this.invitations.OnCopyInviteFriendNotify.bind(this.invitations);
  OnBroadcastNotify = this.news.OnBroadcastNotify.bind(this.news);
  OnScrollItemClickNotify = this.news.OnScrollItemClickNotify.bind(this.news);
  OnFriendRedFlag = this.news.OnFriendRedFlag.bind(this.news);
  OnDissState = this.vote.OnDissState.bind(this.vote);
  OnAgreeDissNotify = this.vote.OnAgreeDissNotify.bind(this.vote);
  OnCancelDissNotify = this.vote.OnCancelDissNotify.bind(this.vote);
  on_btn_diss_cancel() {}
  on_btn_return_cancel() {}
}
