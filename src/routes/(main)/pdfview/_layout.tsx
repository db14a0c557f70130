export { PdfStack as default } from '@/features/account';
