import { defineMessages } from '#/source-texts/translate';

/** Pages, diagrams and documents: their cards in messages, and the screen that shows them. */
export const messages = defineMessages('mobile.chat.preview', {
  'mobile.chat.preview.htmlTitle': 'Web page',
  'mobile.chat.preview.htmlCode': 'Source of the page',
  'mobile.chat.preview.mermaidTitle': 'Diagram',
  'mobile.chat.preview.mermaidCode': 'Source of the diagram',
  'mobile.chat.preview.markdownTitle': 'Document',
  'mobile.chat.preview.markdownCode': 'Source of the document',
  'mobile.chat.preview.lines': { one: '{count} line', other: '{count} lines' },
  'mobile.chat.preview.openHint': 'Opens it on its own screen.',

  'mobile.chat.preview.options': 'Options',
  'mobile.chat.preview.preview': 'Preview',
  'mobile.chat.preview.code': 'Source',
  'mobile.chat.preview.wrapLines': 'Wrap lines',
  'mobile.chat.preview.share': 'Share',
  'mobile.chat.preview.selectHint': 'Hold a word to select text.',

  'mobile.chat.preview.drawing': 'Drawing the diagram…',
  'mobile.chat.preview.failed': 'This diagram can’t be drawn. Its source may have a mistake.',
  'mobile.chat.preview.pdfFailed':
    'This PDF can’t be shown here. Share it to open it in another app.',
  'mobile.chat.preview.spreadsheetFailed':
    'This spreadsheet can’t be shown here. Share it to open it in another app.',
  'mobile.chat.preview.truncated': 'Only the first {limit} characters are shown.',
});
