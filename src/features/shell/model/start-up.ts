// In a browser, the signed-in screens wait for its engine, which is large.
import '#/platform/database';
import { installAppLock } from '#/features/app-lock/model/app-lock';
import { clearWithAccount } from '#/features/auth/model/account-data';
import { loadAgentColorMessages } from '#/features/chat/model/agent-color-messages';
import { deleteLostComposerFiles } from '#/features/files/model/composer-files';
import { removeLiveActivities } from '#/features/live-activity/api/remove-live-activities';
import { loadLiveActivitiesPreference } from '#/features/notifications/model/live-activities-preference';
import { resetLiveActivitySecret } from '#/features/notifications/model/live-activity-secret';
import { installNotificationHandler } from '#/features/notifications/model/notification-taps';
import { loadPushNotificationPreference } from '#/features/notifications/model/push-preference';
import { loadOnboardingProgress } from '#/features/onboarding/model/onboarding-progress';
import {
  installQuickActions,
  resetQuickActions,
} from '#/features/quick-actions/model/quick-action-bridge';
import {
  removeShareShortcuts,
  resetShareExtension,
} from '#/features/share/model/share-target-bridges';
import { pendingShareFolders, sweepShareCopies } from '#/features/share/model/sweep-share-copies';
import { installSupportLog } from '#/features/support/model/support-log-capture';
import { deleteSharedLogs } from '#/features/support/model/support-log-export';
import { loadDictationLanguage } from '#/features/voice/model/dictation-language';
import { parakeetModel, supertonicModel } from '#/features/voice/model/speech-models';
import { loadVoiceSettings } from '#/features/voice/model/voice-settings';
import { loadAppLanguage } from '#/i18n/app-language';
import * as addresses from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { notificationEvents } from '#/platform/notification-events';
import { pushNotificationsNative } from '#/platform/push-notifications';
import { systemSplash } from '#/platform/system-splash';
import { untilForeground } from '#/shared/lib/app-foreground';
import { loadHapticsPreference } from '#/shared/lib/haptics';
import { pruneDownloads } from '#/team-client/files/cache-file-sink';
import { loadAppearance, loadAppearanceSync } from '#/ui/appearance';
import { loadMotionPreferences } from '#/ui/motion-preferences';
import { ACCOUNT_DATA_STEPS, OTHER_ACCOUNT_STEPS } from './account-data-steps';

type Step = () => unknown;

/** Before the first screen: no tap gets lost, and the first frame has the user's colours. */
const FIRST_STEPS: readonly Step[] = [
  // What the others have to tell is in the log.
  installSupportLog,
  () => clearWithAccount(ACCOUNT_DATA_STEPS, OTHER_ACCOUNT_STEPS),
  installQuickActions,
  installAppLock,
  installNotificationHandler,
  loadAppearanceSync,
  systemSplash.hold,
];

/** Once the user has come to the app: a phone that is still locked gives nothing out before. */
const FOREGROUND_STEPS: readonly Step[] = [
  loadAppearance,
  loadHapticsPreference,
  loadAgentColorMessages,
  loadLiveActivitiesPreference,
  loadPushNotificationPreference,
  loadMotionPreferences,
  loadDictationLanguage,
  loadVoiceSettings,
  parakeetModel.check,
  supertonicModel.check,
  loadAppLanguage,
  loadOnboardingProgress,
  () => pruneDownloads({ files, addresses }),
  deleteLostComposerFiles,
  deleteSharedLogs,
  () => sweepShareCopies({ keep: pendingShareFolders() }),
];

/** Whenever nobody is signed in: takes back what the phone shows of an account outside the app. */
const SIGNED_OUT_STEPS: readonly Step[] = [
  resetQuickActions,
  resetShareExtension,
  removeShareShortcuts,
  removeLiveActivities,
  // The app may have ended before the session could do so.
  resetLiveActivitySecret,
  () => notificationEvents?.dismissAll(),
  // A server that was away at the sign-out may still send.
  () => pushNotificationsNative?.forgetToken(),
];

export function takeFirstSteps(): void {
  for (const step of FIRST_STEPS) step();
}

async function tryStep(step: Step): Promise<void> {
  try {
    await step();
  } catch {
    // What can't be read keeps its default. What can't be deleted is tried again at the next start.
  }
}

export async function takeForegroundSteps(): Promise<void> {
  await untilForeground();
  // None waits for another.
  for (const step of FOREGROUND_STEPS) void tryStep(step);
}

/** At a start nobody has just signed out: what somebody shares then may wait for the first sign-in. */
export function takeSignedOutSteps({ hasSignedOut }: { hasSignedOut: boolean }): void {
  for (const step of SIGNED_OUT_STEPS) void tryStep(step);
  if (hasSignedOut) void sweepShareCopies({ all: true, keep: pendingShareFolders() });
}
