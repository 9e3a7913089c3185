import { DocumentWebView } from '#/platform/document-web-view';
import { useTheme } from '#/ui/theme';
import { chatVisualAppTheme, chatVisualDocument } from '../model/chat-visual';

const HEAD = [
  '<meta http-equiv="Content-Security-Policy" content="form-action \'none\'">',
  '<style>:root{padding:12px 16px}</style>',
].join('');

type HtmlPageViewProps = { source: string; title: string; scripts: boolean };

/** A page that an agent has written, in the app's colours where it has none of its own. */
export function HtmlPageView({ source, title, scripts }: HtmlPageViewProps) {
  const { scheme, colors } = useTheme();
  const html = chatVisualDocument(source, {
    theme: { ...chatVisualAppTheme(scheme), '--background': 'transparent' },
    appearance: scheme,
    bootstrap: false,
    head: HEAD,
  });
  return <DocumentWebView html={html} title={title} background={colors.canvas} scripts={scripts} />;
}
