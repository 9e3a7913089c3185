import { useText } from '#/i18n/text-bundle';
import { EmptyState, Header, Screen } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Stands behind every route whose own screen comes with a later version. */
export function LaterScreen() {
  const { t } = useText();
  return (
    <Screen header={<Header title={t('mobile.app.later.title')} back />}>
      <EmptyState glyph={GLYPHS.hourglass} title={t('mobile.app.later.body')} />
    </Screen>
  );
}
