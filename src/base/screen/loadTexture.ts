import { pictureByPath } from '../../art/packaged';
import { playerPhoto } from '../../art/playerPhoto';
import { type AnyPicture, Button, guard, loadImage, Sprite } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid } from '../../platform/profile';

/** A picture that waits for its turn; `b_isLocal` says that its path is a packaged one. */
export class UrlInfo {
  constructor(
    readonly url: string,
    readonly b_isLocal: boolean,
  ) {}
}

/** A sprite whose picture is on its way, and what is to come after it. */
export class structTexture {
  b_isFree = false;
  readonly r_UrlInfo: UrlInfo[] = [];
}

const loading = new WeakMap<Sprite, structTexture>();
/** Sprites that show players: there pictures from outside look like the packaged ones. */
export const playerSprites = new WeakSet<Sprite>();

/**
 * Puts a picture on a sprite: a packaged one by its path, or else an address, on Android a file. Pictures for
 * one sprite follow each other in the order in which they were asked for. A button takes up to four, until
 * the first that is missing.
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
  if (target instanceof Button) return dress(target, isResource, [path, pressed, hover, disabled]);
  if (target instanceof Sprite && AddTexture(target, isResource, path))
    loadTexture2(target, isResource, path);
}

/** The same without waiting for others. */
export function loadTexture2(sprite: unknown, isResource: boolean, path: string) {
  if (!path || !(sprite instanceof Sprite)) return;
  find(isResource, path, (picture) => {
    const isPhoto = picture && 'image' in picture && playerSprites.has(sprite);
    const shown = isPhoto ? playerPhoto(picture) : picture;
    if (shown !== undefined && sprite.isValid) guard(() => (sprite.picture = shown));
    UpdateTexture(sprite);
  });
}

/** False when another picture is on its way; this one then waits. */
export function AddTexture(sprite: Sprite, isResource: boolean, path: string) {
  const load = loading.get(sprite);
  if (load) load.r_UrlInfo.push(new UrlInfo(path, isResource));
  else loading.set(sprite, new structTexture());
  return !load;
}

/** Takes out what waits longest. */
export function ProcessTexture(sprite: Sprite) {
  return loading.get(sprite)?.r_UrlInfo.shift() ?? null;
}

/** A picture has come, or won't. */
export function UpdateTexture(sprite: Sprite) {
  if (loading.get(sprite)?.r_UrlInfo.length === 0) loading.delete(sprite);
  const next = ProcessTexture(sprite);
  if (next) loadTexture2(sprite, next.b_isLocal, next.url);
}

/** An unknown packaged path means no picture; a file or address that fails means the one before. */
type Found = AnyPicture | null | undefined;

function find(isResource: boolean, path: string, take: (picture: Found) => void) {
  if (isResource) return take(pictureByPath(path) ?? null);
  const picture = isAndroid() ? hosts.native.loadPicture(path) : loadImage(path);
  picture.catch(() => null).then((found) => take(found ?? undefined));
}

function dress(button: Button, isResource: boolean, paths: string[]) {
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
