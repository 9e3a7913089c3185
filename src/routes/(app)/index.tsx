import { useNavigation } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

/** "/" for whoever is signed in: the welcome pages are closed to them. */
export default function SignedInStart() {
  const navigation = useNavigation();
  useEffect(() => {
    // First this empty page alone: one with unsaved changes below may ask, and stay.
    if (navigation.getState()?.index) navigation.dispatch(StackActions.pop());
    // At once, and not when the router gets to it: what has opened the app comes right after this.
    navigation.dispatch(StackActions.popTo('(tabs)', { screen: 'connected' }));
  }, [navigation]);
  return null;
}
