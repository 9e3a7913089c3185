/*
 * Shows a stored preview entry full screen, as itself, as source code, or both in turn.
 * CodePreviewScreen fetches the entry by the id in the route and goes back if there is none.
 * PreviewContent holds the mode, the wrapping and the sheet, and stacks one layer per mode. What
 * the sheet offers comes from actionsOf, and the chosen key returns to pick, which changes the
 * state or calls copySource or shareFile. Those two handle their own failures, so nobody waits for
 * them.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { currentText, type TextBundle, useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { ActionSheet, type SheetAction } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { shareAttachment } from '../model/attachment-actions';
import { readAttachmentText } from '../model/attachment-previews';
import { codePreview, PREVIEW_TEXT_LIMIT } from '../model/code-preview-store';
import type { CodePreviewEntry } from '../model/content-types';
import { reportFileFailure } from '../model/file-failures';
import { showHiddenSigns } from '../model/hidden-signs';
import { CodeDocument } from './code-document';
import { DiagramPreview } from './diagram-preview';
import { MermaidRendererHost } from './hidden-pages';
import { HtmlPageView } from './html-page-view';
import { PreviewMessage } from './preview-message';

type Mode = 'preview' | 'code';

/** What is shown both as itself and as its source. */
const TITLES = {
  html: { preview: 'mobile.chat.preview.htmlTitle', code: 'mobile.chat.preview.htmlCode' },
  mermaid: { preview: 'mobile.chat.preview.mermaidTitle', code: 'mobile.chat.preview.mermaidCode' },
  markdown: {
    preview: 'mobile.chat.preview.markdownTitle',
    code: 'mobile.chat.preview.markdownCode',
  },
} as const;

/**
 * Narrows the kind for the compiler as well, so that TITLES can be read with it. Kinds outside the
 * table, such as 'text' and 'pdf', have a single view and no switch.
 */
const hasBothModes = (kind: CodePreviewEntry['kind']): kind is keyof typeof TITLES =>
  Object.hasOwn(TITLES, kind);
/**
 * These kinds have no source to read: they get no code layer and no copy action.
 */
const isShownAsFile = (kind: CodePreviewEntry['kind']) => kind === 'pdf' || kind === 'spreadsheet';

/** A page, diagram or file of a chat on a screen of its own. */
export function CodePreviewScreen() {
  const { previewId } = useLocalSearchParams<{ previewId: string }>();
  // Read once, on the first render. The screen keeps its entry from then on, whatever happens to
  // the store.
  const entry = useState(() => codePreview(previewId))[0];
  // Navigating has to wait for an effect, as it must not happen during a render. Until then an
  // empty screen is drawn.
  useEffect(() => {
    // After a restart, nothing is there to be shown.
    if (!entry) router.back();
  }, [entry]);
  return entry ? <PreviewContent entry={entry} /> : <Screen scroll={false} />;
}

/**
 * Separate from the screen so that its state is set up only once there is an entry to derive it
 * from.
 */
function PreviewContent({ entry }: { entry: CodePreviewEntry }) {
  const { kind, source, language, file } = entry;
  const text = useText();
  const { t, format } = text;
  // A plain text starts as code and stays there, since its sheet offers no other mode.
  const [mode, setMode] = useState<Mode>(kind === 'text' ? 'code' : 'preview');
  // The modes opened so far. The second view is built only when somebody first picks it, and then
  // stays.
  const [mounted, setMounted] = useState<readonly Mode[]>([mode]);
  const [wrap, setWrap] = useState(false);
  const [isSheetOpen, setSheetOpen] = useState(false);

  // Kinds without titles of their own borrow those of markdown. This shows only where no file
  // gives its name.
  const titles = TITLES[hasBothModes(kind) ? kind : 'markdown'];
  const title = file ? showHiddenSigns(file.name) : t(titles.preview);
  // Only a kind with two views changes its heading with the mode. The preview layer keeps the
  // plain title even then.
  const headerTitle = mode === 'code' && hasBothModes(kind) ? t(titles.code) : title;
  // Some phones take what Windows writes at the end of a line for a line of its own.
  const shownText = source.slice(0, PREVIEW_TEXT_LIMIT).replace(/\r\n?/g, '\n');
  // The text may have been cut before it was stored, or just above. The length is taken from the
  // source with its original line ends, the same measure by which it was cut: one character over
  // the limit is enough for the note.
  const note =
    entry.truncated || source.length > PREVIEW_TEXT_LIMIT
      ? t('mobile.chat.preview.truncated', { limit: format.number(PREVIEW_TEXT_LIMIT) })
      : undefined;
  const actions = actionsOf(entry, mode, wrap, text);

  // The keys have to match those in actionsOf. An unknown key does nothing.
  const pick = (action: string) => {
    if (action === 'copy') void copySource(entry);
    if (action === 'share' && file) void shareFile(file);
    if (action === 'wrap') {
      haptics.selection();
      setWrap(!wrap);
    }
    // Picking the mode already in front changes nothing and gives no haptic feedback.
    if ((action === 'preview' || action === 'code') && action !== mode) {
      haptics.selection();
      setMode(action);
      // Added only once, and never removed, so a layer that was opened stays mounted until the
      // screen closes.
      if (!mounted.includes(action)) setMounted([...mounted, action]);
    }
  };

  // A pdf or spreadsheet without a file leaves no action at all, and then the button is missing
  // too.
  const options = actions.length > 0 && (
    <IconButton
      glyph={GLYPHS.dotsThree}
      label={t('mobile.chat.preview.options')}
      onPress={() => setSheetOpen(true)}
    />
  );
  // A page may run scripts only if it came as a file, not if it was written in a message. The
  // preview of markdown is the same document view as its code, but always wrapped and coloured as
  // markdown, whereas the code layer follows the language of the entry and the chosen wrapping.
  return (
    <Screen scroll={false} header={<Header back title={headerTitle} right={options} />}>
      {kind !== 'text' && (
        <Layer shown={mode === 'preview'} mounted={mounted.includes('preview')}>
          {kind === 'html' && (
            <HtmlPageView source={source} title={title} scripts={file !== undefined} />
          )}
          {kind === 'mermaid' && <DiagramPreview source={source} title={title} />}
          {kind === 'markdown' && (
            <CodeDocument text={shownText} language="markdown" title={title} wrap note={note} />
          )}
          {isShownAsFile(kind) && <FileWebPreview entry={entry} />}
        </Layer>
      )}
      {!isShownAsFile(kind) && (
        <Layer shown={mode === 'code'} mounted={mounted.includes('code')}>
          <CodeDocument
            text={shownText}
            language={language}
            title={headerTitle}
            wrap={wrap}
            note={note}
          />
        </Layer>
      )}
      <ActionSheet
        visible={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        title={t('mobile.chat.preview.options')}
        actions={actions}
        onSelect={pick}
      />
      <MermaidRendererHost />
    </Screen>
  );
}

/**
 * Depends on the mode as well as on the entry: wrapping is offered only while code is in front.
 * The sheet must therefore get a new list whenever mode or wrap changes.
 */
function actionsOf(
  { kind, file }: CodePreviewEntry,
  mode: Mode,
  wrap: boolean,
  { t }: TextBundle,
): SheetAction[] {
  // Each entry is either an action or false. This keeps the order of the sheet readable in one
  // place, and the false ones are dropped at the end.
  const actions: (SheetAction | false)[] = [
    hasBothModes(kind) && {
      key: 'preview',
      label: t('mobile.chat.preview.preview'),
      glyph: mode === 'preview' ? GLYPHS.check : GLYPHS.eye,
      selected: mode === 'preview',
    },
    hasBothModes(kind) && {
      key: 'code',
      label: t('mobile.chat.preview.code'),
      glyph: mode === 'code' ? GLYPHS.check : GLYPHS.code,
      selected: mode === 'code',
    },
    mode === 'code' && {
      key: 'wrap',
      label: t('mobile.chat.preview.wrapLines'),
      glyph: wrap ? GLYPHS.check : GLYPHS.arrowEnter,
      selected: wrap,
    },
    !isShownAsFile(kind) && {
      key: 'copy',
      label: t('mobile.chat.code.copy'),
      glyph: GLYPHS.clipboard,
    },
    file !== undefined && {
      key: 'share',
      label: t('mobile.chat.preview.share'),
      glyph: GLYPHS.share,
    },
  ];
  return actions.filter((action) => action !== false);
}

/** Keeps what was shown once, with its state and its place, while the other view is in front. */
function Layer({
  shown,
  mounted,
  children,
}: {
  shown: boolean;
  mounted: boolean;
  children: ReactNode;
}) {
  // Not opened yet, so its children do not even start to load.
  if (!mounted) return null;
  // Both layers fill the same area. The one behind is taken out of the display and hidden from
  // screen readers instead of being unmounted, which would lose its scroll position.
  return (
    <View
      aria-hidden={!shown}
      style={[StyleSheet.absoluteFill, { display: shown ? 'flex' : 'none' }]}
    >
      {children}
    </View>
  );
}

/** Only other apps show these files. */
function FileWebPreview({ entry: { kind, file } }: { entry: CodePreviewEntry }) {
  const { t } = useText();
  // Without a file there is nothing to pass on, so the message comes without a share button.
  if (!file) return <PreviewMessage text={t('mobile.chat.attachment.unavailable')} />;
  // Anything but a pdf is a spreadsheet here, because the caller lets only these two kinds
  // through.
  const failed =
    kind === 'pdf' ? 'mobile.chat.preview.pdfFailed' : 'mobile.chat.preview.spreadsheetFailed';
  return <PreviewMessage text={t(failed)} onShare={() => shareFile(file)} />;
}

/**
 * Catches everything itself, since pick does not wait for the result.
 */
async function copySource({ source, truncated, file }: CodePreviewEntry): Promise<void> {
  try {
    // A shortened entry is read again from its file, so the copy holds more than the screen shows.
    // Otherwise the stored source is copied, with its own line ends and without the display limit.
    await clipboard.write(truncated && file ? await readAttachmentText(file.uri) : source);
    haptics.notification('success');
  } catch (error) {
    haptics.notification('error');
    // Hooks do not work outside a component, so the texts are fetched at the moment of the
    // failure.
    const { t } = currentText();
    showFailureAlert(
      error,
      'turn',
      t('mobile.chat.code.copyFailed'),
      t('mobile.chat.copyFailedMessage'),
    );
  }
}

/**
 * The uri is already known, so the function that shareAttachment asks for it returns it at once.
 * Failures are reported here, which lets callers ignore the promise.
 */
async function shareFile(file: NonNullable<CodePreviewEntry['file']>): Promise<void> {
  await shareAttachment(file, async () => file.uri).catch((error: unknown) =>
    reportFileFailure(error, currentText().t('mobile.chat.attachment.openFailed')),
  );
}
