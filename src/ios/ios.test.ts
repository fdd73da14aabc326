/*
 * Runs the iOS bridge against a pretended host that records calls and keeps saved files by path,
 * and compares a form body with its expected bytes. The host is made anew before each test, so
 * calls and files do not add up.
 */
import { beforeEach, expect, test } from 'vitest';
import { fill } from '../base/record';
import { structCallback } from '../platform/structCallback';
import { pretend } from '../platform/testing';
import { IosHostBridge, OcNativeCallBack } from './IosHostBridge';
import { TestFormData } from './TestFormData';

let host: ReturnType<typeof pretend>;
beforeEach(() => {
  host = pretend('ios');
});

test('the picture that the host gives goes to the latest request', () => {
  const heard: unknown[] = [];
  // `heard` is both the owner passed back to `fun` and the list it writes to.
  const ask = (name: string) =>
    fill(structCallback, {
      ptr: heard,
      fun: (_: unknown, path: string) => heard.push(name, path),
    });
  const options = { needClip: 2, clipX: 0, clipY: 0, name: 'abcd' };
  IosHostBridge.callOcOpenGalleryJNI(ask('gallery'), options);
  IosHostBridge.callOcOpenCamera(ask('camera'), options);
  OcNativeCallBack.onPickImageResult('/tmp/a.jpg', '');
  expect(heard).toEqual(['camera', '/tmp/a.jpg']);
  expect(host.calls[0]).toEqual(['pickImage:', '{"needClip":2,"clipX":0,"clipY":0,"name":"abcd"}']);
});

test('a capture replaces the one before and goes to the host upright', () => {
  IosHostBridge.OcCapture();
  IosHostBridge.OcCapture();
  // Two captures leave one path, since both write the same file, yet the host is told twice.
  expect([...host.files.keys()]).toEqual(['/app/zhanji.jpg']);
  expect(host.calls).toEqual(Array(2).fill(['saveTextureToLocal:', '/app/zhanji.jpg']));
});

test('a form body to the byte', () => {
  const form = new TestFormData();
  form.append('a', 1);
  form.appendFile('voice', Uint8Array.of(0, 255), 'mp3');
  const body =
    '--testformdata\r\nContent-Disposition: form-data; name="a"\r\n\r\n1\r\n' +
    '--testformdata\r\nContent-Disposition: form-data; name="voice"; filename="upload.mp3"\r\n' +
    'Content-Type: audio/mp3\r\n\r\n\x00\xff\r\n\r\n--testformdata--';
  // Latin-1 turns each byte into one character, so 0 and 255 can be compared in a string.
  expect(Buffer.from(form.getArrayBuffer()).toString('latin1')).toBe(body);
});
