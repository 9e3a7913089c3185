import { useState } from 'react';
import type { OnePasswordConnectorStatus } from '#/contracts/hosts/password-connectors';
import { ONEPASSWORD_CONNECTOR_TOKEN_LIMIT } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ConnectorPageProps } from '../api/use-connector-change';
import { useManagerSignIn } from '../api/use-manager-sign-in';
import { onePasswordPhase } from '../model/connector-states';
import { CONNECTOR_STATUS_KEYS } from '../model/connector-texts';
import { ConnectorHeader } from './connector-page-parts';

/** Lets the agents of a server use the logins in some vaults of 1Password. */
export function OnePasswordConnectorPage({
  server,
  status,
  readNow,
  change,
  isOff,
}: ConnectorPageProps<OnePasswordConnectorStatus>) {
  const { t } = useText();
  const { connectOnePassword, disconnectOnePassword } = useMobileWorkspaceActions();
  const [typed, setTyped] = useState('');
  const { phase, isBusy, forgetError, signIn, disconnect } = useManagerSignIn({
    id: 'onepassword',
    server,
    status,
    readNow,
    change,
    phaseOf: onePasswordPhase,
    disconnect: () => disconnectOnePassword(server.id),
    onConnected: () => setTyped(''),
  });
  const host = server.name;
  const token = typed.trim();
  const { loginCount, vaultNames } = status;
  const connect = async () => {
    if (await signIn(() => connectOnePassword(token, server.id))) setTyped('');
  };

  const vaultFooter = t('mobile.server.connectors.onePassword.vaultFooter');
  return (
    <>
      <ConnectorHeader
        id="onepassword"
        status={t(CONNECTOR_STATUS_KEYS[phase])}
        description={t('mobile.server.connectors.onePassword.description', { host })}
        error={change.error ? null : status.error}
      />
      {phase === 'connected' && (
        <>
          <ToolsSection
            title={t('mobile.server.connectors.onePassword.vaultTitle')}
            footer={
              loginCount === null
                ? vaultFooter
                : `${t('mobile.server.connectors.onePassword.loginCount', { count: loginCount })} · ${vaultFooter}`
            }
          >
            {vaultNames.map((name, position) => (
              <Row
                // Two vaults may have the same name.
                key={`${position} ${name}`}
                title={name}
                wrap
                leading={<IconTile glyph={GLYPHS.lock} />}
              />
            ))}
          </ToolsSection>
          <ToolsSection>
            <Row
              title={t('mobile.server.connectors.onePassword.disconnect')}
              destructive
              wrap
              leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
              disabled={isBusy || isOff}
              onPress={disconnect}
            />
          </ToolsSection>
        </>
      )}
      {phase === 'connecting' && (
        <Note>{t('mobile.server.connectors.onePassword.connectingBody', { host })}</Note>
      )}
      {phase === 'idle' && (
        <>
          <Field
            {...LITERAL_TEXT}
            label={t('mobile.server.connectors.onePassword.token')}
            placeholder={t('mobile.server.connectors.onePassword.tokenPlaceholder')}
            hint={t('mobile.server.connectors.onePassword.howItWorks', { host })}
            secureTextEntry
            maxLength={ONEPASSWORD_CONNECTOR_TOKEN_LIMIT}
            editable={!isBusy}
            value={typed}
            onChangeText={(text) => {
              setTyped(text);
              forgetError();
            }}
          />
          <ToolsSection>
            <Row
              title={t(`mobile.server.connectors.onePassword.${isBusy ? 'connecting' : 'connect'}`)}
              leading={<IconTile glyph={GLYPHS.link} tone="run" />}
              trailing={isBusy && <Spinning />}
              disabled={isBusy || isOff || token === ''}
              onPress={connect}
            />
          </ToolsSection>
        </>
      )}
    </>
  );
}
