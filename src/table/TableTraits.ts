import type { WireRecord } from '../base/record';
import type { Align } from '../engine';

/** Nodes that tables have under their own names; a game leaves out what it does not have. */
export interface TableNodes {
  ready?: string;
  changeTable?: string;
  /** Leaves the hand to the server, from the tool bar. */
  trustee?: string;
  cancelTrustee?: string;
  dissolve?: string;
  /** Ends a match; other rooms do without it. */
  dissolveMatch?: string;
  /** An onlooker's switch to ask for the player's cards. */
  askForCards?: string;
  onlookers?: string;
  onlookersPoint?: string;
  friends?: string;
  friendsPoint?: string;
  chat?: string;
  voice?: string;
  /** What the room says about itself, in the upper left corner. */
  plate?: string;
  time?: string;
  delay?: string;
  /** The line of rules; its parent is the plate behind it. */
  rules?: string;
}

/** As most games call them. */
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

/** What differs from one game's table to the next, as far as it can be said in a word. */
export interface TableTraits {
  kind: number;
  /** Whose phrases and emotions it uses, where they are another kind's. */
  talkKind?: number;
  /** In invitations, as long as the server has told no name. */
  name: string;
  chairs: number;
  /** The view where the own seat is shown. */
  ownView: number;
  /** Views at the right edge: their bubbles open to the left. */
  rightViews: readonly number[];
  /** Runs the server's broadcasts through the banner; other tables leave them out. */
  showsBroadcasts: boolean;
  /** They can be read again in the history of broadcasts. */
  keepsBroadcasts?: boolean;
  /** Both texts that invite to a gold table name the page on Apple's phones; else only the one for the room number. */
  linksOnApple?: boolean;
  /** Frames a second. */
  frameRate: number;
  nodes: TableNodes;
  /** Players come and go while it runs: who has lost their chair takes any other. */
  neverEnds?: boolean;
  /** The button for getting ready stays there, and can't be pressed, while the others are waited for. */
  readyRests?: boolean;
  /** Where the rules lie at friend tables, if not before the far player. */
  rulesPlace?: Align;
  /** Where the controls of a replay lie, and how large, if not in the middle over the own hand. */
  replayPlace?: Align;
  replayScale?: number;
  say: {
    phrase(chair: number, index: number): GameRequest;
    emotion(chair: number, index: number): GameRequest;
  };
  /** Hands over to the server, or takes over again. */
  trustee?(chair: number, isOn: boolean): GameRequest;
}

/** What the common part asks of a game's own data. */
export interface TableData {
  SetMyChair(chair: number): void;
  /** Clears it for a new hand. */
  Reset?(): void;
  /** Where a chair is shown, and who sits there, in games that turn the table in their own way. */
  GetDirectionFromChair?(chair: number): number;
  GetChairFromDirection?(view: number): number;
  /** By chair: the server plays for them. */
  m_bTuoGuan?: unknown[];
  /** The friend table is over. */
  m_bDiss?: boolean;
}

/** What the common part plays. */
export interface TableSounds {
  init(): void;
  freeAudios(): void;
  /** While the table waits (0), and while a hand is played (1). */
  playBgMusic(track: number): void;
  /** Goes on at the volume that is set now, or begins. */
  setBgVolume(track: number): void;
  stopBgMusic(): void;
  playBtnClick(): void;
  PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean): void;
}
