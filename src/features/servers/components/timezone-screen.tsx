/*
 * Lets a server's time zone be picked from a short list of likely zones or through a search. A
 * query loads the stored settings, and a setting hook holds them, saves a choice and can read the
 * state back. The list appears only once there is a value. A choice travels up through one
 * callback, which drops an unchanged zone before anything is saved. A null zone stands for the
 * automatic row, which names the server's system zone.
 */
import { useState } from 'react';
import type { HostTimezoneSettings } from '#/contracts/hosts/host-update';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';
import { haptics } from '#/shared/lib/haptics';
import { knownTimeZones, matchTimeZones, timeZoneLabel } from '#/shared/lib/time-zones';
import { useSetting } from '#/shared/lib/use-setting';
import { Row } from '#/ui/blocks/list';
import { SearchField } from '#/ui/blocks/search-field';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useServerTimezone } from '../model/use-server-timezone';

/**
 * Also the sign that there may be more: a result of exactly this length switches the footer to its
 * "more" text.
 */
const MOST_MATCHES = 50;

/** Chooses the time zone that a server goes by. */
export function ServerTimezoneScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, query, save } = useServerTimezone(serverId);
  const obstacle = useObstacle(serverId, { allowed: available, data: readState(query) });
  // A change without a zone is saved as null, because the default fills in for undefined.
  const setting = useSetting(query.data, async ({ timezone = null }) => save(timezone), {
    failed: 'mobile.server.settings.timezoneSaveFailed',
    // Without throwOnError a failed refetch would resolve, and its older cached data could pass
    // for a fresh reading.
    read: async () => (await query.refetch({ throwOnError: true })).data,
  });
  const { value, isBusy, set } = setting;
  return (
    <SettingsPage
      title={t('mobile.server.route.timezone')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.settings.timezoneUnavailable',
        refused: adminRefusal(server?.role, 'mobile.agent.host.unsupported'),
        failed: 'mobile.server.settings.timezoneLoadFailed',
      }}
      onRetry={query.refetch}
      form={setting}
    >
      {value && (
        <TimeZoneChoice
          settings={value}
          disabled={isBusy || !canChange(obstacle)}
          onChoose={(timezone) => {
            // Pressing the selected row ends here, without haptics or a save. Null compares like
            // any zone, so automatic on automatic stops too.
            if (timezone === value.timezone) return;
            haptics.selection();
            void set({ timezone });
          }}
        />
      )}
    </SettingsPage>
  );
}

type ChoiceProps = {
  settings: HostTimezoneSettings;
  disabled: boolean;
  onChoose: (timezone: string | null) => void;
};

function TimeZoneChoice({ settings, disabled, onChoose }: ChoiceProps) {
  const { t } = useText();
  const { timezone, systemTimezone } = settings;
  // Passed as a function, so the list is built on the first render and kept through the rerenders
  // that typing causes.
  const [zones] = useState(knownTimeZones);
  const [search, setSearch] = useState('');
  const phoneZone = phoneLocale.timeZone();
  // Spaces alone are no search, so the likely zones stay in view.
  const isSearching = search.trim() !== '';
  const matches = matchTimeZones(zones, search, MOST_MATCHES);
  // The Set keeps the first place of a repeated zone, so row keys stay unique: UTC stored and a
  // phone on Europe/Paris give UTC, Europe/Paris. The filter removes the null of an automatic
  // setting, which has its own row.
  const likely = [...new Set([timezone, phoneZone, 'UTC'])].filter((zone) => zone !== null);

  const zoneRow = (zone: string, subtitle?: string) => (
    <Row
      key={zone}
      title={timeZoneLabel(zone)}
      subtitle={subtitle}
      wrap
      selected={zone === timezone}
      disabled={disabled}
      onPress={() => onChoose(zone)}
    />
  );
  const footer = () => {
    if (!isSearching) return t('mobile.server.settings.timezoneDescription');
    if (matches.length === 0) return t('mobile.server.settings.timezoneNoMatch');
    return matches.length === MOST_MATCHES ? t('mobile.server.settings.timezoneMore') : undefined;
  };
  return (
    <>
      <SearchField
        label={t('mobile.server.settings.timezoneSearch')}
        value={search}
        onChangeText={setSearch}
      />
      <ToolsSection footer={footer()}>
        {!isSearching && (
          <Row
            title={t('mobile.server.settings.timezoneAutomatic')}
            subtitle={t('mobile.server.settings.timezoneSystem', {
              zone: timeZoneLabel(systemTimezone),
            })}
            wrap
            selected={timezone === null}
            disabled={disabled}
            onPress={() => onChoose(null)}
          />
        )}
        {isSearching
          ? matches.map((zone) => zoneRow(zone))
          : likely.map((zone) =>
              zoneRow(
                zone,
                zone === phoneZone ? t('mobile.server.settings.timezonePhone') : undefined,
              ),
            )}
      </ToolsSection>
    </>
  );
}
