export { CodePreviewScreen as default } from '#/features/chat/components/code-preview-screen';
