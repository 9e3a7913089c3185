import {
  FOCUS_USE_CAPABILITY,
  FOCUS_USE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/focus-use-v1';
import { feature } from '../../feature';

/** Somebody looks at the host right now. It would only stay awake for that. */
export const focusUse = feature({
  capabilities: [FOCUS_USE_CAPABILITY],
  posts: { [FOCUS_USE_ROUTES.ping]: () => ({}) },
});
