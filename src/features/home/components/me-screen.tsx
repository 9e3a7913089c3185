/*
 * Puts together the user's own tab: a hero with name and status, the active server's area, then
 * the app, personal and account rows. The active server is looked up by id in the account's list,
 * and that result steers the rest: with a server the full area is drawn, without one only the
 * carousel and the link to all servers. Without a session nothing is drawn.
 */
import { useIsFocused } from 'expo-router';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { mobileUserName } from '#/features/auth/model/mobile-user-name';
import { SERVER_ROLE_LABEL_KEYS } from '#/features/servers/model/server-role-keys';
import { useCachedHostedPlan } from '#/features/servers/model/use-server-overview';
import { serverStatusLabel } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Avatar } from '#/ui/avatars/avatar';
import { Chip } from '#/ui/blocks/controls';
import { SectionLabel } from '#/ui/blocks/list';
import { ProfileHero } from '#/ui/blocks/overview-blocks';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { SIZES } from '#/ui/tokens';
import { AccountRows } from './me-account-rows';
import { AppRows } from './me-app-rows';
import { ServerArea } from './me-overview';
import { ComputerSection, PersonalRows } from './me-rows';
import { ServerCarousel, serverTone } from './me-server-carousel';

/** The user, how their active server is doing, and the way to everything that can be set. */
export function MeScreen() {
  const { t } = useText();
  const { session } = useMobileSession();
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // Passed down so that the server's data is loaded only while this tab is in front.
  const isFocused = useIsFocused();
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!session) return null;
  // Another server stands in while none is chosen.
  const server = servers.find(({ id }) => id === activeId);
  // Built here because it has two possible places: inside ServerArea between the figures and the
  // tools, or on its own when no server matches. In the second case activeId is undefined and no
  // card is marked.
  const carousel = <ServerCarousel servers={servers} activeId={server?.id} />;
  return (
    <Screen header={<Header title={t('mobile.home.tab.me')} mark />}>
      <MeHero server={server} />
      {server ? (
        <ServerArea server={server} focused={isFocused} carousel={carousel} />
      ) : (
        <>
          {carousel}
          <ComputerSection />
        </>
      )}
      <SectionLabel title={t('mobile.start.me.app')} />
      <AppRows />
      <SectionLabel title={t('mobile.start.me.personal')} />
      <PersonalRows />
      <SectionLabel title={t('mobile.start.me.account')} />
      <AccountRows />
    </Screen>
  );
}

function MeHero({ server }: { server: WorkspaceServer | undefined }) {
  const { t } = useText();
  const { session } = useMobileSession();
  // The hook must run on each render, with or without a server. The plan text below checks server
  // again, so a result without one is not used.
  const planId = useCachedHostedPlan(server?.id ?? '');
  // The session is read anew here, so it needs its own check before user can be taken from it.
  if (!session) return null;
  // The address of the API is the base for the avatar: a relative avatarUrl is resolved against
  // it, and an absolute one is kept as it is.
  const { apiUrl, user } = session;
  const name = mobileUserName(user);
  const status =
    server &&
    t('mobile.start.me.serverStatus', {
      server: server.name,
      status: serverStatusLabel(server, t),
    });
  // Needs both a server and a known plan; the plan's id completes the translation key, so each id
  // needs a text.
  const plan =
    server &&
    planId &&
    t('mobile.start.me.plan', { plan: t(`mobile.server.hosted.plan.${planId}`) });
  // Undefined without a server, which leaves out the chips altogether. The spoken label filters
  // out the same gaps, so with no server it is just the name and the email.
  const role = server && t(SERVER_ROLE_LABEL_KEYS[server.role]);
  return (
    <ProfileHero
      avatar={
        <Avatar
          label={name}
          id={user.id}
          size={SIZES.profileAvatar}
          imageUri={user.avatarUrl ? new URL(user.avatarUrl, apiUrl).href : undefined}
        />
      }
      title={name}
      subtitle={user.email}
      status={server && status ? { tone: serverTone(server), label: status } : undefined}
      chips={
        role && (
          <>
            {plan && <Chip label={plan} tone="pri" />}
            <Chip label={role} />
          </>
        )
      }
      accessibilityLabel={[name, user.email, status, plan, role].filter(Boolean).join(', ')}
      accessibilityHint={t('mobile.start.me.profileHint')}
      onPress={() => openPage('/settings/profile')}
    />
  );
}
