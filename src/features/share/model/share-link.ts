import { isOneOf } from '#/contracts/values/value-guards';
import { parseWebAddress } from '#/contracts/values/web-address';

/** The first is the app's own; the second is opened by the share extension that comes with `expo-sharing`. */
const HOSTS = ['share', 'expo-sharing'] as const;

const PARAMETERS = ['id', 'agent'] as const;

/** Something was shared with the app, which the phone keeps until the app takes it. */
export function isIncomingShareLink(link: string): boolean {
  const url = parseWebAddress(link);
  return url?.protocol === 'vosel-bot:' && isOneOf(HOSTS, url.hostname);
}

/** The route that takes what was shared, with its id and the agent that was picked for it. */
export function incomingShareRoute(link: string): string {
  const query = new URL(link).searchParams;
  const parameters = PARAMETERS.flatMap((name) => {
    const value = query.get(name);
    return value ? [`${name}=${encodeURIComponent(value)}`] : [];
  });
  return ['/incoming-share', parameters.join('&')].filter(Boolean).join('?');
}
