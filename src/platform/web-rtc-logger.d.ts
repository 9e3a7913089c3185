/**
 * Gives the logger's module path the types that the package keeps in another folder.
 */
declare module 'react-native-webrtc/lib/module/Logger' {
  export { default } from 'react-native-webrtc/lib/typescript/Logger';
}
