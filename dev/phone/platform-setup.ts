import { afterAll, expect, inject } from 'vitest';
import { Phone } from './phone';
import type { PhoneModule } from './platform-halves';

declare module 'vitest' {
  interface ProvidedContext {
    system: 'android' | 'ios';
  }
}

// The app itself stays at its first screen, and lends the tests what it has loaded.
const phone = new Phone(inject('system'));
await phone.see('Meet your agents');
const phoneModule: PhoneModule = (path) => phone.module(path);
Object.assign(globalThis, { phoneModule });

/** The app has kinds of bytes of its own, which hold the same. */
expect.addEqualityTesters([
  (a, b) =>
    ArrayBuffer.isView(a) && ArrayBuffer.isView(b)
      ? Buffer.compare(a as Uint8Array, b as Uint8Array) === 0
      : undefined,
]);

afterAll(() => phone.stop());
