import { useEffect, useRef, useState } from 'react';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { isAppInUse } from '#/features/app-lock/model/app-lock-rules';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { systemAlert } from '#/platform/system-alert';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { onLiveActivityAction, type PressedAction } from '../model/live-activity-links';
import type { LinkedAction } from '../model/live-activity-urls';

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

/** What the server is asked for; null where the way to the chat is all. */
function requestFor(action: LinkedAction): [route: string, body: object] | null {
  const { respond, agent } = TEAM_API_ROUTES;
  switch (action.type) {
    case 'open-agent':
      return null;
    case 'open-failure':
      return [agent.failuresAcknowledge(action.agentId), { turnId: action.turnId }];
    case 'answer-prompt':
      return [respond.prompt, { requestId: action.requestId, answers: action.answers }];
    case 'respond-approval':
      return [respond.approval, { requestId: action.requestId, decision: action.decision }];
  }
}

/** An approval counts only for the very command that was shown. */
function confirmCommand(command: string | null, approve: () => void): void {
  const { t } = currentText();
  if (command === null) {
    showFailureAlert(
      null,
      'other',
      t('mobile.liveActivity.error.decision'),
      t('mobile.liveActivity.requestChanged'),
    );
    return;
  }
  systemAlert.show(t('mobile.liveActivity.confirm.title'), command, [
    { text: t('mobile.liveActivity.confirm.cancel'), style: 'cancel' },
    { text: t('mobile.liveActivity.confirm.approve'), onPress: approve },
  ]);
}

type Needs = {
  servers: readonly WorkspaceServer[];
  isForeground: boolean;
  /** The server has accepted it. */
  onDone(action: LinkedAction): void;
};

/** Does what the user has pressed on the lock screen, once the app is open and the server is there. */
export function useLiveActivityActions({ servers, isForeground, onDone }: Needs): void {
  const { post } = useMobileWorkspaceActions();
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

  const send = useLatestCallback(async (action: LinkedAction) => {
    try {
      const request = requestFor(action);
      if (request) await post(...request, action.serverId);
      onDone(action);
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
    const { action, command } = pressed;
    const server = servers.find(({ id }) => id === action.serverId);
    if (server ? server.state !== 'online' : !areListed) return;
    setPressed(null);
    // The user has left the server since.
    if (!server) return;
    const isApproval = action.type === 'respond-approval' && action.decision === 'accept';
    if (isApproval) confirmCommand(command, () => void send(action));
    else void send(action);
  }, [pressed, servers, areListed, isForeground, isBack, isOpen]);
}
