/*
 * Draws the page on which a server is signed in to Bitwarden, in one of three forms chosen by the
 * phase of the server's status: a form to fill in, a wait that can be cancelled, or the connected
 * folder with a way to disconnect. The typed values live in this component, while
 * `useManagerSignIn` runs the requests and derives the phase. Pressing connect empties the secret
 * fields and sends what was typed. The page moves on when a new status arrives through the props,
 * not when the request returns.
 */
import { useState } from 'react';
import type { BitwardenConnectorStatus } from '#/contracts/hosts/password-connectors';
import {
  BITWARDEN_CONNECTOR_KEY_LIMIT,
  BITWARDEN_CONNECTOR_PASSWORD_LIMIT,
  BITWARDEN_CONNECTOR_URL_LIMIT,
} from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { Field, type FieldProps, LITERAL_TEXT } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ConnectorPageProps } from '../api/use-connector-change';
import { useManagerSignIn } from '../api/use-manager-sign-in';
import { bitwardenPhase } from '../model/connector-states';
import { CONNECTOR_STATUS_KEYS } from '../model/connector-texts';
import { ConnectorHeader } from './connector-page-parts';

/**
 * Fills the address field at first, so that only users with a server of their own have to change
 * it.
 */
const CLOUD_VAULT = 'https://vault.bitwarden.com';
const withScheme = (address: string): string =>
  address === '' || address.includes('://') ? address : `https://${address}`;

/**
 * Used both for the first state of the form and to empty these two fields on connecting, so a
 * further secret field belongs in here as well.
 */
const NO_SECRETS = { clientSecret: '', masterPassword: '' };

/** Lets the agents of a server use the logins in one folder of Bitwarden. */
export function BitwardenConnectorPage({
  server,
  status,
  readNow,
  change,
  isOff,
}: ConnectorPageProps<BitwardenConnectorStatus>) {
  const { t } = useText();
  const { connectBitwarden, disconnectBitwarden } = useMobileWorkspaceActions();
  const [form, setForm] = useState({ serverUrl: CLOUD_VAULT, clientId: '', ...NO_SECRETS });
  const manager = useManagerSignIn({
    id: 'bitwarden',
    server,
    status,
    readNow,
    change,
    phaseOf: bitwardenPhase,
    // Serves two purposes in the manager: ending a connection after a question, and calling off a
    // sign-in that is under way, without one.
    disconnect: () => disconnectBitwarden(server.id),
  });
  // `isBusy` is true during a sign-in as well as a disconnect, so it locks the fields and the
  // connect and disconnect rows. The cancel row must go by `manager.isLeaving` instead, or it
  // would be disabled during the very sign-in that it is there to stop.
  const { phase, isBusy } = manager;
  const host = server.name;

  // What would be sent, worked out anew with each render. The connect row checks these values and
  // not the raw form: a client id of only spaces becomes '' and keeps the row disabled. The master
  // password is not trimmed, since spaces may be part of it.
  const input = {
    serverUrl: withScheme(form.serverUrl.trim()),
    clientId: form.clientId.trim(),
    clientSecret: form.clientSecret.trim(),
    masterPassword: form.masterPassword,
  };
  const connect = () => {
    // `input` belongs to the render in which the row was pressed, so it keeps the secrets although
    // the form drops them here. After a failure the address and client id are still filled in, but
    // both secrets have to be typed again.
    setForm({ ...form, ...NO_SECRETS });
    return manager.signIn(() => connectBitwarden(input, server.id));
  };
  // Gives the props that the four fields share. Where a field needs another limit, as the address
  // and the master password do, its own `maxLength` has to come after the spread, or this one
  // would win.
  const field = (name: keyof typeof form): FieldProps => ({
    ...LITERAL_TEXT,
    label: t(`mobile.server.connectors.bitwarden.${name}`),
    maxLength: BITWARDEN_CONNECTOR_KEY_LIMIT,
    editable: !isBusy,
    value: form[name],
    // Builds on the current state instead of the `form` of this render, so that a change which
    // comes before the next render does not undo another one. Typing also clears the message of
    // the last failure.
    onChangeText(text) {
      setForm((current) => ({ ...current, [name]: text }));
      manager.forgetError();
    },
  });
  // The header leaves out the error of the status while `change.error` is set, so that the two are
  // not shown at once. `isOff` disables the rows that would send something, but the fields can
  // still be filled in.
  return (
    <>
      <ConnectorHeader
        id="bitwarden"
        status={t(CONNECTOR_STATUS_KEYS[phase])}
        description={t('mobile.server.connectors.bitwarden.description', { host })}
        error={change.error ? null : status.error}
      />
      {phase === 'connected' && (
        <>
          <ToolsSection
            title={t('mobile.server.connectors.bitwarden.folderTitle')}
            footer={t('mobile.server.connectors.bitwarden.folderFooter')}
          >
            <Row
              title={t('mobile.server.connectors.bitwarden.folderName')}
              subtitle={t('mobile.server.connectors.bitwarden.folderKind')}
              wrap
              leading={<IconTile glyph={GLYPHS.folder1} />}
            />
            {status.serverUrl !== null && (
              <Row
                title={t('mobile.server.connectors.bitwarden.serverUrl')}
                subtitle={status.serverUrl}
                wrap
                leading={<IconTile glyph={GLYPHS.globe} />}
              />
            )}
          </ToolsSection>
          <ToolsSection>
            <Row
              title={t('mobile.server.connectors.bitwarden.disconnect')}
              destructive
              wrap
              leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
              disabled={isBusy || isOff}
              onPress={manager.disconnect}
            />
          </ToolsSection>
        </>
      )}
      {phase === 'connecting' && (
        <>
          <Note>{t('mobile.server.connectors.bitwarden.connectingBody', { host })}</Note>
          <ToolsSection>
            <Row
              title={t('common.cancel')}
              destructive
              leading={<IconTile glyph={GLYPHS.xmark} tone="bad" />}
              disabled={manager.isLeaving || isOff}
              onPress={manager.cancel}
            />
          </ToolsSection>
        </>
      )}
      {phase === 'idle' && (
        <>
          <Note>{t('mobile.server.connectors.bitwarden.howItWorks', { host })}</Note>
          <Field
            {...field('serverUrl')}
            hint={t('mobile.server.connectors.bitwarden.serverUrlHint', { host })}
            keyboardType="url"
            maxLength={BITWARDEN_CONNECTOR_URL_LIMIT}
          />
          <Field {...field('clientId')} />
          <Field {...field('clientSecret')} secureTextEntry />
          <Field
            {...field('masterPassword')}
            hint={t('mobile.server.connectors.bitwarden.keptHint', { host })}
            secureTextEntry
            maxLength={BITWARDEN_CONNECTOR_PASSWORD_LIMIT}
          />
          <ToolsSection>
            <Row
              title={t(`mobile.server.connectors.bitwarden.${isBusy ? 'connecting' : 'connect'}`)}
              leading={<IconTile glyph={GLYPHS.key} tone="run" />}
              trailing={isBusy && <Spinning />}
              disabled={isBusy || isOff || Object.values(input).includes('')}
              onPress={connect}
            />
          </ToolsSection>
        </>
      )}
    </>
  );
}
