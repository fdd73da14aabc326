import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../android/JavaNativeCallBack';
import { baseHeadNodeImgUI } from '../baseHeadImg/baseHeadNodeImg';
import { Sprite, use } from '../engine';
import { testStage } from '../engine/testing';
import { pretend } from '../platform/testing';
import { class_face_manager, g_the_face_manager } from './class_face_manager';
import { g_the_global_data, HeadData, MSG_UPDATE_FACE_URL } from './class_global_data';
import { USER_RIGHT_FACE_URL } from './facts/lobbyEnums';
import { tagUserData } from './GlobalDef';
import { gate } from './gate/gate';
import { NotificationCenter } from './NotificationCenter';
import { fill } from './record';

const sent: string[] = [];
const asked: string[] = [];
const channel = {
  ...gate.channel,
  m_bIsAuthSuccess: true,
  send: (text = '') => sent.push(text),
  sendWeb: (url: string) => void asked.push(url),
};

let told: [number, string][];
const observer = { hear: (user: number, face: string) => void told.push([user, face]) };

// The channel is replaced before `init`, because `init` registers the manager's callback on
// whatever channel is current. User 7 becomes the player's own id, which `OnWSMessage` treats
// differently from other ids.
beforeEach(() => {
  told = [];
  sent.length = 0;
  asked.length = 0;
  channel.m_bIsAuthSuccess = true;
  gate.channel = channel;
  g_the_face_manager.init();
  g_the_global_data._the_user_data._int_user_id = 7;
  NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, observer, observer.hear);
});
// The observer, the user record, the stubbed `Image` and the pretended platform are all shared
// state that would reach the next test.
afterEach(() => {
  NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, observer);
  g_the_global_data._the_user_data.reset();
  vi.unstubAllGlobals();
  pretend('browser');
});

test('the gate is asked five times a second at most, and not before it knows the user', () => {
  const manager = new class_face_manager();
  channel.m_bIsAuthSuccess = false;
  // User 1001 is queued twice: an unknown face is queued at each call, without a check for
  // duplicates.
  for (const user of [1001, 1001, 1002]) manager.GetUserFace(user);
  // The five seconds still count although nothing is sent, since the tick is reset only once the
  // gate knows the user. The first short step afterwards therefore sends at once.
  manager.update(5);
  expect(sent).toEqual([]);
  channel.m_bIsAuthSuccess = true;
  const counts = [0.1, 0.1, 0.1, 0.1, 0.1].map((dt) => {
    manager.update(dt);
    return sent.length;
  });
  // Sends happen at steps 1, 3 and 5: each one resets the tick to 0, and two steps of 0.1 reach
  // the pause of 0.2.
  expect(counts).toEqual([1, 1, 2, 2, 3]);
  expect(sent[0]).toBe('{"cmd":"req_faceurl","type":"friend","userid":1001}');
});

test('in a browser the address is told, over a secure line', () => {
  g_the_face_manager.OnWSMessage('req_faceurl', { faceurl: 'http://a/1001.png', userid: 1001 });
  // The id comes as text here and must still match the numeric own id. The file name starts with
  // 7, so the address counts as the user's own and no web request follows.
  g_the_face_manager.OnWSMessage('req_faceurl', { faceurl: '/face/7.png', userid: '7' });
  // An answer without an address is dropped, so the observer hears nothing of user 1002.
  g_the_face_manager.OnWSMessage('req_faceurl', { userid: 1002 });
  expect(told).toEqual([
    [1001, 'https://a/1001.png'],
    [7, '/face/7.png'],
  ]);
  expect(g_the_global_data.get_version_value('face_url')).toBe('/face/7.png');
  expect(asked).toEqual([]);
  // `abc` doesn't start with the user's id, so for the own user the web service is asked to take
  // the picture over.
  g_the_face_manager.OnWSMessage('req_faceurl', { faceurl: 'https://messenger/abc', userid: 7 });
  expect(asked[0]).toMatch(/^v2\/login\/uploadhead\?.*&pthread=1&/);
});

test('Android keeps the picture as a file and loads it once', () => {
  const host = pretend('android');
  const reply = (faceurl: string) => g_the_face_manager.OnWSMessage('', { faceurl, userid: 1234 });
  // The name says 99 while the user is 1234, so Android ignores this address.
  reply('http://a/99.jpg');
  reply('http://a/1234.jpg');
  // The second reply marked the face as an empty string, meaning a download is under way, so this
  // one starts no other.
  reply('http://a/1234.jpg');
  expect(host.calls).toEqual([['downloadFile', 'http://a/1234.jpg', 'face/1234.jpg']]);
  expect(g_the_face_manager.GetUserFace(1234)).toBe('');
  // Code 0 means success. The user is read back from the file name, 1234, which is why only files
  // named after their user are downloaded.
  JavaNativeCallBack.nativeDownloadCallBack('face/1234.jpg', '0');
  expect(told).toEqual([[1234, '/app/face/1234.jpg']]);
  expect(g_the_face_manager.GetUserFace(1234)).toBe('/app/face/1234.jpg');
});

/** Stands for the browser's images; a test decides when one has loaded. */
class FakeImage {
  static arrive: Record<string, () => void> = {};
  onload = () => {};
  set src(url: string) {
    // The handler is taken at the moment the address is set, so it has to be assigned before
    // `src`.
    FakeImage.arrive[url] = this.onload;
  }
}

/** A head on the stage, and functions to seat a player and to let a picture arrive. */
function oneHead() {
  vi.stubGlobal('Image', FakeImage);
  const head = testStage()
    .show({
      components: [use(baseHeadNodeImgUI)],
      children: [{ name: 'ImageHead', components: [use(Sprite)] }],
    })
    .getComponent(baseHeadNodeImgUI)!;
  const picture = () => head.node.child('ImageHead').getComponent(Sprite)!.picture;
  const sit = (user: Partial<tagUserData>) => {
    head.SetUserData(fill(tagUserData, user));
    return picture()?.name;
  };
  const arrive = async (url: string) => {
    FakeImage.arrive[url]?.();
    // A timer runs after the pending promise callbacks, so the sprite has its new picture before
    // the name is read.
    await new Promise((done) => setTimeout(done));
    return picture()?.name;
  };
  return { picture, sit, arrive };
}
const uploaded = (dwUserID: number) => ({ dwUserID, dwUserRight: USER_RIGHT_FACE_URL });
const gateTells = (userid: number) =>
  g_the_face_manager.OnWSMessage('', { faceurl: `/face/${userid}.png`, userid });

test('a head shows its player, and never the picture of who sat there before', async () => {
  const { picture, sit, arrive } = oneHead();
  const builtIn = sit({ ...uploaded(1001), wFaceID: 7 });
  expect(builtIn).toBeDefined();
  gateTells(1001);
  // The picture of 1001 is still loading when 1002 sits down, and its arrival must not replace the
  // new player's face.
  expect(sit({ dwUserID: 1002, wFaceID: 7 })).toBe(builtIn);
  expect(await arrive('/face/1001.png')).toBe(builtIn);

  sit(uploaded(1001));
  expect(await arrive('/face/1001.png')).toBe('/face/1001.png');
  // Painted like the built-in ones, with their round corners.
  expect(picture()).toHaveProperty('paint');

  expect(sit({ ...uploaded(1003), wFaceID: 7 })).toBe(builtIn);
  gateTells(1003);
  // The head was not seated again: the notification alone made it load the address.
  expect(await arrive('/face/1003.png')).toBe('/face/1003.png');
});

test('an operator who hides uploaded pictures hides them all', async () => {
  const { sit, arrive } = oneHead();
  g_the_global_data.m_nShowUrlFace = 0;
  // Face 1 gives `user2_01`, the same picture that replaces every hidden upload, so the
  // comparisons below hold.
  const builtIn = sit({ dwUserID: 1002, wFaceID: 1 });
  expect(sit(uploaded(1001))).toBe(builtIn);
  gateTells(1001);
  expect([sit(uploaded(1001)), await arrive('/face/1001.png')]).toEqual([builtIn, builtIn]);
  // The setting is global and `afterEach` leaves it alone, so it is put back here.
  g_the_global_data.m_nShowUrlFace = 1;
});

test.each([
  [0, 0, 'user2_02'],
  [0, 1, 'user2_01'],
  [7, 0, 'user2_07'],
  [10, 0, 'user2_10'],
])('face %i of sex %i is the built-in %s', (faceid, sex, name) => {
  const [one, other] = [new Sprite(), new Sprite()].map((sprite) =>
    Object.assign(sprite, { node: testStage().show({}) }),
  );
  g_the_face_manager.loadHeadImg(one, fill(HeadData, { faceid, sex }));
  g_the_face_manager.loadHeadImg(other, name, true);
  expect(one.picture).toBe(other.picture);
  // Without this, two sprites that both stayed empty would pass as equal.
  expect(one.picture).toBeTruthy();
});
