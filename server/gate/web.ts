/*
 * Routes a web request of a gate session to a service by its path, and wraps the result into one
 * reply. Configuration requests skip the signature check and get their content unwrapped. All
 * others must pass openSigned; open services then run at once, user services when the session has
 * signed in.
 */
import { WT_CONFIG } from '../../src/base/CMD_Gate';
import { activityServices } from '../activities/activityServices';
import { shopServices } from '../shop/shopServices';
import { voiceServices } from '../voice/voiceServices';
import { accountServices } from './accountServices';
import { configurationFor } from './configuration';
import { dailyServices } from './dailyServices';
import type { GateSession } from './GateSession';
import { identityServices } from './identityServices';
import { profileServices } from './profileServices';
import { Refusal } from './Refusal';
import { referralServices } from './referralServices';
import { openSigned } from './signature';

const openServices = { ...accountServices, ...activityServices };
const userServices = {
  ...dailyServices,
  ...identityServices,
  ...profileServices,
  ...referralServices,
  ...shopServices,
  ...voiceServices,
};

/** Answers a relayed web request with {rescode, resmsg, resdata}, or with the remote configuration. */
export function answerWeb(session: GateSession, type: number, url: string, reply: (content: object) => void) {
  const { world } = session;
  if (type === WT_CONFIG) return reply(configurationFor(url));
  const request = openSigned(url, world.options.signingKey);
  if (!request) return reply(refused(new Refusal('签名错误', 403)));
  const { path, query } = request;
  // Looks at own keys only, so a name inherited from Object.prototype isn't taken for a service.
  // If a path is in both records, the open service answers.
  if (Object.hasOwn(openServices, path)) {
    reply(outcome(() => openServices[path]({ world, query })));
  } else if (Object.hasOwn(userServices, path)) {
    session.whenSignedIn((user) => reply(outcome(() => userServices[path]({ world, query, user }))));
  } else reply(refused(new Refusal('服务暂未开放', 404)));
}

/**
 * The service isn't awaited: its data must be ready on return, and only a Refusal thrown directly
 * becomes a reply. Other errors go on to the caller.
 */
function outcome(answer: () => unknown) {
  try {
    return { rescode: 0, resmsg: '', resdata: answer() };
  } catch (reason) {
    if (reason instanceof Refusal) return refused(reason);
    throw reason;
  }
}

const refused = ({ code, text }: Refusal) => ({ rescode: code, resmsg: text, resdata: {} });
