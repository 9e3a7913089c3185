/*
 * Shows the rows that settings are built from, in usual and disabled forms, along with the search
 * field and the save action. The first toggle, the pickers and the search field keep what is
 * entered in local state; the other values are fixed. The group of pickers appears twice, the
 * second time inside a disabled Fieldset, so the same rows can be compared in both forms.
 */
import { useState } from 'react';
import { Button } from '#/ui/blocks/controls';
import { DateRow, TimeRow } from '#/ui/blocks/date-time-rows';
import { LinkRow } from '#/ui/blocks/link-row';
import { List } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { SaveAction } from '#/ui/blocks/save-action';
import { SearchField } from '#/ui/blocks/search-field';
import { ControlRow, ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Fieldset } from '#/ui/primitives/fieldset';
import { GalleryPage, Specimen } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

/**
 * State holds the value and the reader sees the label, so the initial 'all' in Pickers must be one
 * of these values.
 */
const LEVELS = [
  { value: 'all', label: 'Everything' },
  { value: 'needs-me', label: 'Only what needs me' },
  { value: 'nothing', label: 'Nothing' },
];

/**
 * The values are numbers here and strings in LEVELS, so the picker is tried with both types. The
 * last option is listed but disabled.
 */
const MODELS = [
  { value: 1, label: 'The fast model for short answers and summaries' },
  { value: 2, label: GERMAN.title },
  { value: 3, label: 'Not on this server', disabled: true },
];

/**
 * The annotation widens the type to string, so the compiler leaves both outcomes of the `&&` in
 * the Workflows section open. For an empty name that expression yields the string itself and not a
 * row, and the section gets that string as its child.
 */
const UNNAMED: string = '';

/**
 * The three save actions at the end keep two questions apart: whether the input may be saved, and
 * whether a save is running. All three are changed; the second has canSave false, and the third is
 * busy.
 */
export default function SettingsRowsPage() {
  // Belongs to the first toggle alone. The one below it is disabled and has a fixed false as its
  // value.
  const [on, setOn] = useState(true);
  return (
    <GalleryPage title="Settings rows">
      <ToolsSection title="Notifications" footer="Your phone's own settings come first.">
        <ToggleRow
          leading={<IconTile glyph={GLYPHS.bell1} />}
          title="Allow notifications"
          value={on}
          onChange={setOn}
        />
        <ToggleRow
          leading={<IconTile glyph={GLYPHS.speaker} />}
          title={GERMAN.title}
          subtitle={GERMAN.body}
          value={false}
          disabled
          onChange={nothing}
        />
        <LinkRow glyph={GLYPHS.moon} title="Quiet hours" meta="Off" href="/settings-rows" />
      </ToolsSection>
      <Pickers />
      <Fieldset disabled>
        <Pickers />
      </Fieldset>
      <ToolsSection
        title="Models"
        right="Edit"
        onPressRight={nothing}
        error="The server could not save this. Try again in a moment."
      >
        <ControlRow title="Fast" selected onPress={nothing} />
        <ControlRow
          title={JAPANESE.title}
          subtitle={JAPANESE.body}
          selected={false}
          onPress={nothing}
          trailing={<Button label="Retry" onPress={nothing} />}
        />
        <ControlRow title="Careful" disabled onPress={nothing} />
      </ToolsSection>
      <ToolsSection title="Workflows" footer="Nothing runs on this server yet.">
        {UNNAMED && <ControlRow title={UNNAMED} />}
      </ToolsSection>
      <List>
        <ControlRow title="Version" trailing={<Button label="Copy" onPress={nothing} />} />
      </List>
      <Specimen name="SearchField">
        <Search />
      </Specimen>
      <Specimen name="SaveAction">
        <HStack px="gutter" gap="xxxl">
          <SaveAction isChanged canSave isBusy={false} onSave={nothing} />
          <SaveAction isChanged canSave={false} isBusy={false} label="Create" onSave={nothing} />
          <SaveAction isChanged canSave isBusy onSave={nothing} />
        </HStack>
      </Specimen>
    </GalleryPage>
  );
}

/** Everything that picks one value. */
function Pickers() {
  // The page uses this component twice, and each use has its own copy of the state: a level picked
  // in the first group leaves the disabled group at 'all'.
  const [level, setLevel] = useState('all');
  // A number and not the text '1', to match the values in MODELS.
  const [model, setModel] = useState(1);
  // Begins as 24-hour text although its row does not set is24Hour. The row below does set it, so
  // the two can be compared.
  const [start, setStart] = useState('22:30');
  const [time, setTime] = useState('07:05');
  // Written year first and with leading zeros, like the row's max of 2026-12-31. In this form the
  // order of the text is the order of the dates, and the start lies within the limit.
  const [day, setDay] = useState('2026-03-01');
  return (
    <ToolsSection title="Pickers">
      <PickerRow
        leading={<IconTile glyph={GLYPHS.flag} />}
        title="Notify me about"
        value={level}
        options={LEVELS}
        onChange={setLevel}
      />
      <PickerRow
        title="Model"
        subtitle="For new chats"
        sheetTitle="Model for new chats"
        value={model}
        options={MODELS}
        onChange={setModel}
      />
      <TimeRow title="Start" value={start} onChange={setStart} />
      <TimeRow title="Time on the server" is24Hour value={time} onChange={setTime} />
      <DateRow title="First day" value={day} max="2026-12-31" onChange={setDay} />
    </ToolsSection>
  );
}

/**
 * A component of its own, so that typing renders only the search field again and not the whole
 * page of rows.
 */
function Search() {
  const [query, setQuery] = useState('');
  return <SearchField label="Search members" value={query} onChangeText={setQuery} />;
}
