/*
 * Shows the current trigger as a row that unfolds into the other choices and reports a new choice
 * through onSelect. The chosen kind belongs to the caller and comes back as value; only the open
 * state is kept here. The kinds of saved schedules come first, and webhook follows under its own
 * label if the caller allows it. ListGroupLabel is exported for other lists that need the same
 * kind of heading between rows.
 */
import { useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Divider, HeadingText, Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import {
  ROUTINE_SAVED_DRAFT_KIND_VALUES,
  type RoutineDraftKind,
} from '../model/routine-schedule-draft';

/** What starts a routine: a schedule of some kind, or a request from elsewhere. */
export type RoutineTriggerKind = RoutineDraftKind | 'webhook';

/**
 * The Record type makes the compiler demand a title and a description for each kind, so a kind
 * added to RoutineDraftKind won't build until it has both.
 */
const TEXTS: Record<RoutineTriggerKind, readonly [title: MobileKey, description: MobileKey]> = {
  once: ['mobile.agent.record.repeat.once', 'mobile.agent.trigger.onceDescription'],
  hourly: ['mobile.agent.record.repeat.hourly', 'mobile.agent.trigger.hourlyDescription'],
  daily: ['mobile.agent.record.repeat.daily', 'mobile.agent.trigger.dailyDescription'],
  weekly: ['mobile.agent.record.repeat.weekly', 'mobile.agent.trigger.weeklyDescription'],
  monthly: ['mobile.agent.record.repeat.monthly', 'mobile.agent.trigger.monthlyDescription'],
  yearly: ['mobile.agent.record.repeat.yearly', 'mobile.agent.trigger.yearlyDescription'],
  custom: ['mobile.agent.trigger.custom', 'mobile.agent.trigger.customDescription'],
  webhook: ['mobile.agent.record.trigger.webhook', 'mobile.agent.trigger.webhookDescription'],
};

type Props = {
  value: RoutineTriggerKind;
  /** Requests from elsewhere can be chosen too. */
  webhook: boolean;
  disabled?: boolean;
  /** Only for another kind than the current one. */
  onSelect: (kind: RoutineTriggerKind) => void;
};

/** The first row of a list, which opens into the kinds to choose from. */
export function RoutineTriggerPicker({ value, webhook, disabled, onSelect }: Props) {
  const { t } = useText();
  // Combines the component's own prop with what a surrounding fieldset says, so read isOff from
  // here on and not disabled.
  const isOff = useDisabled(disabled);
  const [isOpen, setOpen] = useState(false);
  // Being off folds the choices away without touching isOpen, so they come back when the picker is
  // enabled again. The press handler can toggle isOpen directly because the row takes presses only
  // while isOff is false, and then both flags agree.
  const isExpanded = isOpen && !isOff;
  // Shared by the top row and the options, so a kind looks the same in both. The top row also
  // works for webhook when the webhook prop is false, since that prop only governs whether it is
  // offered.
  const textsOf = (kind: RoutineTriggerKind) => {
    const [title, description] = TEXTS[kind];
    const glyph = kind === 'webhook' ? GLYPHS.link : GLYPHS.alarm1;
    return { title: t(title), subtitle: t(description), leading: <IconTile glyph={glyph} /> };
  };
  const option = (kind: RoutineTriggerKind) => (
    <Box key={kind}>
      <Divider />
      <Row
        {...textsOf(kind)}
        wrap
        selected={kind === value}
        onPress={() => {
          // Closes first, so that pressing the current kind still folds the list.
          setOpen(false);
          // With value daily, a press on daily ends here with no haptic and no onSelect, while a
          // press on weekly goes on to both. Callers can therefore treat onSelect as a real
          // change.
          if (kind === value) return;
          haptics.selection();
          onSelect(kind);
        }}
      />
    </Box>
  );
  return (
    <Box>
      <Row
        {...textsOf(value)}
        wrap
        expanded={isExpanded}
        disabled={isOff}
        accessibilityHint={t('mobile.agent.record.schedule')}
        onPress={() => setOpen(!isOpen)}
      />
      {isExpanded && (
        <>
          <Divider />
          <ListGroupLabel>{t('mobile.agent.record.schedule')}</ListGroupLabel>
          {ROUTINE_SAVED_DRAFT_KIND_VALUES.map(option)}
          {webhook && (
            <>
              <Divider />
              <ListGroupLabel>{t('mobile.agent.trigger.groupAdvanced')}</ListGroupLabel>
              {option('webhook')}
            </>
          )}
        </>
      )}
    </Box>
  );
}

/** Names the rows that follow it within one list. */
export function ListGroupLabel({ children }: { children: string }) {
  return (
    <Box px="l" pt="ml" pb="s">
      <HeadingText tone="text3" accessibilityRole="header">
        {children}
      </HeadingText>
    </Box>
  );
}
