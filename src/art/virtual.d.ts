// Made by the build from an icon package.

declare module 'virtual:faces' {
  const faces: Record<typeof import('./faceNames').faceNames[number], import('./vectors').Vector>;
  export default faces;
}
