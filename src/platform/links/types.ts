/** Links that open the app, or reach it while it runs. */
export interface IncomingLinks {
  /** The link that started the app, if one did. */
  initial(): Promise<string | null>;
  /** Calls the listener with each later link; gives the function that ends this. */
  onLink(listener: (link: string) => void): () => void;
}
