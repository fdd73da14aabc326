/** Milliseconds after which a request without an answer fails. */
export const PATIENCE = 60_000;

/** The options of a web request besides its address. */
export interface WebQuestion {
  method?: 'GET' | 'POST' | 'PUT';
  headers?: Readonly<Record<string, string>>;
  body?: string | ArrayBuffer | Uint8Array<ArrayBuffer>;
  /** Milliseconds that the answer may take; a minute if nothing is said. */
  patience?: number;
  /** The answer must not be one that was kept from before. */
  cache?: 'no-store';
}

export interface WebAnswer {
  status: number;
  text: string;
}

/** Sends a request. It fails when no answer comes; a refusal by the server is an answer. */
export type WebRequest = (address: string, question?: WebQuestion) => Promise<WebAnswer>;

interface Sent {
  waiting: AbortController;
  answer: Promise<Response>;
}

declare global {
  /** The request that the page sends before the client's files are there. It answers one question. */
  var sentAhead: (Sent & { address: string }) | undefined;
}

/** As browsers ask. */
export const browserRequest: WebRequest = async (address, { patience = PATIENCE, ...question } = {}) => {
  const { waiting, answer } = takeAhead(address) ?? send(address, question);
  const timer = setTimeout(() => waiting.abort(), patience);
  try {
    const reply = await answer;
    return { status: reply.status, text: await reply.text() };
  } finally {
    clearTimeout(timer);
  }
};

function takeAhead(address: string) {
  const sent = globalThis.sentAhead;
  if (sent?.address !== address) return;
  globalThis.sentAhead = undefined;
  return sent;
}

function send(address: string, question: RequestInit): Sent {
  const waiting = new AbortController();
  return { waiting, answer: fetch(address, { ...question, signal: waiting.signal }) };
}
