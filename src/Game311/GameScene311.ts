/*
 * Runs the scene of a table with four cannons and hands the work to parts such as pond, volley and
 * firing. Each part gets the scene itself, through which it can reach the shared lists,
 * visibleSize and the engine nodes. Fish, bullets, coins and buttons call short methods here that
 * pass the call to the part in charge, while room messages arrive through the overrides. onLoad
 * must register the scene and measure it before bullets are fitted. After that, update moves the
 * pond, the bullets and the catches in every frame, and empty brings all of it back to the start.
 */
import type { tagUserData } from '../base/GlobalDef';
import { GS_FREE } from '../base/GlobalFrame';
import { fill } from '../base/record';
import type { AnimationPlayer, Component, Finger, Label, Node, NodeData, Point, Sprite } from '../engine';
import { ask } from '../Public/speech';
import type { Seat } from '../table/Seat';
import { TableScene } from '../table/TableScene';
import type { Bullet } from './Bullet';
import type { Cannon } from './Cannon';
import type { Coin } from './Coin';
import type { AimActionType } from './common/GameDefine311';
import * as ids from './common/GameMessage311';
import type { Fish } from './Fish';
import { FishAudioUtils } from './FishAudioUtils';
import { GameData } from './GameData311';
import type { HeadNode } from './HeadNode';
import { Aiming } from './parts/Aiming';
import { Catches } from './parts/Catches';
import { Configuration } from './parts/Configuration';
import { Drawer } from './parts/Drawer';
import { Firing } from './parts/Firing';
import { Gifts } from './parts/Gifts';
import { OthersShots } from './parts/OthersShots';
import { Pond } from './parts/Pond';
import { Sitters } from './parts/Sitters';
import { Stages } from './parts/Stages';
import { Volley } from './parts/Volley';
import { ends, runs } from './running';
import type { StageNode } from './StageNode';
import { traits } from './traits';
import type { BossDie, FishHelp, GiftNode } from './widgets';

export { g_pGameScene311 } from './running';

/** The fish table: four cannons around one pond. */
export class GameScene311 extends TableScene {
  static override id = 'GameScene311';
  override readonly traits = traits;
  override readonly data = GameData;
  override readonly sounds = FishAudioUtils;
  override readonly seats: readonly Seat[] = [];

  gameLayerNode!: Node;
  headNode!: HeadNode;
  /** By seat. */
  anim_position: Node[] = [];
  waitFlag: Node[] = [];
  noMoneyFlag: Node[] = [];
  cannon0!: Cannon;
  cannon1!: Cannon;
  cannon2!: Cannon;
  cannon3!: Cannon;
  stage!: StageNode;
  bossDie!: BossDie;
  giftNode!: GiftNode;
  fishHelp!: FishHelp;
  toolbarNode!: Node;
  toolbarBtn!: Node;
  toolbarBackBtn!: Node;
  bossComing!: AnimationPlayer;
  boss_mul_text!: Label;
  autoFireBtn!: Sprite;
  aim_btn!: Node;
  aim_clock!: Sprite;
  aim_clock_label!: Label;
  fishPrefab!: NodeData;
  coinPrefab!: NodeData;

  readonly keepFishes: Fish[] = [];
  readonly keepBullets: Node[] = [];
  /** The nodes of all fish and bullets that can hit each other. */
  readonly allRunningNodes: Node[] = [];
  readonly visibleSize = { width: 0, height: 0 };

  /**
   * The parts are built while the scene is still under construction, from top to bottom. A part's
   * constructor can store the scene, but it finds undefined for the parts declared below it:
   * Configuration cannot yet use pond, for example.
   */
  readonly configuration = this.own(new Configuration(this));
  readonly pond = this.own(new Pond(this));
  readonly stages = this.own(new Stages(this));
  readonly volley = new Volley(this);
  readonly aiming = this.own(new Aiming(this));
  readonly firing = this.own(new Firing(this));
  readonly others = this.own(new OthersShots(this));
  readonly catches = this.own(new Catches(this));
  readonly sitters = new Sitters(this);
  readonly gifts = this.own(new Gifts(this));
  readonly drawer = this.own(new Drawer(this));

  get cannons(): readonly Cannon[] {
    // The order is the seat order, so the index is the seat number. Each access builds a new array
    // from the four fields.
    return [this.cannon0, this.cannon1, this.cannon2, this.cannon3];
  }

  /** The user's cannon; undefined without a seat. */
  get cannon(): Cannon | undefined {
    return this.cannons[GameData.selfSeatId];
  }

  /**
   * visibleSize is 0 by 0 until measure has run, so measure comes before volley.fit. The cannons
   * get their seat numbers 0 to 3 only after super.onLoad.
   */
  override onLoad() {
    GameData.init();
    runs(this);
    this.measure();
    this.volley.fit();
    this.node.on('size', () => this.onResize(), this);
    super.onLoad();
    this.cannons.forEach((cannon, seat) => {
      cannon.setCannonId(seat);
      cannon.initBullet();
    });
    for (const part of [this.fishHelp, this.bossDie, this.giftNode]) part.init();
  }

  override start() {
    FishAudioUtils.playBgMusic();
  }

  override onEnable() {
    this.measure();
    super.onEnable();
  }

  /**
   * The bodies go before the base class tears down the scene. ends undoes runs from onLoad and
   * comes last, so the scene is still registered during the steps before it.
   */
  override onDestroy() {
    this.pond.bodies.destroy();
    super.onDestroy();
    ends(this);
  }

  /**
   * Writes into the same object instead of replacing it, so whoever holds visibleSize sees the new
   * size.
   */
  private measure() {
    this.visibleSize.width = this.node.width;
    this.visibleSize.height = this.node.height;
  }

  /** Fits fish and bullets to the visible part of the pond after the window has changed. */
  onResize() {
    // The new size must be known before pond and volley fit themselves to it.
    this.measure();
    this.drawer.shut();
    this.pond.fit();
    this.volley.fit();
  }

  /** Moves everything in the pond. */
  override update(dt: number) {
    super.update(dt);
    // Fish move before bullets, so within a frame the bullets fly among fish that are already in
    // their new places.
    this.pond.swim(dt);
    this.volley.fly(dt);
    this.catches.fly(dt);
  }

  /** Lets the cannon fire on after a new connection, if it did so before. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    // Both values are read before super handles the message, because that may change them. resume
    // then works with what held before the new connection.
    const { isAutoFire } = GameData;
    const { locPoint } = this.firing;
    super.on_game_scene_message(status, isLookingOn, view, size);
    this.firing.resume(isAutoFire, locPoint);
    return true;
  }

  /** Empties the seats, whose players the room tells anew, and with them the air. The fish and the aim stay. */
  override StartGame() {
    this.sitters.clearAll();
    this.pond.doubt();
    super.StartGame();
  }

  override Clear() {
    // empty also clears the seats, so they have to be drawn again afterwards.
    this.empty();
    this.UpdateUser();
  }

  /** Takes everything from the pond: fish, players, and what the cannons were doing. */
  empty() {
    // The activities stop before the pond is emptied, so none of them goes on with fish that are
    // being removed. GameData is reset last and can still be read until then.
    this.stages.stop();
    this.aiming.stop();
    this.firing.stop();
    this.catches.stop();
    this.pond.empty();
    this.sitters.clearAll();
    GameData.reset();
  }

  get isPlaying() {
    return this.hand.isOn;
  }

  override get mayPlayNow() {
    // Needs a running hand and a seated user besides the conditions of the base class.
    return this.isPlaying && this.get_self_user_data() !== null && super.mayPlayNow;
  }

  // Places: screen space begins in the lower left corner, the pond's in its middle

  toScreen({ x, y }: Point): Point {
    // With a visible size of 1280 by 720, the pond's middle (0, 0) becomes (640, 360) and (-640,
    // -360) becomes (0, 0).
    return { x: x + this.visibleSize.width / 2, y: y + this.visibleSize.height / 2 };
  }

  /**
   * The inverse of toScreen: with 1280 by 720, (640, 360) becomes (0, 0) again.
   */
  fromScreen({ x, y }: Point): Point {
    return { x: x - this.visibleSize.width / 2, y: y - this.visibleSize.height / 2 };
  }

  // Called by fish, bullets, cannons and coins

  reclyeFish(fish: Fish) {
    this.pond.takeBack(fish);
  }

  send_boss_trace_finish(fishType: number) {
    this.sendPlay(ids.SUB_C_BOSS_TRACE_FINISH, fill(ids.CMD_C_BossTraceFinish, { fishType }));
  }

  openAim(fish: Fish) {
    this.aiming.choose(fish);
  }

  reclyeBullet(bullet: Bullet, seat: number) {
    this.volley.takeBack(bullet, seat);
  }

  aimContactFish(bullet: Bullet, fish: Fish) {
    this.volley.report(bullet, fish);
  }

  sendUserFire(level: number, angle: number) {
    this.firing.send(level, angle);
  }

  send_bullet_info(bulletLevel: number, nOperateFlag: number) {
    this.sendPlay(ids.SUB_C_BULLET_OPERATE, fill(ids.CMD_C_BulletOperate, { bulletLevel, nOperateFlag }));
  }

  reclyeCoin(coin: Coin) {
    this.catches.takeBack(coin);
  }

  showPlayerInfo(seat: number) {
    // A click on an empty seat does nothing.
    const user = this.playerAt(seat);
    if (user) this.m_pFriendLayer.card.ShowLayer(true, user.dwUserID);
  }

  // Touches and buttons

  touchStart(finger: Finger) {
    this.firing.press(finger);
  }

  onClickAutoFire() {
    this.firing.toggle();
  }

  onClickAim() {
    this.aiming.open();
  }

  sendAimAction(aimActionType: AimActionType) {
    this.sendPlay(ids.SUB_C_AIM_ACTION, fill(ids.CMD_C_AimAcion, { aimActionType }));
  }

  /** Lets the user change the table at any time. */
  override OnClickEvent(button: Component | null, command: string) {
    // Only this command is taken from the base class; all others go on to it unchanged.
    if (command !== '换桌') return super.OnClickEvent(button, command);
    this.sounds.playBtnClick();
    this.drawer.changeTable();
  }

  // Seats

  override viewOf(chair: number) {
    // Seats are not turned towards the user: chair 2 is view 2 for everybody. This is why a chair
    // number can be compared with selfSeatId and used as an index of cannons without conversion.
    return chair;
  }

  override chairOf(view: number) {
    return view;
  }

  override UpdateUser() {
    this.sitters.drawAll();
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    // The user has to be in his place before the seats are drawn. The welcome is only for the user
    // himself, recognised by being the same object.
    this.places.userEnters(user, chair);
    if (user === this.get_self_user_data()) this.sitters.welcome(chair);
    this.UpdateUser();
  }

  override on_game_user_left(user: tagUserData, chair: number) {
    // Someone else may already have the chair when this message comes. Clearing it then would wipe
    // out the new player.
    if (this.playerAt(chair) !== user) return;
    if (chair === GameData.selfSeatId) this.set_game_status(GS_FREE);
    this.sitters.clear(chair);
  }

  /** Chat is off in this game. */
  override on_game_user_chat() {
    return true;
  }

  override LeaveGame() {
    const own = this.get_self_user_data();
    // A user with a seat at a friend table stays: nothing happens here. Elsewhere a player is
    // asked first while a hand is running; onlookers, and users outside a hand, leave without a
    // question.
    if (this.isFriendTable && own) return;
    if (this.isPlaying && own && !this.isOnlooker) ask('确定要离开吗？', () => this.on_btn_return_ok());
    else this.waysOut.leave();
  }
}
