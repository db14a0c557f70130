export { PdfStack as default } from '@/shell/layouts/stacks';
