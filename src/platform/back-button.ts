import { BackHandler } from 'react-native';

export type BackButton = {
  /**
   * Asks `onPress` first when the phone's back button is pressed; the latest subscriber comes before
   * the others. True keeps the press from everyone else. Gives the function that ends it.
   */
  subscribe(onPress: () => boolean): () => void;
};

export const backButton: BackButton = {
  subscribe(onPress) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
    return () => subscription.remove();
  },
};
