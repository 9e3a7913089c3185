import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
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
import { lastError } from '#/shared/lib/last-error';
import { firstOf } from '#/shared/lib/route-parameter';
import { useEditor } from '#/shared/lib/use-editor';
import { useSetting } from '#/shared/lib/use-setting';
import { browserProfileMaking, fulfilWishes, isAsWished } from './browser-profile-making';
import type { BrowserProfilePage } from './browser-profile-pages';

const failed = 'mobile.server.browserProfiles.saveFailed';
const incomplete = 'mobile.server.browserProfiles.incomplete';
/** Of what saves nothing. */
const notDone = 'mobile.agent.menu.actionFailed';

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

  const color = useSetting(
    profile && { hue: profile.hue },
    async ({ hue }) => profile && hue !== undefined && list.recolor(profile.id, hue),
    { failed, read: () => find(profileId) },
  );
  const [making] = useState(browserProfileMaking);
  const form = useEditor<BrowserProfileSummary, { name: string }, string>({
    record: isNew ? list.profiles && null : profile,
    draftOf: (record) => ({ name: record?.name ?? '' }),
    inputOf: ({ name }) => name.trim() || null,
    available: canChange(obstacle),
    isPending: color.isBusy,
    async save(name, record) {
      if (!record) return making.create(list, name);
      await list.rename(record.id, name);
      // The list, which has been read again, says all of it.
      return null;
    },
    find: async (name, record) =>
      record ? ((await find(record.id)) ?? null) : making.find(list, name),
    failed,
  });

  /** The colour that the user wants for a new one. */
  const [picked, setPicked] = useState<AvatarHue | null>(null);
  const newHue = () =>
    picked ?? form.record?.hue ?? nextBrowserProfileHue(list.profiles?.map(({ hue }) => hue) ?? []);
  /** The agent that gets the new one. */
  const assignTo = firstOf(useLocalSearchParams<{ assignTo?: string }>().assignTo);

  const complete = async (made: BrowserProfileSummary): Promise<boolean> => {
    const wishes = { hue: picked, agentId: assignTo };
    if (isAsWished(made, wishes)) return true;
    const send = async () => {
      try {
        await fulfilWishes(list, made, wishes);
      } catch (cause) {
        // Whatever went wrong: who only reads "Try again" would add another one.
        throw new Error(t(incomplete), { cause });
      }
    };
    return form.run(send, {
      failed: incomplete,
      async hasHappened() {
        const now = await find(made.id);
        return now !== undefined && isAsWished(now, wishes);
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
    /** For when the user goes on to something else. */
    forgetError: () => form.edit({}),
    isBusy: form.isBusy || color.isBusy,
    error: lastError(form, color),
    isNew,
    assignTo,
    /** The agents that use the profile. */
    users,
    hue: color.value?.hue ?? newHue(),
    chooseHue(hue: AvatarHue): void {
      if (isNew) {
        form.edit({});
        setPicked(hue);
      } else void color.set({ hue });
    },

    async save(): Promise<void> {
      const isSaved = await form.save();
      const made = making.made();
      if (!isSaved || !isNew || !made) return;
      if (await complete(made)) form.leave(goBack);
      // From now on, the page is that of the profile that was made.
      else router.setParams({ profileId: made.id, assignTo: undefined });
    },

    async clear({ id, name }: BrowserProfileSummary): Promise<void> {
      const isSure = await askFirst({
        title: t('mobile.server.browserProfiles.clearTitle', { name }),
        body: t('mobile.server.browserProfiles.clearBody'),
        yes: t('mobile.server.browserProfiles.clear'),
      });
      // Nobody could tell an empty profile from a full one: after a lost answer, it is cleared once more.
      if (isSure)
        await form.run(() => list.clear(id), { failed: notDone, hasHappened: () => false });
    },

    async remove({ id, name }: BrowserProfileSummary): Promise<void> {
      const agents = users.map((agent) => agent.name).join(t('format.list.separator'));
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
          failed: notDone,
          isGone: async () => !(await find(id)),
        }));
      if (isGone) form.leave(goBack);
    },
  };
}

export type BrowserProfileEditor = ReturnType<typeof useBrowserProfileEditor>;
