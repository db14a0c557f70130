export { PdfPages as PdfView } from './PdfPages';
