/*
 * Opens one sheet at a time from a list of rows. A single state names the open sheet and each
 * sheet compares it with its own name, so setting another name closes one and opens the next in
 * the same step. The key of the chosen action appears in the 'Picked' row, which makes the result
 * of a press visible.
 */
import { useState } from 'react';
import { Button } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { CallToAction, List, Row } from '#/ui/blocks/list';
import { ActionSheet, Sheet, type SheetAction } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { GalleryPage } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

/**
 * The order matters, as the sheet without a title takes the first two, Reply and Copy. So do the
 * keys, since pick looks for 'more'.
 */
const ACTIONS: SheetAction[] = [
  { key: 'reply', label: 'Reply', glyph: GLYPHS.reply },
  { key: 'copy', label: 'Copy', glyph: GLYPHS.copy },
  { key: 'pin', label: 'Pinned', glyph: GLYPHS.check, selected: true },
  { key: 'read', label: GERMAN.title, glyph: GLYPHS.speaker, disabled: true },
  { key: 'more', label: 'More', glyph: GLYPHS.dotsThree },
  { key: 'delete', label: 'Delete', glyph: GLYPHS.trash3, destructive: true },
];

/**
 * Positions begin at 0, so the names run from 'Server 1' to 'Server 20'. They are also the React
 * keys of the rows.
 */
const SERVERS = Array.from({ length: 20 }, (_, position) => `Server ${position + 1}`);

/**
 * `as const` makes the names a union type, so a misspelt name in a comparison below fails to
 * compile.
 */
const SHEETS = ['actions', 'without a title', 'form', 'long list', 'no actions'] as const;

export default function SheetsPage() {
  const [open, setOpen] = useState<(typeof SHEETS)[number]>();
  // Keeps the key, not the label, after the sheet has closed; undefined until the first choice.
  const [picked, setPicked] = useState<string>();
  const close = () => setOpen(undefined);
  const pick = (key: string) => {
    setPicked(key);
    // Goes straight from one sheet to another. The last set wins, so a close() that followed in
    // the same turn would leave no sheet open.
    if (key === 'more') setOpen('long list');
  };
  return (
    <GalleryPage title="Sheets">
      <List>
        {SHEETS.map((sheet) => (
          <Row key={sheet} title={sheet} chevron onPress={() => setOpen(sheet)} />
        ))}
        <Row title="Picked" meta={picked} />
      </List>
      <ActionSheet
        visible={open === 'actions'}
        title={JAPANESE.title}
        actions={ACTIONS}
        onClose={close}
        onSelect={pick}
      />
      <ActionSheet
        visible={open === 'without a title'}
        actions={ACTIONS.slice(0, 2)}
        onClose={close}
        onSelect={pick}
      />
      <ActionSheet
        visible={open === 'no actions'}
        title="Nothing to do"
        actions={[]}
        onClose={close}
        onSelect={nothing}
      />
      <Sheet visible={open === 'form'} title="Rename" onClose={close}>
        <Field label="Name" defaultValue="Weekly report" />
        <CallToAction>
          <Button wide variant="primary" label="Save" onPress={close} />
        </CallToAction>
      </Sheet>
      <Sheet visible={open === 'long list'} title="Servers" onClose={close}>
        <List>
          {SERVERS.map((title) => (
            <Row key={title} title={title} onPress={close} />
          ))}
        </List>
      </Sheet>
    </GalleryPage>
  );
}
