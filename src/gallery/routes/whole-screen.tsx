/*
 * Fills a screen with header, list and footer, where pulling down and the footer button run the
 * same pretended refresh. One flag drives both the screen's refreshing state and the button's
 * loading state, and a timer clears it.
 */
import { useState } from 'react';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, List, Row } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { nothing } from '../samples';

/**
 * position starts at 0, so the titles run from Report 1 to Report 20; they double as row keys.
 */
const ROWS = Array.from({ length: 20 }, (_, position) => `Report ${position + 1}`);

export default function WholeScreenPage() {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };
  return (
    <Screen
      header={<Header title="Whole screen" subtitle="Pull down to refresh" back />}
      refreshing={refreshing}
      onRefresh={refresh}
      footer={
        <CallToAction>
          <Button wide variant="primary" label="Refresh" loading={refreshing} onPress={refresh} />
        </CallToAction>
      }
    >
      <List>
        {ROWS.map((title) => (
          <Row
            key={title}
            leading={<IconTile glyph={GLYPHS.file} />}
            title={title}
            subtitle="Ready to read"
            chevron
            onPress={nothing}
          />
        ))}
      </List>
    </Screen>
  );
}
