/*
 * Runs the form that adds a model server, starting from a preset. The editor checks the draft
 * against the ids in the server's list, sends it through `entry`, and then returns to the page of
 * providers. Only after that is the server's answer, kept in `answer`, applied to the list.
 * Without the admin object there are no `entries`, and the form is not available.
 */
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import type {
  CustomProviderInput,
  CustomProviderSummary,
} from '#/contracts/providers/custom-providers';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { useText } from '#/i18n/text-bundle';
import { useEditor } from '#/shared/lib/use-editor';
import {
  type CustomProviderDraft,
  type CustomProviderPreset,
  customProviderErrors,
  customProviderInput,
  customProviderReady,
  presetCustomProviderDraft,
  sentProviderDraft,
} from './custom-provider-draft';
import { type EntryList, newEntry, takenIds } from './new-entry';
import { useServerCustomProviders } from './provider-queries';

const failed = 'mobile.server.customProviders.saveFailed';

/** The form that adds a model server. Without the admin object, it waits for the server. */
export function useNewProvider(
  serverId: string,
  preset: CustomProviderPreset,
  admin: ProviderAdmin | null,
) {
  const { t } = useText();
  const { list, applyList } = useServerCustomProviders(serverId, admin);
  // Made once and kept across renders, so that `save` and `find` speak of the same entry.
  const [entry] = useState(() => newEntry<CustomProviderInput, CustomProviderSummary>());
  const answer = useRef<CustomProviderSummary[]>(null);

  const entries: EntryList<CustomProviderInput, CustomProviderSummary> | null = admin && {
    // A failed read rejects instead of giving the older list, from which an id could wrongly seem
    // free.
    read: async () => (await list.refetch({ throwOnError: true })).data ?? [],
    save: async (input) => (await admin.saveCustom(input)).providers,
    remove: async (id) => (await admin.deleteCustom(id)).providers,
    texts: {
      loadFailed: 'mobile.server.customProviders.loadFailed',
      idTaken: 'mobile.server.customProviders.idTaken',
    },
  };
  // The sent draft goes along with the list, because the list may by then hold the very provider
  // that this form has added.
  const errorsOf = (draft: CustomProviderDraft, sent: CustomProviderDraft | null) =>
    customProviderErrors(draft, takenIds(list.data, sent), t);
  // What the server has of it is what this form has sent: it gives back neither key nor headers.
  const form = useEditor<CustomProviderInput, CustomProviderDraft, CustomProviderInput>({
    record: null,
    // Before the first sending there is only the preset; afterwards the draft comes from the sent
    // input.
    draftOf: (sent) => (sent ? sentProviderDraft(sent) : presetCustomProviderDraft(preset)),
    // Null while the draft has errors or is incomplete, so there is nothing to send.
    inputOf: (draft, _, sent) =>
      customProviderReady(draft, errorsOf(draft, sent)) ? customProviderInput(draft) : null,
    compared: customProviderInput,
    available: admin !== null,
    async save(input) {
      // A ref, as the list is needed only when leaving and should not render the form again.
      answer.current = await entry.add(entries, input);
      return input;
    },
    // The input itself becomes the record if the server turns out to have it, and null says that
    // it does not.
    find: async (input) => ((await entry.isAdded(entries, input)) ? input : null),
    failed,
    next() {
      router.dismissTo({ pathname: '/server-settings/providers', params: { serverId } });
      // Null if the provider was only found through `find`: no answer came that could be applied.
      if (answer.current) void applyList(answer.current);
    },
  });
  return { form, errors: errorsOf(form.draft, form.sent) };
}
