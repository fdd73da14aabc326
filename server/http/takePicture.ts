import type { IncomingMessage } from 'node:http';
import { USER_RIGHT_FACE_URL } from '../../src/base/facts/lobbyEnums';
import { faceNews } from '../gate/commands';
import type { Gate } from '../gate/Gate';
import type { World } from '../World';
import { readBody } from './readBody';

const MOST_BYTES = 500_000;
/** The first bytes of every JPEG file. */
const JPEG = 'ffd8ff';

const refused = (resmsg: string) => ({ rescode: 1, resmsg, resdata: {} });

/** Takes the picture that a user sends in a form, and tells all clients its address. */
export async function takePicture(world: World, gate: Gate, request: IncomingMessage): Promise<object> {
  const form = await readForm(request);
  const file = form?.get('face');
  if (!form || !(file instanceof Blob)) return refused('图片太大或者无法读取');
  const address = request.socket.remoteAddress ?? '';
  const user = world.users.identify(Number(form.get('numid')), String(form.get('password')), address);
  if (!user) return refused('请重新登录后再试');
  const picture = Buffer.from(await file.arrayBuffer());
  if (picture.toString('hex', 0, 3) !== JPEG) return refused('图片格式不支持');
  world.pictures.add(user.id, picture);
  user.rights |= USER_RIGHT_FACE_URL;
  gate.tellAll(faceNews(world, user.id));
  return { rescode: 0, resmsg: '', resdata: { faceurl: world.pictures.addressOf(user.id) } };
}

/** The form in a request; undefined when it is too long or can't be read. */
async function readForm(request: IncomingMessage) {
  const body = await readBody(request, MOST_BYTES);
  if (!body) return undefined;
  const headers = { 'content-type': request.headers['content-type'] ?? '' };
  return new Response(new Uint8Array(body), { headers }).formData().catch(() => undefined);
}
