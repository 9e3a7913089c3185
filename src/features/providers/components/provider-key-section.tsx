/*
 * Shows whether a server holds a key for one provider, and lets the user save, replace or remove
 * it. The query reads only the state of the key, while the key itself stays in local state until
 * it is sent. Saving and removing both go through run, hand the server's answer to applyStatus and
 * then read the state again. If an answer is lost, a fresh read of the state decides whether the
 * change took place.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { READ_ANEW } from '#/shared/lib/query-states';
import { useChange } from '#/shared/lib/use-change';
import { Button } from '#/ui/blocks/controls';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { CallToAction } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { useServerProviders } from '../model/provider-queries';
import { reachable } from '../model/reachable';
import { FactRow } from './fact-row';

/**
 * Applies to the raw text in the field, so spaces around the key count towards it although they
 * are trimmed before sending.
 */
const MAX_KEY_LENGTH = 512;
const FAILED = 'mobile.server.providers.keyFailed';

type ProviderKeySectionProps = {
  serverId: string;
  provider: AgentProvider;
  providers: Pick<ReturnType<typeof useServerProviders>, 'admin' | 'applyStatus' | 'refreshStatus'>;
};

/**
 * The key with which a server pays for a provider's models. It goes there, and never comes back. It can be typed while
 * the server is away.
 */
export function ProviderKeySection({
  serverId,
  provider,
  providers: { admin, applyStatus, refreshStatus },
}: ProviderKeySectionProps) {
  const { t, errorMessage } = useText();
  const { run, isBusy, error, forgetError } = useChange();
  const [typed, setTyped] = useState('');
  // This is what gets sent, and it also decides whether the save button shows: a field with
  // nothing but spaces counts as empty.
  const key = typed.trim();
  const state = useQuery({
    queryKey: queryKeys.providerKey(useQueryScope(), serverId, provider),
    // A call to refetch runs this even while enabled is false, so admin can be null here and goes
    // through reachable first.
    queryFn: () => reachable(admin).keyState(provider),
    enabled: admin !== null,
    ...READ_ANEW,
  });
  // Also false before anything has loaded and for an unreadable key. In those cases the remove row
  // is left out and the field asks for a new key.
  const isSaved = state.data === 'saved';

  /** For when only an answer got lost: the provider may stand otherwise by now, too. */
  const keyNow = async () => {
    // Not awaited, since the caller needs the state of the key alone.
    void refreshStatus();
    // With throwOnError a failed read rejects. Without it the older data would come back and could
    // pass for a fresh answer.
    return (await state.refetch({ throwOnError: true })).data;
  };

  const save = async (by: ProviderAdmin) => {
    // Assigned inside the change and read again in hasHappened, so it has to live outside both.
    let before: typeof state.data;
    const isThere = await run(
      async () => {
        // Tells a first key from a replacement. Missing before and saved afterwards proves that
        // this key arrived; saved both times proves nothing. A failed read does not stop the save,
        // and leaves the last known state or undefined here.
        before = (await state.refetch()).data;
        await applyStatus(await by.setKey(provider, key));
      },
      {
        failed: FAILED,
        // Nobody could find out whether one key has taken the place of another: it is sent once more.
        hasHappened: async () =>
          before !== undefined && before !== 'saved' && (await keyNow()) === 'saved',
      },
    );
    // The typed key goes only once it is known to be on the server. After a failure it stays in
    // the field for another try.
    if (isThere) setTyped('');
    // Runs after a failure as well, because the state on the server may have changed all the same.
    void state.refetch();
  };
  const remove = async (by: ProviderAdmin) => {
    haptics.notification('warning');
    const yes = t('mobile.server.providers.removeKey');
    if (!(await askFirst({ title: t('mobile.server.providers.removeKeyTitle'), yes }))) return;
    // A lost answer is simpler to settle here than for saving: missing is the wanted end whatever
    // stood before, so no earlier state has to be read.
    await run(
      async () => {
        await applyStatus(await by.clearKey(provider));
        // Awaited as part of the change, unlike the read after saving, so the change does not end
        // before the new state has been asked for.
        await state.refetch();
      },
      { failed: FAILED, isGone: async () => (await keyNow()) === 'missing' },
    );
  };

  // False unless the state could not be read. The section shows the error of a change in
  // preference to this one.
  const loadError =
    state.isError && errorMessage(state.error, t('mobile.server.providers.keyLoadFailed'));
  return (
    <>
      <ToolsSection
        title={t('mobile.server.providers.apiKey')}
        footer={t(
          state.data === 'unreadable'
            ? 'mobile.server.providers.keyUnreadable'
            : 'mobile.server.providers.keyHint',
        )}
        error={(error ?? loadError) || undefined}
      >
        <FactRow
          title={t('mobile.server.providers.keyState')}
          value={
            state.data === undefined
              ? ''
              : t(
                  isSaved
                    ? 'mobile.server.providers.keySaved'
                    : 'mobile.server.providers.keyMissing',
                )
          }
          leading={<IconTile glyph={GLYPHS.key} tone={isSaved ? 'ok' : 'default'} />}
        />
        {isSaved && (
          <DestructiveRow
            title={t('mobile.server.providers.removeKey')}
            disabled={isBusy || !admin}
            onPress={() => admin && remove(admin)}
          />
        )}
      </ToolsSection>
      <Field
        {...LITERAL_TEXT}
        label={t(isSaved ? 'mobile.server.providers.replaceKey' : 'mobile.server.providers.newKey')}
        placeholder={t('mobile.server.providers.keyPlaceholder')}
        value={typed}
        editable={!isBusy}
        secureTextEntry
        maxLength={MAX_KEY_LENGTH}
        onChangeText={(text) => {
          // The error belongs to the last attempt, so it goes as soon as the text is edited.
          forgetError();
          setTyped(text);
        }}
      />
      {(key !== '' || isBusy) && (
        <CallToAction>
          <Button
            variant="primary"
            wide
            label={t('mobile.server.providers.saveKey')}
            loading={isBusy}
            disabled={!admin}
            onPress={() => {
              haptics.impact('light');
              if (admin) void save(admin);
            }}
          />
        </CallToAction>
      )}
    </>
  );
}
