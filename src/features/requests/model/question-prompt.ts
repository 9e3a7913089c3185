/*
 * Holds the state of one prompt while the user works through its questions, and sends the
 * collected answers together. The hook keeps progress under a scope id and starts afresh when that
 * id changes. `answer` stores one reply and moves on; when none is missing it calls `submit`,
 * which goes through `PromptSubmission` and folds the result back into progress. Results that
 * arrive for an earlier scope are dropped.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { AgentPromptQuestion, PromptAnswers } from '#/contracts/conversation/question-prompts';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { RequestId } from '#/contracts/values/value-guards';
import type { ChatQuestionRow } from '#/features/message-content/model/chat-rows';
import { answeredPromptResolution } from '#/features/workspace/model/conversations/prompt-answers';
import { currentText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { InactiveRequestError } from '#/shared/lib/request-fate';
import {
  afterSending,
  answerQuestion,
  type QuestionProgress,
  type SentAnswers,
  startQuestions,
  withoutSecrets,
} from './question-progress';
import type { AnswerFate, QuestionPromptController } from './request-types';

/** Names one prompt of one conversation on one screen. */
export const promptScopeId = (
  scopeKey: string,
  targetId: string,
  messageId?: string,
  requestId?: RequestId,
  blockId?: string,
): string => JSON.stringify([scopeKey, targetId, messageId, requestId, blockId]);

/** Sends the answers to a prompt once, however often that is asked for at the same time. */
export class PromptSubmission {
  /**
   * Changes at once, unlike React state, so a second tap before the next render already finds the
   * scope here.
   */
  readonly #inFlight = new Set<string>();

  pending(scopeId: string): boolean {
    return this.#inFlight.has(scopeId);
  }

  /** Null when answers to this prompt are on their way already. */
  async submit(
    scopeId: string,
    questions: readonly AgentPromptQuestion[],
    answers: PromptAnswers,
    send: () => Promise<unknown>,
  ): Promise<SentAnswers | null> {
    // Nothing is awaited between this check and the add, so two calls in a row cannot both get
    // through.
    if (this.#inFlight.has(scopeId)) return null;
    this.#inFlight.add(scopeId);
    try {
      await send();
      return { resolution: answeredPromptResolution(questions, answers), failedAnswers: null };
    } catch (error) {
      // An expired prompt leaves nothing to try again. After any other error the answers come back
      // without the secret ones, so those do not linger in the result.
      return error instanceof InactiveRequestError
        ? { resolution: { status: 'expired' }, failedAnswers: null }
        : { resolution: null, failedAnswers: withoutSecrets(questions, answers) };
    } finally {
      // Runs after success and failure alike; otherwise a failed prompt could not be sent again.
      this.#inFlight.delete(scopeId);
    }
  }
}

type Respond = (
  targetId: string,
  response: { requestId: RequestId; answers: PromptAnswers },
) => Promise<unknown>;

const NO_QUESTIONS: readonly AgentPromptQuestion[] = [];

/**
 * Leads through the questions that the user can answer, and sends all answers at once. `enabled` says that they can
 * go out now, `mayWrite` that the user may go on with them meanwhile.
 */
export function useQuestionPrompt(
  targetId: string,
  row: ChatQuestionRow | undefined,
  enabled: boolean,
  respond: Respond,
  scopeKey = targetId,
  mayWrite = enabled,
): QuestionPromptController {
  const prompt = row?.prompt;
  const questions = prompt?.questions ?? NO_QUESTIONS;
  const blockId = row?.uiBlock?.blockId;
  // Parts that are undefined become null in the JSON array, so every part keeps its place and two
  // prompts cannot run together into one id.
  const scopeId = promptScopeId(scopeKey, targetId, row?.id, prompt?.requestId, blockId);
  const [submission] = useState(() => new PromptSubmission());
  const [progress, setProgress] = useState(() => startQuestions(scopeId));
  // Before anything of an earlier prompt shows with this one.
  if (progress.scopeId !== scopeId) setProgress(startQuestions(scopeId));

  /** What comes late for an earlier prompt changes nothing. */
  const update = (next: (now: QuestionProgress) => QuestionProgress) =>
    setProgress((now) => (now.scopeId === scopeId ? next(now) : now));
  // Merges into the latest progress, not into that of the render which made this function.
  const change = (changes: Partial<QuestionProgress>) => update((now) => ({ ...now, ...changes }));

  const { index, pending, drafts } = progress;
  // The resolution in the row wins; the local one counts as long as the row has none.
  const resolution = prompt?.resolution ?? progress.resolution ?? undefined;
  const question = resolution ? undefined : questions[index];
  // Whatever locks also disables, but not the reverse: with `mayWrite` true and `enabled` false
  // the user can type and change questions, while `answer` and `submit` refuse.
  const locked = !mayWrite || pending || resolution !== undefined || !prompt;
  const disabled = locked || !enabled;

  // After an await, `submit` still sees the values of its own render. This ref tells it which
  // prompt is open by then, or null when that one has been resolved.
  const openScope = useRef<string | null>(null);
  const isOpen = prompt !== undefined && !resolution;
  useLayoutEffect(() => {
    openScope.current = isOpen ? scopeId : null;
  }, [isOpen, scopeId]);

  async function submit(answers: PromptAnswers): Promise<AnswerFate> {
    // `disabled` is as old as the render, so the submission is asked as well.
    if (disabled || submission.pending(scopeId)) return 'refused';
    const { requestId } = prompt;
    change({ pending: true, failedAnswers: null, lostPrivateAnswer: false });
    const result = await submission.submit(scopeId, questions, answers, async () =>
      respond(targetId, { requestId, answers }),
    );
    if (!result) return 'refused';
    // Runs on the latest progress, which includes the answer that was stored just before sending.
    update((now) => afterSending(now, questions, answers, result));
    if (result.resolution?.status === 'answered') haptics.notification('success');
    // Without failed answers the prompt is closed. Answered and cancelled both count as sent;
    // expired means that nobody got the answers.
    if (!result.failedAnswers) {
      return result.resolution?.status === 'expired' ? 'refused' : 'sent';
    }
    haptics.notification('error');
    // They can be sent again, unless somebody else has answered meanwhile.
    return openScope.current === scopeId ? 'kept' : 'refused';
  }

  return {
    scopeId,
    messageId: row?.id,
    index,
    question,
    resolution,
    disabled,
    locked,
    pending,
    isSubmitting: () => submission.pending(scopeId),
    failedAnswers: progress.failedAnswers,
    lostPrivateAnswer: progress.lostPrivateAnswer,
    draft: (question && drafts.get(question.id)) ?? '',
    setDraft(text) {
      if (locked || !question) return;
      // The map is copied, since the old one belongs to the earlier state.
      update((now) => ({ ...now, drafts: new Map(now.drafts).set(question.id, text) }));
    },
    replyInChat: progress.replyInChat,
    setReplyInChat(replyInChat) {
      if (locked) return;
      haptics.selection();
      change({ replyInChat });
    },
    setIndex(position) {
      // A position without a question is ignored, so `index` cannot leave the list this way.
      if (locked || !questions[position]) return;
      haptics.selection();
      change({ index: position, replyInChat: false });
    },
    async answer(texts) {
      if (disabled || !question || submission.pending(scopeId)) return 'refused';
      if (texts.some((text) => text.length > INPUT_LIMITS.promptAnswerText)) {
        // No server would take it, however often it is sent.
        showWarningAlert('turn', currentText().t('uiBlock.form.tooLong'));
        return 'refused';
      }
      const { answers, next } = answerQuestion(progress, questions, texts);
      // Must come before `submit`, so that a failed send finds this last answer in progress and
      // can keep it. When nothing is left the index stays, and the same question shows again after
      // a failure.
      change({
        answers,
        drafts: new Map(drafts).set(question.id, ''),
        failedAnswers: null,
        lostPrivateAnswer: false,
        index: next ?? index,
        replyInChat: false,
      });
      // The answers are handed over directly because `progress` here does not contain the new one
      // yet. With three questions, the first two replies return 'kept' and the third sends all
      // three.
      return next === null ? submit(answers) : 'kept';
    },
    submit,
  };
}
