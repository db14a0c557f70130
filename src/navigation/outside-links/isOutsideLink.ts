/** Whether a link leaves the app: all others are routes, relative ones (`./`, `../`) among them. */
export const isOutsideLink = (link: string) =>
  !/^\.\.?(\/|$)/.test(link) && (link.startsWith('//') || link.includes(':'));
