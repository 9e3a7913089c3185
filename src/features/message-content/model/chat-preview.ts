const PREVIEW_KINDS = new Map<string | undefined, ChatPreviewKind>([
  ['html', 'html'],
  ['htm', 'html'],
  ['xhtml', 'html'],
  ['mermaid', 'mermaid'],
  ['mmd', 'mermaid'],
]);

export type ChatPreviewKind = 'html' | 'mermaid';

/** What a block of code can be shown as, by what stands behind its fence. */
export function chatPreviewKind(language?: string): ChatPreviewKind | null {
  return PREVIEW_KINDS.get(language?.trim().split(/\s/, 1)[0]?.toLowerCase()) ?? null;
}

/** Nothing is fetched, no script runs, and nothing is sent. */
export const CHAT_HTML_PREVIEW_POLICY = [
  "default-src 'none'",
  "style-src 'unsafe-inline'",
  'img-src data:',
  'font-src data:',
  'media-src data:',
  "form-action 'none'",
  "base-uri 'none'",
].join('; ');

/** A piece of HTML as a page that stands for itself. */
export function chatHtmlPreviewDocument(html: string): string {
  return [
    '<!doctype html>',
    '<html><head>',
    '<meta charset="utf-8">',
    `<meta http-equiv="Content-Security-Policy" content="${CHAT_HTML_PREVIEW_POLICY}">`,
    '<meta name="viewport" content="width=device-width, initial-scale=1">',
    '<base target="_blank">',
    '<style>html{color-scheme:light;background:Canvas;color:CanvasText}body{margin:0;padding:12px;font-family:system-ui,sans-serif}</style>',
    '</head><body>',
    html,
    '</body></html>',
  ].join('');
}

export const CHAT_MERMAID_FONT_FAMILY =
  '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

/** The diagram in its own size: it comes as wide as whatever holds it. */
export function sizedMermaidSvg(svg: string): string {
  const viewBox = /<svg\b[^>]*?\bviewBox="([^"]*)"/.exec(svg)?.[1];
  const [, , width, height] =
    viewBox
      ?.trim()
      .split(/[\s,]+/)
      .map(Number) ?? [];
  if (!width || !height || !Number.isFinite(width) || !Number.isFinite(height)) return svg;
  return svg.replace(/<svg\b[^>]*>/, (tag) =>
    tag
      .replace(/\s(?:width|height)="[^"]*"/g, '')
      .replace(/\sstyle="[^"]*"/, '')
      .replace('<svg', `<svg width="${Math.ceil(width)}" height="${Math.ceil(height)}"`),
  );
}

export function mermaidImageUrl(svg: string): string {
  return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(sizedMermaidSvg(svg))}`;
}
