/*
 * Tries the plain HTTP paths one after another and tells the caller by its result whether one of
 * them took the request. Uploads, clips and the pay page come before the method check, so they can
 * see other methods too; the rest answers only GET and HEAD.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { activityFile } from '../activities/activityFiles';
import type { Gate } from '../gate/Gate';
import { answerForPayPage } from '../shop/payPage';
import { answerForClips } from '../voice/clipPaths';
import type { World } from '../World';
import { takePicture } from './takePicture';

/** Answers the web requests that don't go through the gate. False for all other paths. */
export const webPaths =
  (world: World, gate: Gate) =>
  (request: IncomingMessage, response: ServerResponse): boolean => {
    const [path = ''] = (request.url ?? '').split('?', 1);
    if (request.method === 'POST' && path === '/v2/game/uploadhead') {
      // True is returned before the picture is read, and the answer follows later. If takePicture
      // fails, onFault gets the error and no response is sent from here.
      takePicture(world, gate, request).then((answer) => sendJson(response, answer), world.options.onFault);
      return true;
    }
    if (answerForClips(world, request, response)) return true;
    if (answerForPayPage(world, request, response)) return true;
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    if (path === '/mobile/getip.php') {
      const realip = request.socket.remoteAddress?.replace('::ffff:', '') ?? '';
      sendJson(response, { rescode: 0, resmsg: '', realip });
      return true;
    }
    const activity = activityFile(path);
    if (activity) {
      send(response, ...activity);
      return true;
    }
    // A path outside /face/ or a picture that isn't found gives a falsy value, so the caller gets
    // false.
    const face = path.startsWith('/face/') && world.pictures.read(path.slice('/face/'.length));
    if (face) send(response, ...face);
    return Boolean(face);
  };

const sendJson = (response: ServerResponse, content: object) =>
  send(response, 'application/json', JSON.stringify(content));

function send(response: ServerResponse, type: string, body: string | Buffer) {
  response.writeHead(200, { 'content-type': type }).end(body);
}
