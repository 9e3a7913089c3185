/*
 * Shows buttons, toggles, segmented controls, chips and text fields in their variants, with long
 * German and Japanese labels among them. Some samples hold real state and answer to a press;
 * others have a fixed value and a handler that leads nowhere. Every piece of state belongs to the
 * page and starts anew when it is mounted.
 */
import { useState } from 'react';
import { Button, type ButtonProps, Chip, Chips, Segmented, Toggle } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

/**
 * Kept as literal types, so each entry can be passed on as a variant instead of a mere string.
 * Each is also the label and key of its button.
 */
const VARIANTS = ['primary', 'secondary', 'danger', 'inverse'] as const;
/**
 * Label, key and value in one, so no entry may occur twice. The last two show a long label and one
 * in another script.
 */
const DAYS = ['Mo', 'Di', 'Mi', 'Do', 'Fr', 'Sa', 'So', 'Jeden Werktag', '毎日'];
/**
 * Each chip shows the name of its tone, except count, which shows a 7 because that tone is meant
 * for numbers.
 */
const CHIP_TONES = ['default', 'count', 'ok', 'warn', 'bad', 'pri', 'on'] as const;

/**
 * Draws one button for each variant, all in the same condition. The props are spread last and so
 * win over the defaults: loading reaches all four, and passing a variant or a label would make all
 * four alike.
 */
function Buttons(props: Partial<ButtonProps>) {
  return (
    <HStack wrap gap="m" px="gutter">
      {VARIANTS.map((variant) => (
        <Button key={variant} label={variant} variant={variant} onPress={nothing} {...props} />
      ))}
    </HStack>
  );
}

export default function ControlsPage() {
  // Shared by the first two toggles, which show opposite values. With on at true the second is
  // off; switching it on calls setOn(false), and the first goes off.
  const [on, setOn] = useState(true);
  // The type lists the same four keys as the items below; a key added to the items has to be added
  // here too.
  const [filter, setFilter] = useState<'all' | 'agents' | 'channels' | 'unread'>('all');
  const [period, setPeriod] = useState<'week' | 'month'>('week');
  // Only the Name field writes back to the page. The e-mail field gets no value and keeps its own
  // text; the others hold fixed values.
  const [name, setName] = useState('Ada');
  // Has to be one of DAYS, or no chip would be lit at first. A press on the lit chip sets the same
  // day again, so one day stays chosen.
  const [day, setDay] = useState('Mi');
  // The third segmented control stays on "needs" whatever is pressed; its labels carry counts in
  // brackets as plain text. The disabled toggles come in both positions, since each has to be told
  // apart from the other when it cannot be pressed.
  return (
    <GalleryPage title="Controls">
      <Specimen name="Button">
        <Buttons />
      </Specimen>
      <Specimen name="Button glyph">
        <Buttons glyph={GLYPHS.plus} />
      </Specimen>
      <Specimen name="Button loading">
        <Buttons loading />
      </Specimen>
      <Specimen name="Button disabled">
        <Buttons disabled />
      </Specimen>
      <Specimen name="Button wide, flex">
        <Box px="gutter" gap="m">
          <Button wide variant="primary" label={GERMAN.action} onPress={nothing} />
          <Button wide label={JAPANESE.action} glyph={GLYPHS.refresh} onPress={nothing} />
          <HStack gap="m">
            <Button flex label={GERMAN.action} onPress={nothing} />
            <Button flex variant="primary" label="Weiter" onPress={nothing} />
          </HStack>
        </Box>
      </Specimen>
      <Specimen name="Toggle">
        <HStack gap="l" px="gutter">
          <Toggle label="Sounds" value={on} onChange={setOn} />
          <Toggle label="Sounds" value={!on} onChange={(value) => setOn(!value)} />
          <Toggle label="Sounds" value disabled onChange={nothing} />
          <Toggle label="Sounds" value={false} disabled onChange={nothing} />
        </HStack>
      </Specimen>
      <Specimen name="Segmented">
        <Segmented
          value={filter}
          onChange={setFilter}
          items={[
            { key: 'all', label: 'Alle' },
            { key: 'agents', label: 'Assistenten' },
            { key: 'channels', label: 'Kanäle' },
            { key: 'unread', label: 'Ungelesen' },
          ]}
        />
        <Segmented
          value={period}
          onChange={setPeriod}
          items={[
            { key: 'week', label: 'Week' },
            { key: 'month', label: 'Month' },
          ]}
        />
        <Segmented
          value="needs"
          onChange={nothing}
          items={[
            { key: 'needs', label: 'Needs you (3)' },
            { key: 'problems', label: 'Problems (1)' },
            { key: 'updates', label: 'Updates' },
          ]}
        />
      </Specimen>
      <Specimen name="Chip">
        <Chips>
          {CHIP_TONES.map((tone) => (
            <Chip key={tone} label={tone === 'count' ? '7' : tone} tone={tone} />
          ))}
          <Chip label={GERMAN.short} />
          <Chip label={JAPANESE.short} tone="pri" />
        </Chips>
      </Specimen>
      <Specimen name="Chip to press">
        <Chips>
          {DAYS.map((each) => (
            <Chip
              key={each}
              label={each}
              tone={each === day ? 'on' : 'default'}
              onPress={() => setDay(each)}
            />
          ))}
        </Chips>
      </Specimen>
      <Specimen name="Field">
        <Field
          label="Name"
          hint="Agents greet you by this name."
          value={name}
          onChangeText={setName}
        />
        <Field label="E-mail" placeholder="you@example.com" inputMode="email" />
        <Field label={GERMAN.short} value="ada@" error="Enter a whole e-mail address." />
        <Field label="Command" mono value="npm run build" onChangeText={nothing} />
        <Field label={JAPANESE.short} multiline value={JAPANESE.body} onChangeText={nothing} />
      </Specimen>
    </GalleryPage>
  );
}
