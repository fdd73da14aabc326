import { pictureByPath } from '../../art/packaged';
import { type AnyPicture, Button, guard, type ImagePicture, loadImage, Sprite } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid } from '../../platform/profile';

/** A picture that was asked for; `b_isLocal` says that its path is a packaged one. */
export class UrlInfo {
  constructor(
    readonly url: string,
    readonly b_isLocal: boolean,
  ) {}
}

/** What a sprite was asked to show and does not show yet, oldest first. Only the last one counts. */
export class structTexture {
  b_isFree = false;
  readonly r_UrlInfo: UrlInfo[] = [];
}

const asked = new WeakMap<Sprite, structTexture>();
const latest = (sprite: Sprite) => asked.get(sprite)?.r_UrlInfo.at(-1);

interface Handling {
  /** What becomes of a picture from outside before it is shown. */
  dress?(photo: ImagePicture): AnyPicture;
  /** Asked when the picture is there. */
  isWanted?(): boolean;
}

/**
 * Puts a picture on a sprite: a packaged one by its path, or else an address, on Android a file. A button takes
 * up to four, until the first that is missing.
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

/** A picture comes too late for a sprite that was asked to show another, or does so by then. */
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

/** Notes what a sprite is to show. False when another picture is on its way, which now comes too late. */
export function AddTexture(sprite: Sprite, isResource: boolean, path: string) {
  const isFree = !asked.has(sprite);
  if (isFree) asked.set(sprite, new structTexture());
  asked.get(sprite)!.r_UrlInfo.push(new UrlInfo(path, isResource));
  return isFree;
}

/** Takes out what was asked for first. */
export function ProcessTexture(sprite: Sprite) {
  return asked.get(sprite)?.r_UrlInfo.shift() ?? null;
}

/** The last picture has come, or won't. */
export function UpdateTexture(sprite: Sprite) {
  asked.delete(sprite);
}

/** An unknown packaged path means no picture; a file or address that fails means the one before. */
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
