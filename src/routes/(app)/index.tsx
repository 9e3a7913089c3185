import { router } from 'expo-router';
import { useEffect } from 'react';

/** "/" for whoever is signed in: the welcome pages are closed to them. */
export default function SignedInStart() {
  useEffect(() => {
    // First of all this empty page: one with unsaved changes below may ask, and stay.
    if (router.canDismiss()) router.dismiss();
    router.dismissTo('/connected');
  }, []);
  return null;
}
