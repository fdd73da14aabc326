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
