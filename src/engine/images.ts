import type { ImagePicture } from './visual';

const kept = new Map<string, Promise<ImagePicture | null>>();
/** Pictures that are kept: enough for a full table, its spectators and a page of a list. */
const most = 100;

/**
 * The picture at an address, or null where none can be had. One that was loaded
 * before is given again; one that failed is tried again.
 */
export function loadImage(url: string): Promise<ImagePicture | null> {
  let loading = kept.get(url);
  if (!loading) {
    loading = fetchImage(url);
    kept.set(url, loading);
    loading.then((image) => image ?? kept.delete(url));
    if (kept.size > most) kept.delete(kept.keys().next().value!);
  }
  return loading;
}

function fetchImage(url: string): Promise<ImagePicture | null> {
  if (typeof Image === 'undefined' || !/^(https?:|data:image\/|blob:|\/)/i.test(url))
    return Promise.resolve(null);
  return new Promise((resolve) => {
    const image = new Image();
    // Without this the graphics card refuses pictures from other hosts.
    image.crossOrigin = 'anonymous';
    const end = (picture: ImagePicture | null) => {
      // They would keep whoever asked in memory, with the picture that was shown before, and so on.
      image.onload = image.onerror = null;
      resolve(picture);
    };
    image.onload = () =>
      end({ name: url, width: image.naturalWidth || 1, height: image.naturalHeight || 1, image });
    image.onerror = () => end(null);
    image.src = url;
  });
}

/** Empties the cache of loaded pictures. A sprite that shows one keeps it. */
export function forgetImages() {
  kept.clear();
}
