import type { Kind } from '../base/games';
import type { WireRecord } from '../base/record';
import type { Align } from '../engine';
import type { Concern } from './Concern';

/** Paths of common nodes in the scene of a game. A game leaves out those that it does not have. */
export interface TableNodes {
  ready?: string;
  changeTable?: string;
  /** Button of the tool bar that lets the server play for the player. */
  trustee?: string;
  cancelTrustee?: string;
  dissolve?: string;
  /** Button that ends a match; missing in other rooms. */
  dissolveMatch?: string;
  /** An onlooker's switch to ask for the player's cards. */
  askForCards?: string;
  onlookers?: string;
  onlookersPoint?: string;
  friends?: string;
  friendsPoint?: string;
  chat?: string;
  voice?: string;
  /** The plate in the upper left corner, with information about the room. */
  plate?: string;
  time?: string;
  delay?: string;
  /** The line of rules; its parent is the plate behind it. */
  rules?: string;
}

/** The paths in most games. */
export const usualNodes: TableNodes = {
  ready: 'ButtonReady',
  changeTable: 'ButtonChangeTable',
  trustee: 'ToolbarLayer/bar/ButtonRobot',
  cancelTrustee: 'ButtonCancelTuoGuan',
  dissolve: 'ImageBottom/ButtonDiss',
  askForCards: 'ImageBottom/CheckBoxApplyLook',
  onlookers: 'ImageBottom/ButtonLook',
  onlookersPoint: 'ImageBottom/ButtonLook/ImageLookRedPoint',
  friends: 'ImageBottom/ButtonFriend',
  friendsPoint: 'ImageBottom/ButtonFriend/ImageFriendRedPoint',
  chat: 'ButtonChat',
  voice: 'ButtonVoice',
  plate: 'plate',
  time: 'ImageTimeBack/TextTime',
  delay: 'ImageDelayBack/TextDelay',
  rules: 'ImageRoomInfoBack/TextRoomInfo',
};

/** A request of the game: its sub id and its record. */
export type GameRequest = [sub: number, record: WireRecord];

/** How phrases and emotions are sent, and heard by all players at the table. */
export interface TalkTraits {
  phrase(chair: number, index: number): GameRequest;
  emotion(chair: number, index: number): GameRequest;
  /** The handlers of the server's messages, by sub id. */
  heard(talk: Listener): Concern['plays'];
}

interface Listener {
  PlayChat(chair: number, index: number): void;
  PlayEmotion(chair: number, index: number): void;
}

/** Properties in which the tables of games differ. */
export interface TableTraits {
  kind: Kind;
  /** The kind whose phrases and emotions are used, if not the game's own. */
  talkKind?: number;
  chairs: number;
  /** The view where the own seat is shown: half of `chairs`, rounded down, unless `data` has an order of its own. */
  ownView: number;
  /** Whether the server's broadcasts run over the table. Other tables ignore them. */
  showsBroadcasts: boolean;
  /** Whether broadcasts are kept in the history. */
  keepsBroadcasts?: boolean;
  /**
   * Whether on Apple's phones both invitations to a gold table name the web page; otherwise only the one for
   * the room number does.
   */
  linksOnApple?: boolean;
  /** How the card that the mini game sends begins; by default with the game's name. */
  cardTitle?(game: string): string;
  /** How the copied invitation to a room begins, by default with the game's name and 邀请:. */
  copyTitle?(game: string): string;
  /** Frames a second. */
  frameRate: number;
  nodes: TableNodes;
  /**
   * Whether there are no separate hands: after a reconnection any chair will do, and when the server ends the game, the
   * table itself tells why.
   */
  neverEnds?: boolean;
  /** Whether the table's state tells the whole hand, so that nothing else may stay of it. */
  stateHasHand?: boolean;
  /** Whether players see the others only while they play, in rooms whose server assigns the seats. */
  hidesOthers?: boolean;
  /** Whether the ready button stays visible, but disabled, while the player waits for others. */
  readyRests?: boolean;
  /** Place of the rules where the corner names the room; by default that of all others. */
  rulesPlace?: Align;
  /** Whether the rank button hangs on the plate in the corner, because a player sits beside it. */
  ranksOnPlate?: boolean;
  /** Whether the open ranking is brought up to date without the sound of its button. */
  ranksQuietly?: boolean;
  /** Place and scale of the replay's controls; by default in the middle, above the own hand. */
  replayPlace?: Align;
  replayScale?: number;
  /** Null in games without phrases and emotions. */
  say: TalkTraits | null;
  /** The request to let the server play, or to stop that. */
  trustee?(chair: number, isOn: boolean): GameRequest;
}

/** The parts of a game's data that all tables use. */
export interface TableData {
  SetMyChair(chair: number): void;
  /** Clears the data for a new hand. */
  Reset?(): void;
  /** The view of a chair, and the chair at a view, for games with an order of their own. */
  GetDirectionFromChair?(chair: number): number;
  GetChairFromDirection?(view: number): number;
  /** By chair, whether the server plays for it. */
  m_bTuoGuan?: unknown[];
  /** Whether the friend table is over. */
  m_bDiss?: boolean;
}

/** The sounds that all tables use. */
export interface TableSounds {
  init(): void;
  freeAudios(): void;
  /** Plays track 0 between hands, and track 1 during a hand. One that plays already goes on at the current volume. */
  playBgMusic(track: number): void;
  stopBgMusic(): void;
  playBtnClick(): void;
  /** Plays the sound of one of the last seconds of a turn. */
  playSecond(): void;
  PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean): void;
}
