import { useState } from 'react';
import { parseWebAddress } from '#/contracts/values/web-address';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import {
  applyMcpFlow,
  type FlowValues,
  type PluginConnectMethod,
  pluginAppConfig,
  pluginKeyLinkError,
} from '#/features/providers/model/plugin-config';
import type { McpKeyFlow, PluginApp } from '#/features/providers/model/plugin-types';
import { useServerMcp } from '#/features/providers/model/use-server-mcp';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { createChangeRunner, LONG_WORK_MS } from '#/shared/lib/change-runner';
import { useChange } from '#/shared/lib/use-change';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { withinTime } from '#/shared/lib/within-time';
import { isAppSaved, saveApp, type WithTyped } from '../model/plugin-saving';
import { type AppSignIn, useAppSignIn } from './use-app-sign-in';

export type PluginConnectState = { phase: 'idle' | 'working' | 'done' } | AppSignIn;

const DONE: PluginConnectState = { phase: 'done' };
const CONNECTABLE: readonly PluginConnectMethod['kind'][] = ['none', 'key', 'link'];
const INSTALL = { entity: 'plugin', action: 'install' } as const;

/** The server's own words for why the app does not work. */
class AppRefusal extends Error {}

/** The user's key goes where a typed address leads. */
function checkAddress(app: PluginApp, flow: McpKeyFlow, values: FlowValues): void {
  const config = pluginAppConfig(app, []);
  if (!pluginKeyLinkError(config, flow, values)) return;
  const { hostname = '' } = parseWebAddress(config.url) ?? {};
  throw textError('mobile.marketplace.app.linkInvalid', { hostname });
}

/**
 * Connects one app to a server: signs it in or tries what was typed, and saves it once, whichever answer gets
 * lost.
 */
export function usePluginConnect(
  serverId: string,
  app: PluginApp | null,
  method: PluginConnectMethod | null,
) {
  const text = useText();
  const { testMcpServer } = useMobileWorkspaceActions();
  const { store } = useServerMcp(serverId);
  const change = useChange();
  const signIn = useAppSignIn(serverId, change);
  // Only for saving: a sign-in or a test lasts longer than an answer that counts as lost.
  const [saving] = useState(() => createChangeRunner(() => {}));
  const [isSignedIn, setSignedIn] = useState(false);
  const [isDone, setDone] = useState(false);
  const [refusal, setRefusal] = useState<string | null>(null);
  const hasLeft = useHasLeft();

  async function save(of: PluginApp, withTyped: WithTyped): Promise<void> {
    const outcome = await saving.run(() => saveApp(store, of, withTyped), {
      hasHappened: async () => isAppSaved(await store.read(), of, withTyped),
    });
    if (typeof outcome === 'object') throw outcome.error;
  }

  /** Has the app let the server in, unless it is there already. */
  async function open(of: PluginApp, way: 'key' | 'link', withTyped: WithTyped): Promise<void> {
    const saved = await store.read();
    if (isAppSaved(saved, of, withTyped)) return;
    const config = withTyped(pluginAppConfig(of, saved));
    const problem =
      way === 'key'
        ? (await withinTime(testMcpServer(config, serverId), LONG_WORK_MS)).error
        : isSignedIn || (await signIn.signIn(config));
    if (typeof problem === 'string') throw new AppRefusal(problem);
    if (way === 'link') setSignedIn(true);
  }

  async function connect(of: PluginApp, by: PluginConnectMethod, values: FlowValues) {
    if (by.kind === 'key') checkAddress(of, by.flow, values);
    const withTyped: WithTyped = (config) =>
      by.kind === 'key' ? applyMcpFlow(config, by.flow, values) : config;
    if (by.kind === 'key' || by.kind === 'link') await open(of, by.kind, withTyped);
    await save(of, withTyped);
  }

  const forgetError = () => {
    setRefusal(null);
    change.forgetError();
  };
  const busyState: PluginConnectState = { phase: change.isBusyWith('app') ? 'working' : 'idle' };
  return {
    state: isDone ? DONE : (signIn.open ?? busyState),
    error: refusal ?? change.error,
    forgetError,
    /** Only saving it has failed. */
    isSignedIn,
    /** The address that was brought back is on its way. */
    isFinishing: change.isBusyWith('address'),
    paste: signIn.paste,
    reopen: signIn.reopen,

    /** True once the app is connected. */
    async connect(values: FlowValues = {}): Promise<boolean> {
      if (!app || !method || !CONNECTABLE.includes(method.kind)) return false;
      setRefusal(null);
      // It may have been disconnected since.
      setDone(false);
      let isRefused = false;
      const attempt = async () => {
        try {
          await mobileAnalytics.operation('marketplace_action', INSTALL, () =>
            connect(app, method, values),
          );
        } catch (error) {
          if (!(error instanceof AppRefusal)) throw error;
          isRefused = true;
          setRefusal(text.sourceText(error.message));
        }
      };
      const isConnected = await change.run(attempt, {
        about: 'app',
        failed: 'mobile.marketplace.app.connectFailed',
        isGranted: () => !isRefused,
        isFelt: () => !hasLeft.current,
      });
      if (isConnected) setDone(true);
      return isConnected;
    },
  };
}
