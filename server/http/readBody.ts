import type { IncomingMessage } from 'node:http';

/** The body of a request; undefined when it is longer than `mostBytes`, or when the client goes before its end. */
export async function readBody(request: IncomingMessage, mostBytes: number): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of request) {
      size += chunk.length;
      // The rest is still read, or the client would not get the answer.
      if (size <= mostBytes) chunks.push(chunk);
    }
  } catch {
    return undefined;
  }
  return size <= mostBytes ? Buffer.concat(chunks) : undefined;
}
