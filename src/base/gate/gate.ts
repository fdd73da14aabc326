/** Hears the gate's JSON messages of the commands that it is registered for. */
export interface IWSCallBack {
  // biome-ignore lint/suspicious/noExplicitAny: each command has a shape of its own
  OnWSMessage(command: string, message: any, inner?: any): void;
}

/** What services ask of the gate channel. */
export interface GateChannel {
  readonly m_bIsAuthSuccess: boolean;
  ReportPosition(): void;
  send(text?: string, action?: number): unknown;
  /**
   * Says something to the services behind the JSON side. False when that is not ready: then nothing has gone out.
   * What only asks for something waits until it is.
   */
  sendCommand(command: string, text: string): boolean;
  sendWeb(url: string, target: object | null, method: WebHandler, webType?: number, tag?: string): void;
  AddCallback(command: string, handler: IWSCallBack): void;
  /** The player wants an answer now: an attempt to connect that hangs makes way for a new one. */
  hurry(): void;
}

/** Gets the outcome of a relayed web request: flag 0 and the body, or the reason why there is none. */
export type WebHandler = (sender: null, reply: WebReply) => void;
export interface WebReply {
  flag: number;
  result: string;
  tag: string;
}

const closed: GateChannel = {
  m_bIsAuthSuccess: false,
  ReportPosition() {},
  send: () => false,
  sendCommand: () => false,
  sendWeb() {},
  AddCallback() {},
  hurry() {},
};

/**
 * The door to the gate: whoever holds the user's data needs no network for that. `gateChannel/class_web_socket.ts`
 * puts the channel in when it loads.
 */
export const gate = { channel: closed };
