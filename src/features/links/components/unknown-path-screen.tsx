import { router } from 'expo-router';
import { useMobileSession } from '../../auth/model/mobile-session';
import { UnavailableLinkView } from './link-views';

/** For links that look like the app's own, and lead nowhere. */
export function UnknownPathScreen() {
  const { session } = useMobileSession();
  return <UnavailableLinkView onClose={() => router.replace(session ? '/connected' : '/')} />;
}
