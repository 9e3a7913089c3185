import { getRandomValues, randomUUID } from 'expo-crypto';

export type SecureRandom = {
  bytes(count: number): Uint8Array<ArrayBuffer>;
  uuid(): string;
};

export const random: SecureRandom = {
  // Not the package's own byte function: in a development build it may fall back to weak numbers.
  bytes: (count) => getRandomValues(new Uint8Array(count)),
  uuid: randomUUID,
};
