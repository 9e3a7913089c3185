export { ServerVaultScreen as default } from '#/features/vault/components/server-vault-screen';
