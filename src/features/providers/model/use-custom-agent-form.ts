/*
 * Runs the form that adds an agent to a server, or changes or removes a saved one. The editor
 * makes a draft of what is known, and an input of the draft once it has no errors. A new agent is
 * sent through `entry`; a saved one is read again first and merged with what others have changed.
 * The list that the server answers with waits in `answer` until the page is left.
 */
import { useEffect, useRef, useState } from 'react';
import type { CustomAgentInput, CustomAgentSummary } from '#/contracts/providers/custom-agents';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { WithheldRequestError } from '#/shared/lib/request-fate';
import { useEditor } from '#/shared/lib/use-editor';
import {
  type CustomAgentDraft,
  customAgentDraft,
  customAgentErrors,
  customAgentInput,
  customAgentReady,
  sentAgentDraft,
  withOthersChanges,
} from './custom-agent-draft';
import { type EntryList, listBeforeSending, newEntry, takenIds } from './new-entry';
import type { useServerCustomAgents } from './provider-queries';

/** One that the server has told of, or a new one as this form has sent it: the server gives no values back. */
type KnownAgent = CustomAgentSummary | CustomAgentInput;

/**
 * The two kinds are told apart by their fields: a summary has `envNames`, an input has `env`. For
 * an input this gives undefined, as nothing saved is known of it.
 */
const savedAgent = (known: KnownAgent | null | undefined): CustomAgentSummary | undefined =>
  known && 'envNames' in known ? known : undefined;

/**
 * After a new agent was sent, the draft is rebuilt from that input, values included. A summary
 * fills in what the server tells, and null gives the draft of a new agent.
 */
const draftOf = (known: KnownAgent | null): CustomAgentDraft =>
  known && 'env' in known ? sentAgentDraft(known) : customAgentDraft(savedAgent(known));

/** The form of an agent that is a command. Without an id, it adds a new one. */
export function useCustomAgentForm(
  agentId: string | null,
  { list, applyList }: ReturnType<typeof useServerCustomAgents>,
  customAgents: ProviderAdmin['customAgents'],
) {
  const { t } = useText();
  // One entry for the life of the form, so that `find` asks about the same one that `save` has
  // added.
  const [entry] = useState(() => newEntry<CustomAgentInput, CustomAgentSummary>());
  const answer = useRef<CustomAgentSummary[]>(null);
  /** The saved variables that were among the rows. */
  const seen = useRef(new Set<string>());
  // Without `throwOnError`, a failed read would pass off the older list as the current one.
  const readList = async () => (await list.refetch({ throwOnError: true })).data ?? [];
  const isIt = ({ id }: CustomAgentSummary) => id === agentId;

  const entries: EntryList<CustomAgentInput, CustomAgentSummary> | null = customAgents && {
    read: readList,
    save: async (agent) => (await customAgents.save(agent)).agents,
    remove: async (id) => (await customAgents.remove(id)).agents,
    texts: {
      loadFailed: 'mobile.server.customAgents.loadFailed',
      idTaken: 'mobile.server.customAgents.idTaken',
    },
  };
  const errorsOf = (
    draft: CustomAgentDraft,
    known: KnownAgent | null,
    sent: CustomAgentDraft | null,
  ) => customAgentErrors(draft, savedAgent(known), takenIds(list.data, sent), t);
  // Null stands for a new agent, undefined for one that the list does not hold, or not yet.
  const record = agentId ? list.data?.find(isIt) : null;
  const form = useEditor<KnownAgent, CustomAgentDraft, CustomAgentInput>({
    record,
    draftOf,
    inputOf: (draft, known, sent) =>
      customAgentReady(draft, errorsOf(draft, known, sent))
        ? customAgentInput(draft, savedAgent(known))
        : null,
    // As text, two drafts that would send the same input are equal, though they are different
    // objects.
    compared: (draft) => JSON.stringify(customAgentInput(draft, savedAgent(record))),
    available: customAgents !== null,
    async save(input, known) {
      if (agentId === null) {
        answer.current = await entry.add(entries, input);
        return input;
      }
      // Copied before the list is read again: that read can render the form anew, and the effect
      // below could then add a variable that someone else has just saved.
      const inSight = new Set(seen.current);
      const held = (await listBeforeSending(entries)).find(isIt);
      // Saved once more, it would come back without its values.
      if (!held) throw new WithheldRequestError(t('mobile.server.customAgents.gone'));
      // What the form started from, what the server holds now and which variables were in sight
      // together decide what is sent.
      const whole = withOthersChanges(input, savedAgent(known) ?? held, held, inSight);
      answer.current = (await entries?.save(whole)) ?? null;
      return answer.current?.find(isIt) ?? null;
    },
    async find(input) {
      // Undefined becomes null here: the agent is not there.
      if (agentId !== null) return (await readList()).find(isIt) ?? null;
      return (await entry.isAdded(entries, input)) ? input : null;
    },
    failed: 'mobile.server.customAgents.saveFailed',
    next: () => leave(),
  });
  /** Not before the page goes: it would say that its agent is gone. */
  const leave = () => {
    goBack();
    if (answer.current) void applyList(answer.current);
  };
  const saved = savedAgent(form.record);
  const { env } = form.draft;
  useEffect(() => {
    // Names are only added. If the row of a saved TOKEN is deleted, TOKEN stays in the set, which
    // tells a removed variable from one that never was a row.
    for (const { key } of env) if (saved?.envNames.includes(key)) seen.current.add(key);
  }, [env, saved]);
  return {
    form,
    saved,
    errors: errorsOf(form.draft, form.record, form.sent),

    async remove({ id }: CustomAgentSummary): Promise<void> {
      const isGone = await form.run(
        async () => {
          answer.current = (await entries?.remove(id)) ?? null;
        },
        {
          failed: 'mobile.server.customAgents.removeFailed',
          // A list without the agent counts as removed even if the answer was lost; this removal
          // has then stored no list to apply.
          isGone: async () => !(await readList()).some(isIt),
        },
      );
      if (isGone) form.leave(leave);
    },
  };
}
