import { useMobileSession } from '#/features/auth/model/mobile-session';
import { leaveLink } from '../model/leave-link';
import { UnavailableLinkView } from './link-views';

/** For links that look like the app's own, and lead nowhere. */
export function UnknownPathScreen() {
  const { session } = useMobileSession();
  return <UnavailableLinkView onClose={() => leaveLink(session !== null)} />;
}
