import type { MobileUser } from '../api/mobile-auth/session-records';

/** What to call the user, who may have given no name. */
export function mobileUserName({ name, email }: Pick<MobileUser, 'name' | 'email'>): string {
  if (name) return name;
  const at = email.indexOf('@');
  return at > 0 ? email.slice(0, at) : email;
}
