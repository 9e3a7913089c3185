/*
 * Speaks each waiting question and approval through the screen reader. Two effects watch the
 * requests, and refs remember what has been said, so that a new render does not repeat it. While
 * the app is locked or not in use nothing is said or remembered, so whatever still waits is spoken
 * on opening.
 */
import { useEffect, useRef } from 'react';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { isAppInUse } from '#/features/app-lock/model/app-lock-rules';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { announcements } from '#/platform/announcements';
import { approvalTitle } from './approval-text';
import type { QuestionPromptController } from './request-types';

type Requests = {
  questionForm?: QuestionPromptController;
  approvals?: readonly AgentApproval[];
  agents: readonly WorkspaceAgent[];
  /** Who asks, if it is none of the agents. */
  target: { name: string };
};

/** Has a screen reader say once what waits for the user, and not before the app is open. */
export function useRequestAnnouncements(requests: Requests): void {
  const { questionForm, approvals, agents, target } = requests;
  const { t } = useText();
  const isOpen = useAppLock(isAppInUse);
  // Kept in refs, since noting an announcement need not cause a render.
  const announcedQuestion = useRef<string>(undefined);
  const announcedApprovals = useRef(new Set<string>());

  const messageId = questionForm?.messageId;
  const question = questionForm?.question?.question;
  useEffect(() => {
    // Compared by message, not by question: moving from the first to the second question of the
    // same form stays silent.
    if (!isOpen || !question || !messageId || messageId === announcedQuestion.current) return;
    announcedQuestion.current = messageId;
    announcements.say(t('mobile.chat.question.inputRequired', { question }));
  }, [isOpen, question, messageId, t]);

  useEffect(() => {
    if (!isOpen) return;
    for (const approval of approvals ?? []) {
      const key = requestKey(approval);
      // The effect also runs when only `agents`, `target` or the language changes, and then the
      // keys hold back what was said before.
      if (announcedApprovals.current.has(key)) continue;
      announcedApprovals.current.add(key);
      // An approval whose agent is not in the list is announced under the name of `target`.
      const agent = agents.find(({ id }) => id === approval.agentId) ?? target;
      const title = approvalTitle(approval, t);
      announcements.say(t('mobile.chat.approval.inputRequired', { name: agent.name, title }));
    }
  }, [isOpen, approvals, agents, target, t]);
}
