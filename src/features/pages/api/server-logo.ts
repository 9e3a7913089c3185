/*
 * Fetches a server's logo with the token of the session and returns the picture itself as text, so
 * that drawing it needs no further request. Status, content type and bytes are checked in turn,
 * and the first that does not fit ends in an error.
 */
import { fetch } from '#/base/logged-fetch';
import { isAvatarMimeType } from '#/contracts/agents/avatar-images';
import { addressPart } from '#/contracts/values/address-part';
import { bytesToBase64 } from '#/contracts/values/base64';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { isDrawableAvatar } from '#/shared/pictures/avatar-picture';

/** The logo of a server as a data address. The key changes with the logo. */
export async function loadServerLogo(
  { apiUrl, sessionToken }: Pick<MobileSession, 'apiUrl' | 'sessionToken'>,
  serverId: string,
  logoKey: string,
): Promise<string> {
  const path = `/v2/remote/hosts/${addressPart(serverId)}/logo?v=${addressPart(logoKey)}`;
  const answer = await fetch(new URL(path, apiUrl), {
    headers: { Authorization: `Bearer ${sessionToken}` },
  });
  if (!answer.ok) throw new Error(`The server logo is unavailable (${answer.status}).`);
  // Cuts off parameters: "image/png; charset=utf-8" becomes "image/png", which also goes into the
  // data address.
  const type = answer.headers.get('content-type')?.split(';')[0]?.trim() ?? '';
  if (!isAvatarMimeType(type)) throw new Error('The server logo is not an image.');
  const bytes = new Uint8Array(await answer.arrayBuffer());
  if (!isDrawableAvatar(bytes)) throw new Error('The server logo can’t be drawn.');
  return `data:${type};base64,${bytesToBase64(bytes)}`;
}
