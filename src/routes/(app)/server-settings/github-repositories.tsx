export { ServerGitHubRepositoriesScreen as default } from '#/features/connectors/components/server-github-repositories-screen';
