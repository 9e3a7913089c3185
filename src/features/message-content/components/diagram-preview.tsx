/*
 * Shows a Mermaid diagram from its source text. The hook supplies the drawing's state for the
 * current light or dark scheme; once it is ready, its image is wrapped in a small HTML page and
 * shown in a web view, and until then a message stands in its place.
 */
import { useText } from '#/i18n/text-bundle';
import { DocumentWebView } from '#/platform/document-web-view';
import { useTheme } from '#/ui/theme';
import { useMermaidDiagram } from '../model/mermaid-diagrams';
import { PreviewMessage } from './preview-message';

/** The drawing as an image: as such it can run nothing and load nothing. */
const diagramPage = (svgUrl: string, background: string) =>
  [
    '<!doctype html><html><head><meta charset="utf-8">',
    '<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=6">',
    `<style>body{margin:0;padding:12px 16px;background:${background}}`,
    'img{display:block;max-width:100%;height:auto;margin:0 auto}</style>',
    `</head><body><img alt="" src="${svgUrl}"></body></html>`,
  ].join('');

export function DiagramPreview({ source, title }: { source: string; title: string }) {
  const { t } = useText();
  const { scheme, colors } = useTheme();
  const diagram = useMermaidDiagram(source, scheme === 'dark');
  // No entry yet counts as still drawing; only the status 'failed' brings the failure text.
  if (diagram?.status !== 'ready') {
    const isFailed = diagram?.status === 'failed';
    return (
      <PreviewMessage
        text={t(isFailed ? 'mobile.chat.preview.failed' : 'mobile.chat.preview.drawing')}
      />
    );
  }
  // Page and web view get the same ground, so no edge shows between them.
  const html = diagramPage(diagram.svgUrl, colors.canvas);
  return <DocumentWebView html={html} title={title} background={colors.canvas} />;
}
