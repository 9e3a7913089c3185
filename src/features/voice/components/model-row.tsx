import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { Button } from '#/ui/blocks/controls';
import { ControlRow } from '#/ui/blocks/settings-rows';
import type { ModelDownload } from '../model/model-download';
import { useModelStatus } from '../model/use-model-status';
import { downloadFailure } from '../model/voice-labels';

export type ModelRowProps = {
  model: ModelDownload;
  label: string;
  /** What it is for, as whoever has gone on to another page knows it. */
  page: MobileKey;
  removeTitle: string;
  removeBody: string;
  /** Gets what removes the model, once the user is sure. */
  onRemove: (remove: () => Promise<void>) => void;
};

/** A model that the phone can download, or has. */
export function ModelRow({ model, label, page, removeTitle, removeBody, onRemove }: ModelRowProps) {
  const { t, format } = useText();
  const { phase } = model.useModel();
  const { run } = useChange();
  const size = format.fileSize(model.bytes);
  const status = useModelStatus(model, {
    ready: t('mobile.settings.voice.supertonic.ready', { size }),
    missing: t('mobile.settings.voice.supertonic.missing', { size }),
  });

  /** The row tells how it goes, also to whoever comes back. Others would take a failure for done. */
  const download = () => {
    const send = async () => {
      await model.download();
      const failure = downloadFailure(model.useModel.getState());
      if (failure) throw textError(failure);
    };
    void run(send, {
      failed: 'mobile.settings.voice.supertonic.downloadFailed',
      page,
      isFelt: (end) => end === 'error',
    });
  };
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
        onPress={download}
      />
    );
  }
}
