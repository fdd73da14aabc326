/** Handles the gate's JSON messages for the commands that it is registered for. */
export interface IWSCallBack {
  // biome-ignore lint/suspicious/noExplicitAny: each command has a shape of its own
  OnWSMessage(command: string, message: any, inner?: any): void;
}

/** The parts of the gate channel that services use. */
export interface GateChannel {
  readonly m_bIsAuthSuccess: boolean;
  /** Whether the user is being signed in. */
  readonly isOpening: boolean;
  ReportPosition(): void;
  send(text?: string, action?: number): unknown;
  /**
   * Sends a command to the services behind the JSON side. While that is not ready, questions wait for it. False if
   * the command neither went out nor waits.
   */
  sendCommand(command: string, text: string): boolean;
  sendWeb(url: string, target: object | null, method: WebHandler, webType?: number, tag?: string): void;
  AddCallback(command: string, handler: IWSCallBack): void;
  /** Replaces an attempt to connect that hangs, because the player waits for an answer. */
  hurry(): void;
}

/** Gets the outcome of a relayed web request: flag 0 and the body, or another flag and no body. */
export type WebHandler = (sender: null, reply: WebReply) => void;
export interface WebReply {
  flag: number;
  result: string;
  tag: string;
}

const closed: GateChannel = {
  m_bIsAuthSuccess: false,
  isOpening: false,
  ReportPosition() {},
  send: () => false,
  sendCommand: () => false,
  sendWeb() {},
  AddCallback() {},
  hurry() {},
};

/**
 * The gate channel for all that only ask, send or listen, and must not load the network for it. Who also cares
 * for the line itself, or stops listening, takes `g_the_web_socket`, which puts itself in here when it loads.
 */
export const gate = { channel: closed };
