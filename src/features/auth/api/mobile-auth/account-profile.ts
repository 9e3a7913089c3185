/*
 * Changes the user's name, photo or analytics choice at the account service and gives back the
 * session with the user that was answered. Each kind of change is turned into a request, and one
 * shared writer sends it, maps refusals to readable errors, decodes the user and offers the new
 * session for storage. Names and photos are checked first, so a bad one fails without a request.
 */
import { isValidAvatarImage } from '#/contracts/agents/avatar-images';
import { validateProfileName } from '#/contracts/values/account-text-rules';
import { AVATAR_IMAGE_LIMITS } from '#/contracts/values/input-limits';
import type { MobileKey } from '#/i18n/mobile-translate';
import { type AccountCallOptions, bearer, callAccountService } from './account-call';
import { checkMobileAuthorization } from './account-request';
import { authError } from './auth-errors';
import type { MobileSession } from './session-records';
import { decodeUserOf, runProfileStep } from './session-validation';
import { saveMobileSessionIfCurrent } from './stored-session';

export type ProfilePhoto = { bytes: Uint8Array; mimeType: string };

export type ProfileChange =
  | { name: string }
  /** Null removes the photo. */
  | { avatar: ProfilePhoto | null }
  /** `ageMs` tells how long ago the user chose. */
  | { analyticsEnabled: boolean; ageMs: number };

type ChangeRequest = Pick<AccountCallOptions, 'path' | 'method' | 'body'> & {
  contentType?: string;
};

const JSON_TYPE = 'application/json';

/** Resolves to the session with the changed user. */
export function updateMobileProfile(
  session: MobileSession,
  change: ProfileChange,
  onResult?: (result: MobileSession) => void,
): Promise<MobileSession> {
  // Gets a function, not a promise that already runs, so the request starts only when
  // `runProfileStep` calls it.
  return runProfileStep(
    () =>
      'analyticsEnabled' in change
        ? writeMobileAnalytics(session, change.analyticsEnabled, change.ageMs)
        : writeMobileProfile(session, change),
    onResult,
  );
}

function writeMobileAnalytics(session: MobileSession, enabled: boolean, ageMs: number) {
  return writeUser(session, {
    path: '/v1/me/analytics',
    method: 'PUT',
    body: JSON.stringify({ enabled, ageMs }),
    contentType: JSON_TYPE,
  });
}

function writeMobileProfile(
  session: MobileSession,
  change: Exclude<ProfileChange, { analyticsEnabled: boolean }>,
) {
  const request = 'name' in change ? nameRequest(change.name) : photoRequest(change.avatar);
  return writeUser(session, request, 'mobile.auth.error.photoConflict');
}

function nameRequest(text: string): ChangeRequest {
  // The name that the check gives back is sent, not the text as typed.
  const { name, error } = validateProfileName(text);
  if (error) throw authError('mobile.auth.error.nameLength');
  return {
    path: '/v1/me/profile',
    method: 'PATCH',
    body: JSON.stringify({ name }),
    contentType: JSON_TYPE,
  };
}

function photoRequest(photo: ProfilePhoto | null): ChangeRequest {
  const path = '/v1/me/avatar';
  // Has neither body nor content type, so `writeUser` adds no Content-Type header.
  if (photo === null) return { path, method: 'DELETE' };
  const { bytes, mimeType } = photo;
  // A photo of exactly `storedBytes` still passes. The size is tested before the content is looked
  // at.
  if (bytes.length > AVATAR_IMAGE_LIMITS.storedBytes) {
    throw authError('mobile.auth.error.photoTooLarge');
  }
  if (!isValidAvatarImage(mimeType, bytes)) throw authError('mobile.auth.error.photoInvalid');
  // A copy: some phones send the whole buffer that the bytes are a part of.
  return { path, method: 'PUT', body: new Uint8Array(bytes), contentType: mimeType };
}

async function writeUser(
  session: MobileSession,
  { contentType, ...request }: ChangeRequest,
  conflictKey: MobileKey = 'mobile.auth.error.profileSaveFailed',
): Promise<MobileSession> {
  const { response, body } = await callAccountService({
    ...request,
    apiUrl: session.apiUrl,
    headers: { ...bearer(session), ...(contentType && { 'Content-Type': contentType }) },
  });
  // The order matters: a 401 also forgets the stored session, and 429 and 409 have their own
  // texts, which the general check would swallow if it came first.
  await checkMobileAuthorization(response, session);
  if (response.status === 429) throw authError('mobile.auth.error.tooManyChanges');
  if (response.status === 409) throw authError(conflictKey);
  if (!response.ok) throw authError('mobile.auth.error.profileSaveFailed');
  // Only the user is replaced; token and address stay those of the session passed in.
  const updated = { ...session, user: decodeUserOf(session, body) };
  await saveMobileSessionIfCurrent(updated);
  // Returned whether or not the session was still the current one, so the result doesn't prove
  // that it was stored.
  return updated;
}
