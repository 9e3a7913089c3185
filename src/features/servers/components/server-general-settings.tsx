/*
 * Shows the time zone and the agent memory limit of a server in one section, each only to those
 * who may manage it. The limit is read by a query and edited through `useSetting`, which saves and
 * reads again under the same query key. The time zone is only displayed here; its row leads to a
 * page of its own. If neither may be managed, the section is left out.
 */
import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { putAnswer } from '#/shared/lib/query-client';
import { timeZoneLabel } from '#/shared/lib/time-zones';
import { useSetting } from '#/shared/lib/use-setting';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useServerTimezone } from '../model/use-server-timezone';
import { ServerPageRow } from './server-settings-rows';

/** What holds for all agents of a server. */
export function ServerGeneralSettings({ serverId }: { serverId: string }) {
  const { t, format, errorMessage } = useText();
  const { loadAgentMemoryLimit, setAgentMemoryLimit } = useMobileWorkspaceActions();
  const can = useServerChecksNow(serverId, 'canManageServerTimezone', 'canManageAgentMemoryLimit');
  const queryKey = queryKeys.agentMemoryLimit(useQueryScope(), serverId);
  // Without retries a failed load shows its error at once. With a `gcTime` of 0 the answer is
  // dropped as soon as nothing on screen uses it, so a later visit reads the limit anew.
  const memories = useQuery({
    queryKey,
    queryFn: () => loadAgentMemoryLimit(serverId),
    enabled: can.canManageAgentMemoryLimit,
    retry: false,
    gcTime: 0,
  });
  // A value without a limit sends no request; the save then ends with false.
  const setting = useSetting(
    memories.data,
    async ({ limit }) =>
      limit !== undefined && putAnswer(queryKey, setAgentMemoryLimit(limit, serverId)),
    {
      failed: 'mobile.server.settings.memoryLimitSaveFailed',
      // `refetch` normally resolves even when it fails, and could then pass off the old data as a
      // fresh reading. `throwOnError` makes the failure reach the caller.
      read: async () => (await memories.refetch({ throwOnError: true })).data,
    },
  );
  const { query: zone } = useServerTimezone(serverId);
  // Undefined means that the zone has not been read; a zone that was read but names no time zone
  // is shown as automatic.
  const zoneName = () => {
    if (!zone.data) return undefined;
    const { timezone } = zone.data;
    return timezone ? timeZoneLabel(timezone) : t('mobile.server.settings.timezoneAutomatic');
  };
  // Stands after the hooks, since React needs them to run in the same order on each render.
  if (!can.canManageServerTimezone && !can.canManageAgentMemoryLimit) return null;
  const { limit, choices = [] } = setting.value ?? {};
  // Keeps the current limit among the options even if the server no longer offers it: limit 3 with
  // choices 2, 4, 8 gives 3, 2, 4, 8, while limit 4 leaves the choices as they are.
  const offered = limit === undefined || choices.includes(limit) ? choices : [limit, ...choices];
  const loadFailure =
    (memories.error &&
      errorMessage(memories.error, t('mobile.server.settings.memoryLimitLoadFailed'))) ||
    (zone.error && errorMessage(zone.error, t('mobile.server.settings.timezoneLoadFailed')));
  return (
    <ToolsSection
      title={t('mobile.server.settings.general')}
      error={setting.error ?? loadFailure ?? undefined}
      footer={
        can.canManageAgentMemoryLimit
          ? t('mobile.server.settings.memoryLimitDescription')
          : undefined
      }
    >
      {can.canManageServerTimezone && (
        <ServerPageRow
          serverId={serverId}
          page="timezone"
          status={zoneName()}
          disabled={!zone.data}
        />
      )}
      {can.canManageAgentMemoryLimit && (
        <PickerRow
          title={t('mobile.server.settings.memoryLimit')}
          leading={<IconTile glyph={GLYPHS.lightBulb} />}
          value={limit ?? 0}
          options={offered.map((value) => ({ value, label: format.number(value) }))}
          disabled={limit === undefined || setting.isBusy}
          onChange={(chosen) => setting.set({ limit: chosen })}
        />
      )}
    </ToolsSection>
  );
}
