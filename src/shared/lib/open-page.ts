import { type Href, router } from 'expo-router';
import { haptics } from '#/shared/lib/haptics';

/** Opens a screen as a row or tile does. */
export function openPage(page: Href): void {
  haptics.impact('soft');
  router.push(page);
}
