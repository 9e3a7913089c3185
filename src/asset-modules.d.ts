declare module '*.png' {
  import type { ImageRequireSource } from 'react-native';

  const image: ImageRequireSource;
  export default image;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}
