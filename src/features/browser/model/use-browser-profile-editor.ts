import { router, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import {
  type BrowserProfileSummary,
  nextBrowserProfileHue,
} from '#/contracts/agents/browser-profiles';
import { canChange } from '#/features/pages/model/page-state';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { firstOf } from '#/shared/lib/route-parameter';
import { useEditor } from '#/shared/lib/use-editor';
import { useSetting } from '#/shared/lib/use-setting';
import type { BrowserProfilePage } from './browser-profile-pages';

const failed = 'mobile.server.browserProfiles.saveFailed';
const incomplete = 'mobile.server.browserProfiles.incomplete';

/** The form of the page's profile, or of a new one, and all else that the page does with it. */
export function useBrowserProfileEditor({
  stack,
  list,
  profileId,
  profile,
  obstacle,
}: BrowserProfilePage) {
  const { t } = useText();
  const isNew = profileId === null;
  const find = async (id: string | null) =>
    (await list.readAgain()).find((other) => other.id === id);

  /** What was there before this form sent anything; null until then. */
  const others = useRef<ReadonlySet<string>>(null);
  const made = useRef<BrowserProfileSummary>(null);
  const form = useEditor<BrowserProfileSummary, { name: string }, string>({
    record: isNew ? list.profiles && null : profile,
    draftOf: (record) => ({ name: record?.name ?? '' }),
    inputOf: ({ name }) => name.trim() || null,
    available: canChange(obstacle),
    async save(name, record) {
      if (record) {
        await list.rename(record.id, name);
        return { ...record, name };
      }
      others.current ??= new Set(list.profiles?.map(({ id }) => id));
      made.current = await list.create(name);
      return made.current;
    },
    async find(name, record) {
      if (record) return (await find(record.id)) ?? null;
      const isMade = (other: BrowserProfileSummary) =>
        others.current?.has(other.id) === false && other.name === name;
      made.current = (await list.readAgain()).find(isMade) ?? null;
      return made.current;
    },
    failed,
  });

  const color = useSetting(
    profile && { hue: profile.hue },
    async ({ hue }) => profile && hue !== undefined && list.recolor(profile.id, hue),
    { failed, read: () => find(profileId) },
  );
  /** The colour that the user wants for a new one. */
  const [picked, setPicked] = useState<AvatarHue | null>(null);
  const newHue = () =>
    picked ?? form.record?.hue ?? nextBrowserProfileHue(list.profiles?.map(({ hue }) => hue) ?? []);

  /** The agent that gets the new one. */
  const assignTo = firstOf(useLocalSearchParams<{ assignTo?: string }>().assignTo);
  const complete = async ({ id, hue }: BrowserProfileSummary): Promise<boolean> => {
    const wanted = picked ?? hue;
    if (wanted === hue && !assignTo) return true;
    const send = async () => {
      try {
        if (wanted !== hue) await list.recolor(id, wanted);
        if (assignTo) await list.assign(assignTo, { kind: 'profile', profileId: id });
      } catch (cause) {
        // Whatever went wrong: who only reads "Try again" would add another one.
        throw new Error(t(incomplete), { cause });
      }
    };
    return form.run(send, {
      failed: incomplete,
      async hasHappened() {
        const now = await find(id);
        return now?.hue === wanted && (!assignTo || now.agentIds.includes(assignTo));
      },
      // That it was made has been felt already.
      isFelt: (end) => end === 'error',
    });
  };

  const users = useServerAgents(stack.serverId).filter(({ id }) =>
    form.record?.agentIds.includes(id),
  );
  return {
    ...form,
    isBusy: form.isBusy || color.isBusy,
    error: form.error ?? color.error,
    isNew,
    assignTo,
    /** The agents that use the profile. */
    users,
    hue: color.value?.hue ?? newHue(),
    chooseHue(hue: AvatarHue): void {
      if (isNew) setPicked(hue);
      else void color.set({ hue });
    },

    async save(): Promise<void> {
      const isSaved = await form.save();
      if (!isSaved || !isNew || !made.current) return;
      if (await complete(made.current)) form.leave(goBack);
      // From now on, the page is that of the profile that was made.
      else router.setParams({ profileId: made.current.id, assignTo: undefined });
    },

    async clear({ id, name }: BrowserProfileSummary): Promise<void> {
      const isSure = await askFirst({
        title: t('mobile.server.browserProfiles.clearTitle', { name }),
        body: t('mobile.server.browserProfiles.clearBody'),
        yes: t('mobile.server.browserProfiles.clear'),
      });
      if (isSure) await form.run(() => list.clear(id), { failed });
    },

    async remove({ id, name }: BrowserProfileSummary): Promise<void> {
      const agents = users.map((agent) => agent.name).join(', ');
      const isSure = await askFirst({
        title: t('mobile.server.browserProfiles.deleteTitle', { name }),
        body: [
          t('mobile.server.browserProfiles.deleteBody'),
          agents && t('mobile.server.browserProfiles.deleteAgents', { agents }),
        ]
          .filter(Boolean)
          .join('\n\n'),
        yes: t('mobile.server.browserProfiles.delete'),
      });
      const isGone =
        isSure &&
        (await form.run(() => list.remove(id), {
          failed,
          hasHappened: async () => !(await find(id)),
          // It may be gone already.
          reread: list.query.refetch,
        }));
      if (isGone) form.leave(goBack);
    },
  };
}

export type BrowserProfileEditor = ReturnType<typeof useBrowserProfileEditor>;
