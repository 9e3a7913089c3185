/** What a new agent gets to read first: its instructions, and what else it should know. In English for all users. */
export function agentInitialMessage(instructions: string, extra = ''): string {
  const role = instructions.trim();
  const parts = [role && `Your ongoing role is: ${role}`, extra.trim()].filter(Boolean);
  return parts.join('\n\n') || 'Greet me briefly.';
}
