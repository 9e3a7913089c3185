import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { PendingShare } from '#/native/dovik-share';
import type { SharedPayload } from './modules/expo-sharing';
import { LockScreen } from './modules/live-activity';
import { Speech } from './modules/speech';

export type PermissionAnswer = 'undetermined' | 'granted' | 'denied';

/** What a phone keeps while apps come and go: files, secrets, permissions and the user's settings. */
export class PhoneMemory {
  readonly folder = mkdtempSync(join(tmpdir(), 'phone-'));
  /** The secure store's entries, by service and key. */
  readonly secrets = new Map<string, string>();
  /** By what they allow: "camera", "microphone", "photos", "notifications". */
  readonly permissions = new Map<string, PermissionAnswer>();
  /** What the user answers to the phone's next questions for a permission. */
  readonly answers = new Map<string, Exclude<PermissionAnswer, 'undetermined'>>();
  /** By what the phone knows its owner, besides the code: null without any lock. */
  owner: 'face' | 'finger' | 'code' | null = 'code';
  /** Since when the app is out of the foreground, in its own time, and whether the phone was locked since. */
  absence: { since: number; wasLocked: boolean } | null = null;
  isAppInFront = true;
  /** The latest link that opened the app. It outlives the app's own code, but not the app. */
  link: string | null = null;
  /** The link that has opened the app's window. Android keeps the window when it ends the app. */
  windowLink: string | null | undefined;
  isReloading = false;
  /** Android gives the app's window the focus only once the app has come back. */
  hasFocus = true;
  /** By the path of each encrypted database. */
  readonly databaseKeys = new Map<string, string>();
  /** The files that the user picks when next asked for some. */
  readonly picks: string[] = [];
  isSplashShown = true;
  /** The ids of what a press on the app's icon offers. */
  quickActions: readonly string[] = [];
  /** How the phone calls them. */
  quickActionTitles: readonly string[] = [];
  /** The names of the agents that the system offers when the user shares something. */
  shareSheet: readonly string[] = [];
  /** What other apps have shared with the app, until it is taken: by id on Android, a list on iOS. */
  readonly pendingShares = new Map<string, PendingShare>();
  sharedPayloads: readonly SharedPayload[] = [];
  /** An iPhone's. */
  readonly lockScreen = new LockScreen();
  /** Heard by the app when it listens, and what it says itself. */
  readonly speech = new Speech();
  clipboard = '';
  locale = 'en-US';
  timeZone = 'Europe/Berlin';
  colorScheme: 'light' | 'dark' = 'light';
  /** Texts that the app has handed to other apps: pages opened, things shared. */
  readonly handedOut: string[] = [];

  /** What a screen reader was given to say. */
  readonly spoken: string[] = [];

  /** Where a page ends that an iPhone opens for a sign-in; null when the user closes it. */
  endSignIn: (address: string) => string | null = () => null;

  constructor() {
    for (const name of ['documents', 'cache', 'shared']) mkdirSync(join(this.folder, name));
  }

  address(name: 'documents' | 'cache' | 'shared'): string {
    return `file://${join(this.folder, name)}/`;
  }

  /** As the phone's own question does: the user is asked once. */
  ask(permission: string): PermissionAnswer {
    if ((this.permissions.get(permission) ?? 'undetermined') === 'undetermined') {
      this.permissions.set(permission, this.answers.get(permission) ?? 'granted');
    }
    return this.permissions.get(permission) ?? 'undetermined';
  }

  /** A permission as Expo's modules tell it. */
  describe(permission: string): object {
    const status = this.permissions.get(permission) ?? 'undetermined';
    return {
      status,
      granted: status === 'granted',
      canAskAgain: status !== 'denied',
      expires: 'never',
    };
  }

  erase(): void {
    rmSync(this.folder, { recursive: true, force: true });
  }
}
