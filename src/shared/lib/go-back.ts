import { router } from 'expo-router';

/** One page back; to the start where nothing lies behind this one. */
export function goBack(): void {
  if (router.canGoBack()) router.back();
  else router.replace('/');
}
