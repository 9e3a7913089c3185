import { random } from './random';

/**
 * Phones have no `crypto` of their own, and code that runs on phones, in browsers and in Node alike
 * draws its randomness from there. The app's root imports this before anything else.
 */
if (globalThis.crypto === undefined) {
  const crypto: Pick<Crypto, 'getRandomValues' | 'randomUUID'> = {
    getRandomValues(view) {
      if (view !== null) {
        new Uint8Array(view.buffer, view.byteOffset, view.byteLength).set(
          random.bytes(view.byteLength),
        );
      }
      return view;
    },
    randomUUID: () => random.uuid() as ReturnType<Crypto['randomUUID']>,
  };
  Object.defineProperty(globalThis, 'crypto', { value: crypto, configurable: true });
}
