const withoutToken = (text: string) => text.replace(/\bauth=[^&#\s'"<>]*/gi, 'auth=redacted');
const withoutAddresses = (text: string) => text.replace(/\b[a-z][\w+.-]*:\/\/[^\s'"<>]*/gi, '…');

/**
 * A link that could not be opened outside the app. It's made for reports, so neither its message nor its address
 * holds the member's token, which the system's own messages repeat with the whole link.
 */
export abstract class OutsideLinkError extends Error {
  readonly cleanedUrl: string;

  constructor(message: string, link: string) {
    const cleanedUrl = OutsideLinkError.cleanUrl(link);
    super(`${OutsideLinkError.cleanMessage(message)} ${cleanedUrl}`);
    this.cleanedUrl = cleanedUrl;
  }

  static cleanMessage(message: string) {
    return message.startsWith('Unable to open URL:') ? 'Unable to open URL' : withoutToken(withoutAddresses(message));
  }

  static cleanUrl(link: string) {
    return withoutToken(URL.canParse(link) ? new URL(link).href : link);
  }
}
