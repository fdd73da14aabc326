/** Milliseconds after which a request without an answer fails. */
const PATIENCE = 60_000;

/** The options of a web request besides its address. */
export interface WebQuestion {
  method?: 'GET' | 'POST' | 'PUT';
  headers?: Readonly<Record<string, string>>;
  body?: string | ArrayBuffer | Uint8Array<ArrayBuffer>;
  /** Milliseconds that the answer may take; a minute if nothing is said. */
  patience?: number;
}

export interface WebAnswer {
  status: number;
  text: string;
}

/** Sends a request. It fails when no answer comes; a refusal by the server is an answer. */
export type WebRequest = (address: string, question?: WebQuestion) => Promise<WebAnswer>;

/** As browsers ask. */
export const browserRequest: WebRequest = async (address, { patience = PATIENCE, ...question } = {}) => {
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), patience);
  try {
    const answer = await fetch(address, { ...question, signal: waiting.signal });
    return { status: answer.status, text: await answer.text() };
  } finally {
    clearTimeout(timer);
  }
};
