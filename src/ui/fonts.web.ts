/*
 * Registers the app's font faces with the page and tells React when the upright ones have settled.
 * This starts once, when the module is first evaluated, and not with the hook, which only follows
 * a shared flag that goes from false to true and never back. Without a document nothing is
 * registered and the flag is true from the start.
 */
import regular from '@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf';
import regularItalic from '@expo-google-fonts/figtree/400Regular_Italic/Figtree_400Regular_Italic.ttf';
import medium from '@expo-google-fonts/figtree/500Medium/Figtree_500Medium.ttf';
import semiBold from '@expo-google-fonts/figtree/600SemiBold/Figtree_600SemiBold.ttf';
import semiBoldItalic from '@expo-google-fonts/figtree/600SemiBold_Italic/Figtree_600SemiBold_Italic.ttf';
import bold from '@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf';
import boldItalic from '@expo-google-fonts/figtree/700Bold_Italic/Figtree_700Bold_Italic.ttf';
import extraBold from '@expo-google-fonts/figtree/800ExtraBold/Figtree_800ExtraBold.ttf';
import { Asset } from 'expo-asset';
import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import type * as phone from './fonts';
import { FONT_FAMILY } from './tokens';

const UPRIGHT = { 400: regular, 500: medium, 600: semiBold, 700: bold, 800: extraBold };
const ITALIC = { 400: regularItalic, 600: semiBoldItalic, 700: boldItalic };

function addFaces(files: Record<string, number>, style: 'normal' | 'italic'): FontFace[] {
  return Object.entries(files).map(([weight, file]) => {
    const face = new FontFace(FONT_FAMILY, `url(${Asset.fromModule(file).uri})`, { weight, style });
    document.fonts.add(face);
    return face;
  });
}

let ready = typeof document === 'undefined';
const changes = createListenerSet<void>();

function setReady(): void {
  // Set before the listeners are told: React reads the flag again on their call and would
  // otherwise find no change.
  ready = true;
  changes.tell();
}

if (!ready) {
  // Italic faces are registered but not waited for; the browser fetches one when text first needs
  // it.
  addFaces(ITALIC, 'italic');
  // Without its fonts the app is still worth showing.
  Promise.allSettled(addFaces(UPRIGHT, 'normal').map((face) => face.load())).then(setReady);
}

export const useFontsReady: typeof phone.useFontsReady = () =>
  useSyncExternalStore(
    changes.add,
    () => ready,
    () => true,
  );
