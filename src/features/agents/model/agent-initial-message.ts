import { currentText } from '#/i18n/text-bundle';

/** What a new agent gets to read first, in the user's language: its instructions, and what else it should know. */
export function agentInitialMessage(instructions: string, extra = ''): string {
  const { t, format } = currentText();
  const role = instructions.trim();
  const parts = [
    role && format.sentences(t('mobile.agent.add.firstRole'), role),
    extra.trim(),
  ].filter(Boolean);
  return parts.join('\n\n') || t('mobile.agent.add.firstGreeting');
}
