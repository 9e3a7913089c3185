import { VOSEL_BRAND } from '#/contracts/values/brand';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { callAccountService } from '#/features/auth/api/mobile-auth/account-call';
import { phoneSystem } from '#/platform/platform-flags';
import { isMobileVersion } from '../model/app-version';

export const MOBILE_CHANGELOG_PATH = '/v1/mobile/changelog';
/** The page with everything that has ever changed. */
export const MOBILE_CHANGELOG_URL = `${VOSEL_BRAND.webOrigin}/changelog?platform=mobile`;

export type MobileReleaseGroup = {
  /** Such as "added"; there may be more of them than the app has words for. */
  type: string;
  heading: string;
  items: string[];
};

export type MobileRelease = {
  version: string;
  /** A day such as 2025-01-31, unless somebody wrote something else. */
  date: string;
  groups: MobileReleaseGroup[];
};

function parseGroup(value: unknown): MobileReleaseGroup[] {
  if (!isDynamicRecord(value)) return [];
  const { type, heading, items } = value;
  if (typeof type !== 'string' || typeof heading !== 'string' || !Array.isArray(items)) return [];
  return [{ type, heading, items: items.filter((item) => typeof item === 'string') }];
}

function parseRelease(value: unknown): MobileRelease[] {
  if (!isDynamicRecord(value)) return [];
  const { version, date, groups } = value;
  if (!isMobileVersion(version) || typeof date !== 'string' || !Array.isArray(groups)) return [];
  return [{ version, date, groups: groups.flatMap(parseGroup) }];
}

/** Leaves out what can't be read. Null when the answer holds no list at all. */
export function parseMobileReleaseNotes(body: unknown): MobileRelease[] | null {
  const releases = isDynamicRecord(body) ? body.releases : null;
  return Array.isArray(releases) ? releases.flatMap(parseRelease) : null;
}

/** What has come since the installed version. */
export async function fetchReleaseNotes(
  apiUrl: string,
  installedVersion: string | null,
  signal: AbortSignal,
): Promise<MobileRelease[]> {
  const query = new URLSearchParams({
    platform: phoneSystem ?? 'android',
    ...(installedVersion !== null && { after: installedVersion }),
  });
  const path = `${MOBILE_CHANGELOG_PATH}?${query}`;
  const { response, body } = await callAccountService({ path, apiUrl, signal });
  if (!response.ok) throw new Error(`The release notes answered ${response.status}.`);
  const releases = parseMobileReleaseNotes(body);
  if (releases === null) throw new Error('The release notes could not be read.');
  return releases;
}
