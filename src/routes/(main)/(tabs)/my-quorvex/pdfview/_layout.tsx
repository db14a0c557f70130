export { PdfStack as default } from '@/shell/stacks';
