/**
 * Types asset imports: pictures are image sources, fonts and pages are numbers.
 */
declare module '*.png' {
  import type { ImageRequireSource } from 'react-native';

  const image: ImageRequireSource;
  export default image;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}

declare module '*.html' {
  const page: number;
  export default page;
}
