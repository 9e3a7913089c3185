import { BackHandler } from 'react-native';

export type BackButton = {
  /**
   * Asks `onPress` first when the back button is pressed; the latest subscriber comes before the
   * others. True keeps the press from everyone else. Gives the function that ends it.
   *
   * `steps` tells how many presses lie between here and the start of the screen: a browser has to
   * know them before they happen.
   */
  subscribe(onPress: () => boolean, steps: number): () => void;
  /** As a press does that nobody takes. */
  leaveApp(): void;
};

export const backButton: BackButton = {
  subscribe(onPress) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
    return () => subscription.remove();
  },
  leaveApp: () => BackHandler.exitApp(),
};
