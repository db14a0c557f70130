import type { ReactElement } from 'react';

export interface PdfViewProps {
  /** Address of the document. It's kept on the device once it has been read. */
  uri: string;
  /** The first page can be read. */
  onReady: () => void;
  onError: (error: unknown) => void;
}

/** Shows the pages of a document, as wide as the window. */
export type PdfViewComponent = (props: PdfViewProps) => ReactElement;
