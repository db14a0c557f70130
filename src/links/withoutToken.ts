/**
 * Our pages take a sign-in from their address (`auth`). One that comes with a link from outside belongs to whoever made
 * the link, and must neither sign anybody in here nor stand in reports.
 */
export const withoutToken = (link: string) => link.replace(/(?<=[?&])auth=[^&#]*&?/g, '');
