export interface AlertButton {
  text: string;
  onPress?(): void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** Up to three, the last one being the usual choice. */
  buttons: AlertButton[];
}

/** Asks or tells something that can't wait. A tap beside it closes it; a new one takes the place of an open one. */
export type ShowAlert = (options: AlertOptions) => void;
