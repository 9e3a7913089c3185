export { AgentTemplateInstallScreen as default } from '#/features/marketplace/components/template-install-screen';
