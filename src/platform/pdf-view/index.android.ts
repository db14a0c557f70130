export { PhonePdfView as PdfView } from './PhonePdfView';
