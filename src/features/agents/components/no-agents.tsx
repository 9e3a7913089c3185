import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** On a page where one of the server's agents is to be chosen, and there is none. */
export function NoAgents() {
  const { t } = useText();
  return (
    <EmptyState
      glyph={GLYPHS.lightBulb}
      title={t('mobile.personal.noAgents')}
      action={t('mobile.agent.home.addAgent')}
      onAction={() => openPage('/add-agent')}
    />
  );
}
