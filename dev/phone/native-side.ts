import type { Engine } from './engine';
import type { ModuleBody } from './native-modules';
import type { Network } from './network';
import type { Notifications } from './notifications';
import type { PhoneMemory } from './phone-memory';
import type { PhoneSystem } from './phone-system';
import type { Screen } from './screen';

/** What the native modules of a running app share. */
export type NativeSide = {
  system: PhoneSystem;
  engine: Engine;
  screen: Screen;
  network: Network;
  /** What outlives the app. */
  memory: PhoneMemory;
  notifications: Notifications;
  /** Tells React Native's listeners, each time in a task of its own. */
  tell(event: string, detail?: unknown): void;
  /** Tells the listeners of an Expo module, by its name, or of a shared object. */
  emit(from: string | object, event: string, ...details: unknown[]): void;
  /** What the system itself shows above the app, the newest last. */
  dialogs: SystemDialog[];
  isStartedInBackground: boolean;
  /** Objects of the libraries that reach native code through Nitro, by their names. */
  hybridObjects(name: string): object;
  /** The app has ended, or asks the phone to leave it. */
  leave(): void;
};

export type SystemDialog = {
  title: string;
  message: string;
  buttons: readonly { label: string; press(): void }[];
  /** Only a picker of a day or a time has wheels to turn. */
  turnTo?: (timestamp: number) => void;
  /** What a touch beside it does, where that closes it. */
  dismiss?: (() => void) | undefined;
};

/** Makes the body of one native module for one start of the app. */
export type PlayModule = (side: NativeSide) => ModuleBody;
