import type { ReactNode } from 'react';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { AgentFace } from '#/features/workspace/components/agent-face';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { Card, CardHead } from '#/ui/blocks/cards';
import { ButtonRow } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

type FrameProps = {
  agent: WorkspaceAgent | undefined;
  kind: string;
  title: string;
  body?: string;
  warn?: boolean;
  /** What is read before the buttons. */
  details?: ReactNode;
  /** The buttons. */
  children: ReactNode;
  footer?: ReactNode;
};

/** Who it comes from, what it is, and what can be done. */
export function AttentionFrame({
  agent,
  kind,
  title,
  body,
  warn,
  details,
  children,
  footer,
}: FrameProps) {
  const { t } = useText();
  const name = agent?.name ?? '';
  // Without a title of its own, it is called by its kind.
  const subtitle =
    name && title !== kind ? t('mobile.home.attention.meta', { agent: name, kind }) : name || kind;
  return (
    <Box role="group" accessibilityLabel={`${title}, ${subtitle}`}>
      <Card warn={warn}>
        <CardHead
          leading={agent ? <AgentFace agent={agent} /> : <Avatar label="?" />}
          title={title}
          subtitle={subtitle}
        />
        {body ? (
          <Text tone="text2" numberOfLines={4}>
            {showHiddenSigns(body)}
          </Text>
        ) : null}
        {details}
        <ButtonRow>{children}</ButtonRow>
        {footer}
      </Card>
    </Box>
  );
}
