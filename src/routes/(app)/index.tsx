import { router } from 'expo-router';
import { useEffect } from 'react';

/** "/" for whoever is signed in: the welcome pages are closed to them. */
export default function SignedInStart() {
  useEffect(() => router.dismissTo('/connected'), []);
  return null;
}
