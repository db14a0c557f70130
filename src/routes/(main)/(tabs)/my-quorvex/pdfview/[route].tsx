export { PdfViewScreen as default } from '@/features/account';
