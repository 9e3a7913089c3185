/*
 * Shows the shared agent that an incoming link names and installs it on a server that the user
 * picks. The route's `request` parameter is turned into a link, the link's template id drives the
 * query, and the query's outcome decides between preview, error and loading. `useTemplateServers`
 * holds the choice of server and `useTemplateInstall` does the installing, while the screen keeps
 * whether that succeeded and whether the template changed meanwhile. After a failed install the
 * template is read again, so the next press sends what is then on screen.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { forgetIncomingLink, readIncomingLink } from '#/features/links/model/incoming-links';
import { leaveLink } from '#/features/links/model/leave-link';
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, ErrorState, Loading } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { AgentTemplateNotFoundError, useAgentTemplate } from '../api/agent-template';
import { givenName } from '../model/marketplace-listing';
import { useTemplateInstall } from '../model/use-template-install';
import { useTemplateServers } from '../model/use-template-servers';
import { ErrorNote } from './listing-intro';
import { TemplatePreview } from './template-preview';

/** Where the link of a shared agent ends: each link gets a screen of its own. */
export function AgentTemplateInstallScreen() {
  const request = firstOf(useLocalSearchParams<{ request?: string }>().request);
  // React mounts a new component when the key changes, so the link held in state, `isInstalled`
  // and `hasChanged` can't carry over from one request to the next. Without a request the key is
  // 'invalid'.
  return <AgentTemplateInstall key={request ?? 'invalid'} request={request ?? undefined} />;
}

function AgentTemplateInstall({ request }: { request: string | undefined }) {
  const { t, errorMessage } = useText();
  const apiUrl = useMobileSession().session?.apiUrl;
  // Read in the state initialiser, thus before the effect below has the link forgotten; later
  // renders go on with the copy held here.
  const [link] = useState(() => readIncomingLink(request));
  useEffect(() => forgetIncomingLink(request), [request]);
  // Hooks can't be called conditionally, so a link of another kind passes null here, and `content`
  // turns it away before it looks at the query.
  const read = useAgentTemplate(link.kind === 'template' ? link.templateId : null);
  const { listed, ready, shownId, targetId, pick } = useTemplateServers();
  const { install, isBusy, error } = useTemplateInstall();
  const [isInstalled, setInstalled] = useState(false);
  const [hasChanged, setChanged] = useState(false);
  const leave = useLeaveGuard(isBusy);

  const isGone = read.error instanceof AgentTemplateNotFoundError;
  // Dropped once a read reports the template as gone, even if the query still holds data from
  // before: title, footer and preview all depend on this one value.
  const template = isGone ? undefined : read.data;
  const add = async () => {
    // The footer is there only with a template and its button is disabled without a target; the
    // check also narrows both types for the calls below.
    if (!template || targetId === null) return;
    // Whatever becomes of the server meanwhile, the next press means the same one.
    pick(targetId);
    // The notice of an earlier attempt has to go first, because the note prefers `hasChanged` to
    // `error` and would hide why this attempt failed.
    setChanged(false);
    if (await install(template, targetId)) {
      // Keeps the button and the rows disabled when `isBusy` is false again, so a second press
      // can't install the agent twice while the screen is being left.
      setInstalled(true);
      leave(() => leaveLink(true));
    } else {
      // A server refuses what has changed since the phone read it.
      const { data } = await read.refetch();
      // `template` is still the one that was sent, as this closure was made before the refetch. A
      // different `updatedAt` explains the refusal; with the same one, or without data, the note
      // shows the install's own error.
      setChanged(data !== undefined && data.updatedAt !== template.updatedAt);
    }
  };

  // The first case that fits wins, so their order matters: a wrong link, a template that is gone,
  // a template at hand, a failed read, and otherwise loading.
  const content = () => {
    if (link.kind !== 'template') {
      return (
        <EmptyState
          glyph={GLYPHS.noEntry}
          title={t('mobile.link.unavailable.title')}
          body={t('mobile.link.unavailable.description')}
        />
      );
    }
    if (isGone) {
      return (
        <EmptyState
          glyph={GLYPHS.noEntry}
          title={t('mobile.link.template.notFound.title')}
          body={t('mobile.link.template.notFound.description')}
        />
      );
    }
    // Stands before the error case, so that a refetch which fails while data is at hand leaves the
    // preview on screen instead of an error page.
    if (template) {
      return (
        <>
          <TemplatePreview template={template} apiUrl={apiUrl} />
          <ServerChoices
            servers={listed}
            ready={ready}
            shownId={shownId}
            disabled={isBusy || isInstalled}
            onPick={pick}
          />
          <Note>{t('mobile.more.market.note.agent')}</Note>
          <ErrorNote error={hasChanged ? t('mobile.link.template.install.changed') : error} />
        </>
      );
    }
    // During a retry `isFetching` is true, so this case is passed over and the loading state shows
    // until the answer is there.
    if (read.isError && !read.isFetching) {
      return (
        <ErrorState
          message={errorMessage(read.error, t('mobile.link.template.error.loadFailed'))}
          onRetry={() => read.refetch()}
        />
      );
    }
    return <Loading label={t('mobile.link.template.loading')} />;
  };
  // The button also waits for `read.isFetching`: after a failed install nothing can be sent until
  // the refetch is done and the preview shows its result.
  return (
    <Screen
      header={
        <Header
          title={template ? givenName(template.name) : t('mobile.app.route.addSharedAgent')}
          back
        />
      }
      footer={
        template && (
          <CallToAction>
            <Button
              variant="primary"
              wide
              label={t(
                isBusy
                  ? 'mobile.link.template.install.pending'
                  : 'mobile.link.template.install.action',
              )}
              loading={isBusy}
              disabled={targetId === null || isInstalled || read.isFetching}
              onPress={add}
            />
          </CallToAction>
        )
      }
    >
      {content()}
    </Screen>
  );
}

type ServerChoicesProps = {
  /** Those that the user administers. */
  servers: readonly WorkspaceServer[];
  /** The ids of those that can take the agent now. */
  ready: readonly string[];
  /**
   * Marks the selected row. Null, or an id that isn't among `servers`, leaves all rows unmarked.
   */
  shownId: string | null;
  /**
   * Blocks all rows at once, in addition to what stands in the way of a single server.
   */
  disabled: boolean;
  onPick: (serverId: string) => void;
};

export function ServerChoices({ servers, ready, shownId, disabled, onPick }: ServerChoicesProps) {
  const { t } = useText();
  // Undefined means that the server can be picked. One that is missing from `ready` but shows as
  // online needs an update; one that doesn't show as online gives its status as the reason.
  const obstacleOf = (server: WorkspaceServer) => {
    if (ready.includes(server.id)) return undefined;
    return showsOnline(server)
      ? t('mobile.link.template.server.updateRequired')
      : serverStatusLabel(server, t);
  };
  return (
    <>
      <SectionLabel title={t('mobile.link.template.server.title')} />
      <List>
        {servers.length === 0 && <Row wrap title={t('mobile.link.template.server.none')} />}
        {servers.map((server) => {
          // One value serves as subtitle, as accessibility hint and as the reason to disable the
          // row, so a blocked server always says why.
          const obstacle = obstacleOf(server);
          return (
            <Row
              key={server.id}
              wrap
              title={server.name}
              subtitle={obstacle}
              selected={server.id === shownId}
              disabled={disabled || obstacle !== undefined}
              accessibilityLabel={server.name}
              accessibilityHint={obstacle}
              onPress={() => {
                haptics.selection();
                onPick(server.id);
              }}
            />
          );
        })}
      </List>
      {servers.length > 0 && <Footnote>{t('mobile.link.template.server.footer')}</Footnote>}
    </>
  );
}
