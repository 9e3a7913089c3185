import { useState } from 'react';
import { Button } from '#/ui/blocks/controls';
import { List } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ControlRow, ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { GalleryPage } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

const LEVELS = [
  { value: 'all', label: 'Everything' },
  { value: 'needs-me', label: 'Only what needs me' },
  { value: 'nothing', label: 'Nothing' },
];

const UNNAMED: string = '';

export default function SettingsRowsPage() {
  const [on, setOn] = useState(true);
  const [level, setLevel] = useState('all');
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
        <PickerRow
          leading={<IconTile glyph={GLYPHS.flag} />}
          title="Notify me about"
          value={level}
          options={LEVELS}
          onChange={setLevel}
        />
      </ToolsSection>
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
    </GalleryPage>
  );
}
