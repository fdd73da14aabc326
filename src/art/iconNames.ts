/**
 * The icons that the build takes out of the Phosphor set; only these are shipped.
 * All are filled, except the plain strokes, which come in bold.
 */
export const iconNames = [
  'armchair-fill',
  'arrow-left-bold',
  'arrows-clockwise-bold',
  'arrows-down-up-bold',
  'calendar-check-fill',
  'caret-down-fill',
  'caret-up-fill',
  'chat-circle-dots-fill',
  'chat-teardrop-text-fill',
  'check-bold',
  'coins-fill',
  'confetti-fill',
  'device-mobile-fill',
  'door-open-fill',
  'eye-fill',
  'gear-six-fill',
  'gift-fill',
  'handshake-fill',
  'headset-fill',
  'list-bold',
  'megaphone-fill',
  'microphone-fill',
  'music-notes-fill',
  'pencil-simple-fill',
  'planet-fill',
  'plus-bold',
  'ranking-fill',
  'robot-fill',
  'scroll-fill',
  'share-fat-fill',
  'shield-check-fill',
  'speaker-high-fill',
  'squares-four-fill',
  'star-fill',
  'storefront-fill',
  'ticket-fill',
  'user-fill',
  'user-plus-bold',
  'users-three-fill',
  'vault-fill',
  'warning-circle-fill',
  'wifi-slash-bold',
  'x-bold',
] as const;

export type IconName = (typeof iconNames)[number];

/** The animal heads of the built-in player pictures, out of the flat emoji set. */
export const faceNames = [
  'panda',
  'fox',
  'tiger-face',
  'rabbit-face',
  'owl',
  'cat-face',
  'koala',
  'penguin',
  'deer',
  'lion',
] as const;

export type FaceName = (typeof faceNames)[number];
