/*
 * Draws the settings of a webhook trigger: its address, its secret and the filters that decide
 * which events count. The values come from the caller and each change goes back through a
 * callback; only whether the filter panel is open, and what was last copied, is tracked here.
 * RoutineWebhookTrigger lays out the rows and opens EventFilterPanel below them, while ValueRow
 * and CopyButton serve both the address and the secret. Replacing the secret goes through a
 * confirmation before the caller hears of it.
 */
import { type ReactNode, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useCopy } from '#/shared/lib/use-copy';
import { Button } from '#/ui/blocks/controls';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import {
  type EventFilterDraft,
  eventFilterPointerValid,
  MASKED_WEBHOOK_SECRET,
  newEventFilterDraft,
} from '../model/event-filter-drafts';

/**
 * The secret and the address arrive separately, and their null and undefined states decide which
 * rows appear, so keep them distinct when passing them on.
 */
type Props = {
  /** The first row, such as the choice of what starts the routine. */
  header?: ReactNode;
  /** Null while the server has no address for it, undefined before the routine is there. */
  url: string | null | undefined;
  /** Shown in full, once; null hides it. */
  secret: string | null;
  eventType: string;
  filters: readonly EventFilterDraft[];
  disabled?: boolean;
  /** False while that can't be done, as when it is under way. */
  canRotate: boolean;
  onEventTypeChange: (eventType: string) => void;
  onFiltersChange: (filters: EventFilterDraft[]) => void;
  /** The user has taken note of the secret. */
  onSecretDismiss: () => void;
  /** Where the user may replace the secret. */
  onRotate?: () => void;
};

/** A routine that starts when a request comes in: where to send it, and which ones count. */
export function RoutineWebhookTrigger({
  header,
  url,
  secret,
  eventType,
  filters,
  disabled = false,
  canRotate,
  onEventTypeChange,
  onFiltersChange,
  onSecretDismiss,
  onRotate,
}: Props) {
  const { t } = useText();
  // Both copy buttons share this state. Each compares copied with its own value, so the check mark
  // sits on the one that was used. The address is shown without its https prefix, but the full url
  // is what gets copied and compared.
  const { copied, copy } = useCopy();
  // Kept apart from whether filters exist: removing the last filter inside the panel must not
  // close it under the user's hands.
  const [isOpen, setOpen] = useState(false);

  // Reports to the caller only after the user agrees; a refusal ends here with nothing changed.
  // The result of onRotate isn't awaited, so it is canRotate, set by the caller, that keeps the
  // button from being pressed again during a replacement.
  const rotate = async () => {
    const question = {
      title: t('mobile.agent.webhook.rotateTitle'),
      body: t('mobile.agent.webhook.rotateBody'),
      yes: t('mobile.agent.webhook.rotateConfirm'),
    };
    if (await askFirst(question)) onRotate?.();
  };

  // A url of null already counts as saved: the address row then shows the pending text in place of
  // a value. Only undefined together with no secret gives the hint for a new routine. A secret
  // that arrives before the url is enough to show both rows, which matters because the secret is
  // shown in full just once.
  const isSaved = url !== undefined || secret !== null;
  // Blanks alone don't count as an event type. Once something is filtered, the row shows the
  // summary and stays pressable even when disabled is set, so existing filters can still be looked
  // at. Without any filter, the row that opens an empty panel follows disabled.
  const isFiltered = eventType.trim() !== '' || filters.length > 0;
  // Builds the summary under the row's title. A type of ' push ' with two filters gives 'push' and
  // the count text for 2, joined by a dot; no type with one filter gives the text for all events
  // and the count text for 1. Without filters the count is left out.
  const events = [
    eventType.trim() || t('mobile.agent.webhook.eventsAll'),
    ...(filters.length > 0
      ? [t('mobile.agent.webhook.filterCount', { count: filters.length })]
      : []),
  ];
  return (
    <>
      <SectionLabel title={t('mobile.agent.record.whenToRun')} />
      <List grouped>
        {header}
        {!isSaved && (
          <Box px="l" py="ml">
            <Text variant="caption" tone="text2">
              {t('mobile.agent.webhook.urlNew')}
            </Text>
          </Box>
        )}
        {isSaved && (
          <ValueRow
            label={t('mobile.agent.webhook.url')}
            value={url?.replace(/^https:\/\//, '')}
            numberOfLines={1}
            action={
              url ? (
                <CopyButton
                  label={t('mobile.agent.webhook.copyUrl')}
                  isCopied={copied === url}
                  onPress={() => copy(url)}
                />
              ) : null
            }
          >
            <Text variant="caption" tone="text2">
              {t('mobile.agent.webhook.urlPending')}
            </Text>
          </ValueRow>
        )}
        {isSaved && (
          <ValueRow
            label={t('mobile.agent.webhook.secret')}
            value={secret}
            action={
              secret ? (
                <CopyButton
                  label={t('mobile.agent.webhook.copySecret')}
                  isCopied={copied === secret}
                  onPress={() => copy(secret)}
                />
              ) : (
                onRotate && (
                  <IconButton
                    variant="plain"
                    glyph={GLYPHS.refresh}
                    label={t('mobile.agent.webhook.rotate')}
                    disabled={!canRotate}
                    onPress={rotate}
                  />
                )
              )
            }
          >
            <Text
              mono
              variant="small"
              tone="text3"
              numberOfLines={1}
              accessibilityLabel={t('mobile.agent.webhook.secretHidden')}
            >
              {MASKED_WEBHOOK_SECRET}
            </Text>
          </ValueRow>
        )}
        {secret ? (
          <HStack gap="m" px="l" py="m" bg="warnBg">
            <Text variant="caption" tone="warn" flex={1}>
              {t('mobile.agent.webhook.secretOnce')}
            </Text>
            <Button label={t('common.done')} onPress={onSecretDismiss} />
          </HStack>
        ) : null}
        {isOpen || isFiltered ? (
          <Row
            title={t('mobile.agent.webhook.events')}
            subtitle={events.join(' · ')}
            wrap
            expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
          />
        ) : (
          <Row
            title={t('mobile.agent.webhook.filterEvents')}
            expanded={false}
            disabled={disabled}
            onPress={() => setOpen(true)}
          />
        )}
      </List>
      {isOpen && (
        <EventFilterPanel
          eventType={eventType}
          filters={filters}
          disabled={disabled}
          onEventTypeChange={onEventTypeChange}
          onFiltersChange={onFiltersChange}
        />
      )}
    </>
  );
}

/**
 * The value may be null or undefined, and both lead to the children.
 */
type ValueRowProps = {
  label: string;
  value: string | null | undefined;
  numberOfLines?: number;
  action: ReactNode;
  /** Stands in for a value that is not there. */
  children: ReactNode;
};

/**
 * Puts a label over a selectable value, with the action at the end of the row. The test is for
 * truthiness, so an empty value shows the children as well. The minWidth of 0 lets the text column
 * shrink below its content, without which a long address could push the action out of the row.
 */
function ValueRow({ label, value, numberOfLines, action, children }: ValueRowProps) {
  return (
    <HStack gap="m" px="l" py="m">
      <Box flex={1} gap="xs" style={{ minWidth: 0 }}>
        <Text variant="rowTitle">{label}</Text>
        {value ? (
          <Text mono variant="small" tone="text2" selectable numberOfLines={numberOfLines}>
            {value}
          </Text>
        ) : (
          children
        )}
      </Box>
      {action}
    </HStack>
  );
}

/**
 * The label describes the action before copying; afterwards the button supplies its own text.
 */
type CopyButtonProps = { label: string; isCopied: boolean; onPress: () => void };

/**
 * Holds no state: the caller decides through isCopied when icon and label change, and both change
 * together so that a screen reader hears the same as the eye sees.
 */
function CopyButton({ label, isCopied, onPress }: CopyButtonProps) {
  const { t } = useText();
  return (
    <IconButton
      variant="plain"
      glyph={isCopied ? GLYPHS.check : GLYPHS.copy}
      label={isCopied ? t('common.copied') : label}
      onPress={onPress}
    />
  );
}

/**
 * Picked from Props so that the panel's callbacks can't drift from those of the trigger that
 * passes them through.
 */
type PanelProps = Pick<
  Props,
  'eventType' | 'filters' | 'disabled' | 'onEventTypeChange' | 'onFiltersChange'
>;

/** Which events count. */
function EventFilterPanel({
  eventType,
  filters,
  disabled,
  onEventTypeChange,
  onFiltersChange,
}: PanelProps) {
  const { t } = useText();
  // Hands the caller a new array in which only the filter with this id is replaced by a changed
  // copy; the others stay the same objects. For example, edit('a', { value: 'x' }) keeps the
  // pointer of filter 'a' and leaves filter 'b' alone. Ids must be unique within the list, since
  // they are also the React keys and the way a filter is removed.
  const edit = (id: string, change: Partial<EventFilterDraft>) =>
    onFiltersChange(
      filters.map((filter) => (filter.id === id ? { ...filter, ...change } : filter)),
    );
  return (
    <>
      <Footnote>{t('mobile.agent.record.eventFiltersHint')}</Footnote>
      <Field
        label={t('mobile.agent.record.eventType')}
        placeholder={t('mobile.agent.record.eventTypePlaceholder')}
        hint={t('mobile.agent.record.eventTypeHint')}
        {...LITERAL_TEXT}
        value={eventType}
        onChangeText={onEventTypeChange}
      />
      {filters.map(({ id, pointer, value }) => (
        <Box key={id} pb="m">
          <Field
            label={t('mobile.agent.record.eventFilterPointer')}
            error={
              eventFilterPointerValid(pointer)
                ? undefined
                : t('mobile.agent.record.eventFilterPointerInvalid')
            }
            {...LITERAL_TEXT}
            value={pointer}
            onChangeText={(text) => edit(id, { pointer: text })}
          />
          <Field
            label={t('mobile.agent.record.eventFilterValue')}
            hint={t('mobile.agent.record.eventFilterValueHint')}
            {...LITERAL_TEXT}
            value={value}
            onChangeText={(text) => edit(id, { value: text })}
          />
          <Box px="gutter" align="flex-start">
            <Button
              variant="danger"
              glyph={GLYPHS.trash3}
              label={t('mobile.agent.record.removeEventFilter')}
              disabled={disabled}
              onPress={() => onFiltersChange(filters.filter((other) => other.id !== id))}
            />
          </Box>
        </Box>
      ))}
      <Box px="gutter" py="s" align="flex-start">
        <Button
          glyph={GLYPHS.plus}
          label={t('mobile.agent.record.addEventFilter')}
          disabled={disabled}
          onPress={() => onFiltersChange([...filters, newEventFilterDraft()])}
        />
      </Box>
    </>
  );
}
