/*
 * Offers ways on from the note as a row of chips: a new task, a voice note, a scan and a reminder.
 * The chips that leave for another page stay usable while the note is locked, since `disabled`
 * reaches just those that change it. `leadId` is called at the press and not at the render, so the
 * page opens for the agent that fits the text as it then stands.
 */
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Chip, Chips } from '#/ui/blocks/controls';
import { SectionLabel } from '#/ui/blocks/list';
import type { NoteDictation } from '../model/use-note-dictation';

type Props = {
  serverId: string;
  /**
   * Without agents the reminder chip is left out, because its route carries an agent id in the
   * path.
   */
  hasAgents: boolean;
  /** The agent that the note is about. */
  leadId: () => string | undefined;
  /** Of what changes the note. */
  disabled: boolean;
  dictation: NoteDictation;
  onScan: () => void;
};

/** What else the user may have come for. The note waits beneath. */
export function CaptureLinks({ serverId, hasAgents, leadId, disabled, dictation, onScan }: Props) {
  const { t } = useText();
  return (
    <>
      <SectionLabel title={t('mobile.home.capture.quickActions')} />
      <Chips>
        <Chip
          label={t('mobile.home.capture.newTask')}
          onPress={() =>
            openPage({ pathname: '/new-task', params: { serverId, agentId: leadId() } })
          }
        />
        {dictation.isAvailable && (
          <Chip
            label={t('mobile.home.capture.voiceNote')}
            tone={dictation.isRunning ? 'on' : 'default'}
            disabled={disabled}
            onPress={dictation.toggle}
          />
        )}
        <Chip label={t('mobile.home.capture.scan')} disabled={disabled} onPress={onScan} />
        {hasAgents && (
          <Chip
            label={t('mobile.home.capture.remind')}
            onPress={() =>
              openPage({
                pathname: '/agent-info/[agentId]/routine',
                params: { serverId, agentId: leadId() ?? '' },
              })
            }
          />
        )}
      </Chips>
    </>
  );
}
