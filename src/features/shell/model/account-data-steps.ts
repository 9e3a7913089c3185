import { supportLog, supportLogValue } from '#/base/support-log';
import { hasAccountData } from '#/features/auth/model/account-data';
import { forgetShownMessages } from '#/features/chat/model/shown-messages';
import { forgetComposerRequest } from '#/features/composer/model/composer-request';
import { forgetComposers } from '#/features/composer/model/kept-composers';
import { deleteReceivedFiles } from '#/features/files/model/media-files';
import { forgetServerNotificationSettings } from '#/features/notifications/model/push-preference';
import { deletePlanLimits } from '#/features/providers/model/saved-plan-limits';
import { deleteQueueEditFiles } from '#/features/queue/model/queue-edit-files';
import { clearSupportLog } from '#/features/support/model/support-log-capture';
import { clearElevenLabsVoices } from '#/features/voice/model/elevenlabs-voices';
import { removeElevenLabsKey } from '#/features/voice/model/voice-settings';
import { deleteAgentAvatars } from '#/features/workspace/model/agent-avatar-cache';
import { closeCaches } from '#/features/workspace/model/caches/workspace-caches';

/** What goes with an account, in this order. A feature that keeps more of it adds its own step here. */
export const ACCOUNT_DATA_STEPS: readonly (() => void)[] = [
  closeCaches,
  deleteReceivedFiles,
  deleteQueueEditFiles,
  forgetComposerRequest,
  forgetComposers,
  forgetShownMessages,
  deleteAgentAvatars,
  deletePlanLimits,
  removeSpeechKey,
  forgetRequests,
];

/** What stays for its user to come back to, and goes when another account signs in. */
export const OTHER_ACCOUNT_STEPS: readonly (() => void)[] = [forgetServerNotifications];

/** Else what the next user has read out is charged to this one. */
function removeSpeechKey(): void {
  clearElevenLabsVoices();
  removeElevenLabsKey().catch(noteFailure('Removing the speech key'));
}

function forgetServerNotifications(): void {
  forgetServerNotificationSettings().catch(noteFailure('Forgetting muted servers'));
}

const noteFailure = (step: string) => (error: unknown) =>
  supportLog.add('error', 'app', `${step}: ${supportLogValue(error)}`);

/** The support log names the servers that were asked. What went wrong before the first sign-in stays in it. */
function forgetRequests(): void {
  if (hasAccountData()) clearSupportLog();
}
