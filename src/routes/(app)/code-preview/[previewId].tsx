export { CodePreviewScreen as default } from '#/features/message-content/components/code-preview-screen';
