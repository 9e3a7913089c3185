import { useEffect, useRef, useState } from 'react';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { isAppInUse } from '#/features/app-lock/model/app-lock-rules';
import type { PendingApproval, PersonalAttention } from '#/features/workspace/model/live-types';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { askFirst } from '#/shared/lib/ask-first';
import { onLiveActivityAction, type PressedAction } from '../model/live-activity-links';
import type { LinkedAction } from '../model/live-activity-urls';
import { pressedApproval, pressedPrompt } from '../model/pressed-request';

/** The title of the alert, and what it says where the failure has no better words. */
const FAILURES: Readonly<Record<LinkedAction['type'], readonly [MobileKey, MobileKey]>> = {
  'open-agent': [
    'mobile.liveActivity.error.openChat',
    'mobile.liveActivity.error.openChatFallback',
  ],
  'open-failure': [
    'mobile.liveActivity.error.clearFailure',
    'mobile.liveActivity.error.clearFailureFallback',
  ],
  'answer-prompt': ['mobile.liveActivity.error.answer', 'mobile.liveActivity.error.answerFallback'],
  'respond-approval': [
    'mobile.liveActivity.error.decision',
    'mobile.liveActivity.error.decisionFallback',
  ],
};

/** The lock screen is easily touched by accident. */
function confirmCommand({ command }: PendingApproval): Promise<boolean> {
  const { t } = currentText();
  return askFirst({
    title: t('mobile.liveActivity.confirm.title'),
    body: command ?? undefined,
    yes: t('mobile.liveActivity.confirm.approve'),
    no: t('mobile.liveActivity.confirm.cancel'),
    isHarmless: true,
  });
}

type Needs = {
  servers: readonly WorkspaceServer[];
  isForeground: boolean;
  /** The server has accepted it. */
  onDone(action: LinkedAction): void;
};

/** Does what the user has pressed on the lock screen, once the app is open and the server is there. */
export function useLiveActivityActions({ servers, isForeground, onDone }: Needs): void {
  const { liveState, post, untilRequestsKnown, respondToApproval, respondToQuestions } =
    useMobileWorkspaceActions();
  const isOpen = useAppLock(isAppInUse);
  const areListed = useMobileWorkspaceSelector(
    (workspace) => workspace.serverDirectoryState === 'ready',
  );
  const [pressed, setPressed] = useState<PressedAction | null>(null);
  // At the first drawing after a return, the servers are still those from before.
  const [isBack, setBack] = useState(false);
  useEffect(() => setBack(isForeground), [isForeground]);
  const hasEnded = useRef(false);
  useEffect(() => {
    const stop = onLiveActivityAction(setPressed);
    return () => {
      hasEnded.current = true;
      stop();
    };
  }, []);

  /** The request that was meant, as the server knows it now. */
  async function pending<Request>(
    serverId: string,
    find: (attention: PersonalAttention) => Request | undefined,
  ): Promise<Request> {
    await untilRequestsKnown(serverId);
    const attention = liveState.get().personalAttentionByServer.get(serverId);
    const request = attention && find(attention);
    if (request) return request;
    throw textError('mobile.liveActivity.requestChanged');
  }

  /** Gives false after a change of mind. */
  async function carryOut({ action, command }: PressedAction): Promise<boolean> {
    const { serverId } = action;
    switch (action.type) {
      case 'open-agent':
        // The way to the chat is all.
        break;
      case 'open-failure': {
        const route = TEAM_API_ROUTES.agent.failuresAcknowledge(action.agentId);
        await post(route, { turnId: action.turnId }, serverId);
        break;
      }
      case 'answer-prompt': {
        const prompt = await pending(serverId, (known) => pressedPrompt(action, known));
        await respondToQuestions(serverId, prompt, action.answers);
        break;
      }
      case 'respond-approval': {
        const approval = await pending(serverId, (known) =>
          pressedApproval(action, command, known),
        );
        if (action.decision === 'accept' && !(await confirmCommand(approval))) return false;
        await respondToApproval(serverId, approval, action.decision);
        break;
      }
    }
    return true;
  }

  const perform = useLatestCallback(async (pressed: PressedAction) => {
    const { action } = pressed;
    try {
      if (await carryOut(pressed)) onDone(action);
    } catch (error) {
      // Whoever has signed out meanwhile has no use for it.
      if (hasEnded.current) return;
      const { t, errorMessage } = currentText();
      const [title, fallback] = FAILURES[action.type];
      showFailureAlert(error, 'other', t(title), errorMessage(error, t(fallback)));
    }
  });

  useEffect(() => {
    if (!pressed || !isForeground || !isBack || !isOpen) return;
    const server = servers.find(({ id }) => id === pressed.action.serverId);
    if (server ? server.state !== 'online' : !areListed) return;
    setPressed(null);
    // Not where the user has left the server since.
    if (server) void perform(pressed);
  }, [pressed, servers, areListed, isForeground, isBack, isOpen]);
}
