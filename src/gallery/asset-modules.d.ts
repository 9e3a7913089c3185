/**
 * Types imported media as numbers, the asset ids that Metro hands to React Native.
 */
declare module '*.jpg' {
  const image: number;
  export default image;
}

declare module '*.mp3' {
  const sound: number;
  export default sound;
}

declare module '*.mp4' {
  const film: number;
  export default film;
}
