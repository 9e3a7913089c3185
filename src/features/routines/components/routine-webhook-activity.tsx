/*
 * Asks the server for a routine's recent webhook activity and lists the entries whose status is
 * ignored. The query result is filtered on render, each entry's reason is turned into a text
 * through REASONS, and its time is formatted for the user. Nothing is drawn while there are no
 * such entries, apart from a note when the request fails.
 */
import { useQuery } from '@tanstack/react-query';
import type { EventActivity, EventRoutineOwner } from '#/contracts/automation/event-routines';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { List, Row, SectionLabel } from '#/ui/blocks/list';

/**
 * Limits the entries asked for, before the ignored ones are picked out. If 50 come back and 3 of
 * them are ignored, 3 rows appear, so a short list doesn't mean that nothing else was ever
 * ignored.
 */
const SHOWN = 50;

/**
 * Covers each reason the contract knows; an entry without a reason falls back to the general text
 * in the row below.
 */
const REASONS: Record<NonNullable<EventActivity['reason']>, MobileKey> = {
  'event-type': 'mobile.agent.webhook.activity.ignoredEventType',
  filter: 'mobile.agent.webhook.activity.ignoredFilter',
  inactive: 'mobile.agent.webhook.activity.ignoredInactive',
};

type Props = {
  owner: EventRoutineOwner;
  serverId: string;
  routineId: string;
  /** The server can be asked now. */
  available: boolean;
};

/** The requests that came in and started nothing, each with the reason. */
export function RoutineWebhookActivity({ owner, serverId, routineId, available }: Props) {
  const { t, format } = useText();
  const { listEventActivity } = useMobileWorkspaceActions();
  // The key holds server, owner and routine, so entries of one routine are never shown for
  // another. While available is false nothing is fetched by itself, but entries already in the
  // cache still show. Without retries a failure is reported at once, and after a failed refetch
  // the earlier rows stay above the note.
  const activity = useQuery({
    queryKey: queryKeys.routineWebhookActivity(serverId, owner.kind, owner.id, routineId),
    queryFn: () => listEventActivity({ owner, routineId, limit: SHOWN }, serverId),
    enabled: available,
    retry: false,
  });
  const ignored = (activity.data ?? []).filter(({ status }) => status === 'ignored');
  return (
    <>
      {ignored.length > 0 && (
        <>
          <SectionLabel title={t('mobile.agent.webhook.activity')} />
          <List>
            {ignored.map(({ id, reason, occurredAt }) => (
              <Row
                key={id}
                title={t(reason ? REASONS[reason] : 'mobile.agent.webhook.activity.ignored')}
                subtitle={format.date(parseDateTime(occurredAt) ?? 0, {
                  dateStyle: 'medium',
                  timeStyle: 'short',
                })}
                wrap
              />
            ))}
          </List>
        </>
      )}
      {activity.isError && <Note tone="warn">{t('mobile.agent.webhook.activityFailed')}</Note>}
    </>
  );
}
