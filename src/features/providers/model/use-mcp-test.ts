import { useEffect, useRef, useState } from 'react';
import type { McpServerConfig, McpTestResult } from '#/contracts/providers/mcp-servers';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { withinTime } from '#/shared/lib/within-time';

/** Tries whether a server reaches an MCP server, also one that is not saved. */
export function useMcpTest(serverId: string) {
  const { testMcpServer } = useMobileWorkspaceActions();
  const [state, setState] = useState<McpTestResult | 'testing' | null>(null);
  const latest = useRef(0);
  const forget = () => {
    latest.current += 1;
    setState(null);
  };
  useEffect(
    () => () => {
      latest.current += 1;
    },
    [],
  );
  return {
    isTesting: state === 'testing',
    result: state === 'testing' ? null : state,
    async test(config: McpServerConfig): Promise<void> {
      latest.current += 1;
      const run = latest.current;
      setState('testing');
      const answer = withinTime(testMcpServer(config, serverId), LONG_WORK_MS);
      const result = await answer.catch((error: unknown) => {
        const { t, errorMessage } = currentText();
        return { toolCount: 0, error: errorMessage(error, t('mobile.server.mcp.testFailed')) };
      });
      // What was tested has been changed since, or the user has left.
      if (run !== latest.current) return;
      haptics.notification(result.error === null ? 'success' : 'error');
      setState(result);
    },
    /** For when what was tested is no longer what is there. */
    forget,
  };
}
