/*
 * Turns HTML source into a full document for the current colour scheme and shows it in a web view,
 * where the caller decides whether scripts may run.
 */
import { DocumentWebView } from '#/platform/document-web-view';
import { useTheme } from '#/ui/theme';
import { htmlPageDocument } from '../model/html-page';

type HtmlPageViewProps = { source: string; title: string; scripts: boolean };

/** A page that an agent has written. */
export function HtmlPageView({ source, title, scripts }: HtmlPageViewProps) {
  const { scheme, colors } = useTheme();
  const html = htmlPageDocument(source, scheme);
  return <DocumentWebView html={html} title={title} background={colors.canvas} scripts={scripts} />;
}
