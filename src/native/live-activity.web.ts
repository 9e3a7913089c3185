import type * as phone from './live-activity';

/** No page has a place on the lock screen. */
export const agentLiveActivity: typeof phone.agentLiveActivity = () => null;
