export { ServerVaultItemScreen as default } from '#/features/vault/components/server-vault-item-screen';
