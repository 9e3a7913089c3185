import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { Button } from '#/ui/blocks/controls';
import { ControlRow } from '#/ui/blocks/settings-rows';
import type { ModelDownload } from '../model/model-download';
import { useModelStatus } from '../model/use-model-status';

export type ModelRowProps = {
  model: ModelDownload;
  label: string;
  removeTitle: string;
  removeBody: string;
  /** Gets what removes the model, once the user is sure. */
  onRemove: (remove: () => Promise<void>) => void;
};

/** A model that the phone can download, or has. */
export function ModelRow({ model, label, removeTitle, removeBody, onRemove }: ModelRowProps) {
  const { t, format } = useText();
  const { phase } = model.useModel();
  const size = format.fileSize(model.bytes);
  const status = useModelStatus(model, {
    ready: t('mobile.settings.voice.supertonic.ready', { size }),
    missing: t('mobile.settings.voice.supertonic.missing', { size }),
  });

  const remove = async () => {
    const yes = t('mobile.settings.voice.supertonic.remove');
    if (await askFirst({ title: removeTitle, body: removeBody, yes })) onRemove(model.remove);
  };
  return (
    <ControlRow
      title={label}
      subtitle={status}
      subtitleTone={phase === 'error' ? 'bad' : undefined}
      wraps
      trailing={button()}
    />
  );

  function button() {
    if (phase === 'downloading') {
      return <Button label={t('common.cancel')} onPress={model.cancel} />;
    }
    if (phase === 'ready') {
      const label = t('mobile.settings.voice.supertonic.remove');
      return <Button variant="danger" label={label} onPress={remove} />;
    }
    if (!model.canDownload) return null;
    return (
      <Button
        label={t('mobile.settings.voice.supertonic.download')}
        disabled={phase === 'unknown'}
        onPress={() => void model.download()}
      />
    );
  }
}
