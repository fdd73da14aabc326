import { pictureByPath } from '../../art/packaged';
import { type AnyPicture, Button, guard, type ImagePicture, loadImage, Sprite } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid } from '../../platform/profile';

/** A requested picture; with `b_isLocal` the path is that of a packaged one. */
export class UrlInfo {
  constructor(
    readonly url: string,
    readonly b_isLocal: boolean,
  ) {}
}

/** Pictures requested for a sprite and not shown yet, oldest first. Only the last one will be shown. */
export class structTexture {
  b_isFree = false;
  readonly r_UrlInfo: UrlInfo[] = [];
}

const asked = new WeakMap<Sprite, structTexture>();
const latest = (sprite: Sprite) => asked.get(sprite)?.r_UrlInfo.at(-1);

interface Handling {
  /** Changes a picture from outside before it is shown. */
  dress?(photo: ImagePicture): AnyPicture;
  /** Called when the picture has loaded; false drops it. */
  isWanted?(): boolean;
}

/**
 * Shows a picture on a sprite: a packaged one by its path, or one from an address or, on Android, a file. A
 * button takes up to four for its states, up to the first empty path.
 */
export function loadTexture(
  target: unknown,
  isResource: boolean,
  path: string,
  pressed = '',
  hover = '',
  disabled = '',
) {
  if (!path) return;
  if (target instanceof Button) dressButton(target, isResource, [path, pressed, hover, disabled]);
  else loadTexture2(target, isResource, path);
}

/** Shows a picture on a sprite, unless the sprite has got or requested another one in the meantime. */
export function loadTexture2(sprite: unknown, isResource: boolean, path: string, handling: Handling = {}) {
  if (!path || !(sprite instanceof Sprite)) return;
  AddTexture(sprite, isResource, path);
  const request = latest(sprite);
  const before = sprite.picture;
  find(isResource, path, (picture) => {
    if (latest(sprite) !== request) return;
    UpdateTexture(sprite);
    const isLate = !sprite.isValid || sprite.picture !== before || handling.isWanted?.() === false;
    if (picture === undefined || isLate) return;
    const isPhoto = picture && 'image' in picture;
    guard(() => (sprite.picture = isPhoto && handling.dress ? handling.dress(picture) : picture));
  });
}

/** Notes a requested picture. Returns false if another one is still loading, which will then not be shown. */
export function AddTexture(sprite: Sprite, isResource: boolean, path: string) {
  const isFree = !asked.has(sprite);
  if (isFree) asked.set(sprite, new structTexture());
  asked.get(sprite)!.r_UrlInfo.push(new UrlInfo(path, isResource));
  return isFree;
}

/** Removes and returns the oldest request. */
export function ProcessTexture(sprite: Sprite) {
  return asked.get(sprite)?.r_UrlInfo.shift() ?? null;
}

/** Forgets the requests of a sprite, after the last picture has loaded or failed. */
export function UpdateTexture(sprite: Sprite) {
  asked.delete(sprite);
}

/**
 * Result of a search: null, for an unknown packaged path, removes the picture; undefined, after a failure,
 * keeps the one before.
 */
type Found = AnyPicture | null | undefined;

function find(isResource: boolean, path: string, take: (picture: Found) => void) {
  if (isResource) return take(pictureByPath(path) ?? null);
  const picture = isAndroid() ? hosts.native.loadPicture(path) : loadImage(path);
  picture.catch(() => null).then((found) => take(found ?? undefined));
}

function dressButton(button: Button, isResource: boolean, paths: string[]) {
  const missing = paths.indexOf('');
  const states = ['normal', 'pressed', 'hover', 'off'] as const;
  paths.slice(0, missing < 0 ? undefined : missing).forEach((path, i) => {
    find(isResource, path, (picture) => {
      if (picture === undefined || !button.isValid) return;
      const state = states[i];
      const sprite = button.node.getComponent(Sprite);
      if (state === 'normal') sprite && (sprite.picture = picture);
      else
        button.looks = {
          ...button.looks,
          [state]: { ...button.looks[state], picture: picture ?? undefined },
        };
    });
  });
}
