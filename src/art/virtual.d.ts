// Made by the build from the names in iconNames.ts.

declare module 'virtual:icons' {
  const icons: Record<import('./iconNames').IconName, import('./vectors').Vector>;
  export default icons;
}

declare module 'virtual:faces' {
  const faces: Record<import('./iconNames').FaceName, import('./vectors').Vector>;
  export default faces;
}
