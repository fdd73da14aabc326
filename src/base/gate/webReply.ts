import { REFUSED } from '../socket/texts';
import type { Row } from '../storage/TableStore';
import { readAnswer } from './readAnswer';

/** Messages for the user when a web request fails. An empty text is not shown. */
export interface FailureTexts {
  /** Nothing was received; "{0}" stands for the flag. */
  transport: string;
  unreadable: string;
  /** Fields of the reply are missing or of another kind; "{0}" stands for what was wrong. */
  fields: string;
  /** The text for a refusal by the server; by default its message followed by its code. */
  refused?: (message: string, code: number) => string;
}

/** Other texts for a refusal than message and code. */
export const refusals = {
  withoutCode: (message: string) => message,
  codeInBrackets: (message: string, code: number) => `${message}(${code})`,
} as const;

/** The usual messages for a request of `what`; a service may replace some of them. */
export const failuresOf = (what: string, others: Partial<FailureTexts> = {}): FailureTexts => ({
  transport: `获取${what}失败({0})`,
  unreadable: `解析${what}失败...`,
  fields: `解析${what}时发生错误...`,
  ...others,
});

export interface WebFailure {
  text: string;
  /** The server's code, if the server refused the request. */
  rescode?: number;
}

/** Hands the data of a web service's reply to `take`. Returns the failure, if there is one. */
export function readWebReply(
  { flag, result }: { flag: number; result: string },
  texts: FailureTexts,
  // biome-ignore lint/suspicious/noExplicitAny: each service has a shape of its own
  take: (resdata: any, reply: Row) => void,
): WebFailure | undefined {
  if (flag !== 0) return { text: texts.transport.replace('{0}', String(flag)) };
  const reply = readAnswer(result);
  const rescode = Number(reply?.rescode);
  if (!reply || Number.isNaN(rescode)) return { text: texts.unreadable };
  if (rescode !== 0) {
    const { refused = (message, code) => `${message}${code}` } = texts;
    return { text: refused(String(reply.resmsg || REFUSED), rescode), rescode };
  }
  try {
    take(reply.resdata, reply);
  } catch (error) {
    console.error(error);
    return { text: texts.fields.replace('{0}', () => String((error as Error).message)) };
  }
}
