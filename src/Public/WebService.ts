import { g_the_global_data } from '../base/class_global_data';
import { mapOf } from '../base/containers';
import { gate, type WebHandler, type WebReply } from '../base/gate/gate';
import { type FailureTexts, readWebReply, type WebFailure } from '../base/gate/webReply';
import { PATIENCE } from './Constant';
import type { LoadingLayer, Waiting } from './overlays/LoadingLayer';
import { tell } from './speech';

interface Manners {
  /** Shows a failure; by default in the scene's message box. */
  tell?(text: string): void;
  /** Takes all touches until the answer comes. */
  overlay?(): LoadingLayer | null | undefined;
}

/** How a screen asks web services. Its own methods take the answers, and read them here. */
export class WebService {
  constructor(
    private readonly screen: object,
    private readonly manners: Manners = {},
  ) {}

  tell(text: string) {
    (this.manners.tell ?? tell)(text);
  }

  /** Begins or ends a wait, by default that for an answer. */
  wait(isWaiting: boolean, holder: Waiting = this) {
    this.manners.overlay?.()?.ShowLoading(isWaiting, PATIENCE, holder);
  }

  /** Sends a request. The values go out in their order and unchanged. */
  ask(path: string, values: Record<string, string | number>, method: WebHandler) {
    this.wait(true);
    gate.channel.sendWeb(g_the_global_data.make_url3(path, mapOf(values)), this.screen, method);
  }

  /** Passes the data of an answer on. If there is none, shows the reason to the player and returns it. */
  read(
    reply: WebReply,
    texts: FailureTexts,
    // biome-ignore lint/suspicious/noExplicitAny: each service has a shape of its own
    take: (data: any) => void,
  ): WebFailure | undefined {
    this.wait(false);
    const failure = readWebReply(reply, texts, take);
    if (failure?.text) this.tell(failure.text);
    return failure;
  }
}
