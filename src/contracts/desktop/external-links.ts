import { isDynamicRecord, isString } from '../values/value-guards';

export const EXTERNAL_LINK_APP_PATH_LIMIT = 1024;

/** Where the desktop app opens links: as the system does, in the product, or in a chosen application. */
export type ExternalLinkTarget =
  { kind: 'default' } | { kind: 'vosel-bot' } | { kind: 'app'; path: string };
export type ExternalLinkPreference = { target: ExternalLinkTarget };

export const DEFAULT_EXTERNAL_LINK_PREFERENCE: ExternalLinkPreference = {
  target: { kind: 'default' },
};

const NOT_IN_A_PATH = /[\0\r\n]/;

export function isExternalLinkAppPath(value: unknown): value is string {
  return (
    isString(value) &&
    value.length > 0 &&
    value.length <= EXTERNAL_LINK_APP_PATH_LIMIT &&
    value === value.trim() &&
    !NOT_IN_A_PATH.test(value)
  );
}

export function decodeExternalLinkTarget(value: unknown): ExternalLinkTarget | null {
  if (!isDynamicRecord(value)) return null;
  const { kind, path } = value;
  if (kind === 'default' || kind === 'vosel-bot') return { kind };
  return kind === 'app' && isExternalLinkAppPath(path) ? { kind, path } : null;
}

/** The name to show for an application's path. */
export function externalLinkAppName(path: string): string {
  const file = path.split(/[/\\]/).findLast((piece) => piece !== '') ?? path;
  return file.replace(/\.(?:app|exe)$/i, '');
}
