import { parseObject, type Row } from '../storage/TableStore';

/** What the user reads when a web request fails. An empty text is not shown. */
export interface FailureTexts {
  /** Nothing was received; "{0}" stands for the flag. */
  transport: string;
  unreadable: string;
  /** Fields of the reply are missing or of another kind; "{0}" stands for what was wrong. */
  fields: string;
  /** The server says no; its text and code in a row by default. */
  refused?: (message: string, code: number) => string;
}

/** Ways to tell a refusal, besides text and code in a row. */
export const refusals = {
  withoutCode: (message: string) => message,
  codeInBrackets: (message: string, code: number) => `${message}(${code})`,
} as const;

/** Most services fail in the same words: they say what was to be had, and some differ in a row of the table. */
export const failuresOf = (what: string, others: Partial<FailureTexts> = {}): FailureTexts => ({
  transport: `获取${what}失败({0})`,
  unreadable: `解析${what}失败...`,
  fields: `解析${what}时发生错误...`,
  ...others,
});

export interface WebFailure {
  text: string;
  /** The server's code, when it was the server that said no. */
  rescode?: number;
}

/** Reads the reply of a web service and hands out its data. Returns what went wrong, if anything did. */
export function readWebReply(
  { flag, result }: { flag: number; result: string },
  texts: FailureTexts,
  // biome-ignore lint/suspicious/noExplicitAny: each service has a shape of its own
  take: (resdata: any, reply: Row) => void,
): WebFailure | undefined {
  if (flag !== 0) return { text: texts.transport.replace('{0}', String(flag)) };
  const reply = parseObject(result);
  const rescode = Number(reply?.rescode);
  if (!reply || Number.isNaN(rescode)) return { text: texts.unreadable };
  if (rescode !== 0) {
    const { refused = (message, code) => `${message}${code}` } = texts;
    return { text: refused(String(reply.resmsg ?? ''), rescode), rescode };
  }
  try {
    take(reply.resdata, reply);
  } catch (error) {
    console.error(error);
    return { text: texts.fields.replace('{0}', () => String((error as Error).message)) };
  }
}
