import { router } from 'expo-router';
import { UnavailableLinkView } from './link-views';

/** For links that look like the app's own, and lead nowhere. */
export function UnknownPathScreen() {
  return <UnavailableLinkView onClose={() => router.replace('/')} />;
}
