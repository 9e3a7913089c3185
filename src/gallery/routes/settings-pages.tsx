/*
 * Shows settings pages under different obstacles, with one route for both the index and the
 * samples. Without a content parameter it lists the combinations; a press pushes the same path
 * with content and obstacle, and the page then draws that one screen. Refreshing and saving are
 * timed waits, so their busy states last long enough to be seen. The form keeps its record in
 * local state, which takes the server's place.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ServerStatusChip } from '#/features/pages/components/server-status-chip';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, type Obstacle, type PageContent } from '#/features/pages/model/page-state';
import { exampleServer } from '#/features/workspace/testing/sample-hosts';
import { useEditor } from '#/shared/lib/use-editor';
import { Chips } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts } from '../sample-files';

const CONTENTS: readonly PageContent[] = ['nothing', 'list', 'form', 'kept form'];
/**
 * 'none' is the word for no obstacle in the address, where null has no form of its own. The page
 * turns it back into null before SettingsPage gets it.
 */
const OBSTACLES = ['none', 'loading', 'away', 'refused', 'gone', 'left', 'failed'] as const;

type Params = { content?: PageContent; obstacle?: Obstacle | 'none' };

/** Every state of a page that changes what a server holds: choose one to see the whole screen. */
export default function SettingsPagesPage() {
  // These come from the address as text, and the type does not check them at run time. A missing
  // obstacle counts as 'none'.
  const { content, obstacle = 'none' } = useLocalSearchParams<Params>();
  if (!content) return <States />;
  // With content=list and obstacle=away, ListPage gets the obstacle 'away'; with obstacle=none it
  // gets null.
  const page = {
    title: 'Server',
    subtitle: 'Studio',
    obstacle: obstacle === 'none' ? null : obstacle,
  };
  // The ending 'form' matches both 'form' and 'kept form', and only the second starts with unsaved
  // typing.
  return (
    <SampleHosts>
      {content === 'nothing' && <SettingsPage {...page} onRefresh={slowly} />}
      {content === 'list' && <ListPage {...page} />}
      {content.endsWith('form') && <FormPage {...page} isUnsaved={content === 'kept form'} />}
    </SampleHosts>
  );
}

function States() {
  return (
    <GalleryPage title="Settings pages">
      {CONTENTS.map((content) => (
        <Specimen key={content} name={content}>
          <List>
            {OBSTACLES.map((obstacle) => (
              <Row
                key={obstacle}
                title={obstacle}
                chevron
                onPress={() =>
                  router.push({ pathname: '/settings-pages', params: { content, obstacle } })
                }
              />
            ))}
          </List>
        </Specimen>
      ))}
      <Specimen name="ServerStatusChip">
        <Chips>
          {(['online', 'connecting', 'offline', 'error'] as const).map((state) => (
            <ServerStatusChip key={state} server={exampleServer(state, { state })} />
          ))}
        </Chips>
      </Specimen>
    </GalleryPage>
  );
}

type PageProps = { title: string; subtitle: string; obstacle: Obstacle | null };

/**
 * Resolves after 1.5 seconds and never rejects, so a refresh here cannot fail; a save that should
 * fail has to throw by itself.
 */
const slowly = () => new Promise((resolve) => setTimeout(resolve, 1500));

/**
 * The label doubles as the value, so the initial 'Everything' in ListPage must be spelled just as
 * it is here.
 */
const LEVELS = ['Everything', 'Only what needs me', 'Nothing'].map((label) => ({
  value: label,
  label,
}));

/**
 * Its two values live in component state, so they are back at their defaults when the screen is
 * opened anew.
 */
function ListPage(page: PageProps) {
  const [on, setOn] = useState(true);
  const [level, setLevel] = useState('Everything');
  return (
    <SettingsPage {...page} onRefresh={slowly}>
      <ToolsSection title="Access" footer="Members see this at once.">
        <ToggleRow title="Computer use" value={on} onChange={setOn} />
        <PickerRow title="Notify me about" value={level} options={LEVELS} onChange={setLevel} />
        <LinkRow glyph={GLYPHS.users} title="Members" meta={12} href="/settings-rows" />
      </ToolsSection>
    </SettingsPage>
  );
}

/**
 * Serves twice: as the first record, and as the draft when the editor has no record.
 */
const NOTE = {
  title: 'Release checklist',
  text: 'Ask Ada before anything goes out.',
  isShared: true,
};

/** A title that begins with "x" is one that the server does not take. */
function FormPage({ isUnsaved, ...page }: PageProps & { isUnsaved: boolean }) {
  // The record as last saved. Only a save that succeeds changes it; what is being typed lives in
  // the editor's draft.
  const [note, setNote] = useState(NOTE);
  const form = useEditor({
    record: note,
    draftOf: (record) => record ?? NOTE,
    // Null means that there is nothing fit to save, as with a title of blanks alone. The trim is
    // only for this test: ' Plan ' is passed on with its blanks.
    inputOf: (draft) => (draft.title.trim() ? draft : null),
    available: canChange(page.obstacle),
    async save(input) {
      await slowly();
      // The check comes after the wait, so a refusal takes as long as a success. It is
      // case-sensitive: 'xylophone' is refused, 'Xylophone' goes through.
      if (input.title.startsWith('x')) throw new Error('');
      // Reached only when the title was taken, so a refused save leaves the record as it was.
      setNote(input);
      return input;
    },
    failed: 'mobile.agent.record.saveFailed',
    typed: isUnsaved ? { title: 'Release checklist for May' } : undefined,
  });
  const { draft, edit } = form;
  return (
    <SettingsPage {...page} form={form} onRefresh={slowly}>
      <Field label="Title" value={draft.title} onChangeText={(title) => edit({ title })} />
      <Field label="Text" multiline value={draft.text} onChangeText={(text) => edit({ text })} />
      <List>
        <ToggleRow
          title="Everybody can read it"
          value={draft.isShared}
          onChange={(isShared) => edit({ isShared })}
        />
      </List>
    </SettingsPage>
  );
}
