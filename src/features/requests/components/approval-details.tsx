/*
 * Lays out the details of one approval as selectable text: the command, the scope of a file
 * change, the permissions, and the folder the command runs in. The command and the paths go
 * through showHiddenSigns before they are drawn. The component keeps no state, so what it shows
 * follows from the approval and the current language.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { commandScript, permissionLines, shortPath } from '../model/approval-text';

/** Commands and paths begin on the left, whatever script their first word has. */
const LEFT_TO_RIGHT = { writingDirection: 'ltr' } as const;

/** What exactly an agent wants to run, change or use: all of it, as it is. */
export function ApprovalDetails({ approval }: { approval: AgentApproval }) {
  const { t } = useText();
  const { kind, command, cwd, grantRoot } = approval;
  // Worked out before the early return, because both that check and the list below need the lines.
  const permissions = permissionLines(approval, t);
  const isFileChange = kind === 'file-change';
  // A file change is enough to draw the box, since it has a text even without a grantRoot. A cwd
  // on its own is not: it is drawn only together with a command, so an approval that has nothing
  // but a cwd gives null here instead of an empty box.
  if (!command && !isFileChange && permissions.length === 0) return null;
  return (
    <Box bg="surface2" radius="l" p="l" gap="s">
      {command ? (
        <Text variant="code" mono selectable style={LEFT_TO_RIGHT}>
          {showHiddenSigns(commandScript(command))}
        </Text>
      ) : null}
      {isFileChange && (
        <Box>
          <Text variant="caption" tone="text2">
            {t('mobile.chat.approval.files')}
          </Text>
          <Text variant="small" selectable style={LEFT_TO_RIGHT}>
            {grantRoot
              ? showHiddenSigns(shortPath(grantRoot))
              : t('mobile.chat.approval.agentWorkspace')}
          </Text>
        </Box>
      )}
      {permissions.length > 0 && (
        <Box role="group" accessibilityLabel={t('mobile.chat.approval.permissions')} gap="xs">
          {permissions.map((line, index) => (
            <Text key={index} variant="small" selectable>
              {line}
            </Text>
          ))}
        </Box>
      )}
      {command && cwd ? (
        <HStack gap="s">
          <Icon glyph={GLYPHS.folder1} tone="text2" size={SIZES.iconSmall} />
          <Text variant="caption" tone="text2" selectable flex={1} style={LEFT_TO_RIGHT}>
            {showHiddenSigns(shortPath(cwd))}
          </Text>
        </HStack>
      ) : null}
    </Box>
  );
}
